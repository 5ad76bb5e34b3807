using System.Text.Json;
using CorvaneCore.Random;

namespace Vantor.Backend.Services.Dotnet.Logic.Serialization;

/// <summary>The JSON that the logic service speaks: fixed-point numbers as their raw integers, abstract members with a type tag.</summary>
public static class PayloadSerializer
{
    static readonly JsonSerializerOptions Options = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        Converters =
        {
            new VectorJsonConverter(),
            new SpellMasteryJsonConverter(),
            new WeaponMasteryJsonConverter(),
            new PetActionJsonConverter(),
            new PetAffixJsonConverter(),
            new CorvaneRandomSpecJsonConverter(),
            new Fp32JsonConverter(),
            new Fp32Vector2JsonConverter(),
        },
    };

    public static string Serialize<T>(T payload) => JsonSerializer.Serialize(payload, Options);

    public static T? Deserialize<T>(string text) => JsonSerializer.Deserialize<T>(text, Options);

    /// <summary>The first use studies all types of a replay, which would be a visible hitch at the end of the first fight.</summary>
    public static void WarmUp() => Serialize<object>(new SimulationSteps(new(1, [], [], false, new CorvaneRandomSpec(0)), []));
}
