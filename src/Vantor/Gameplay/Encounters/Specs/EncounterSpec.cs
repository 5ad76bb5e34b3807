using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vantor.Gameplay.Encounters.Specs;

/// <summary>Reads pools of encounters. A pool is a list of options, and an option is a list of specs, each under the name of its kind.</summary>
/// <example><code>{ "Vault": [ [ { "Item": { "Id": "Sun Key" } }, { "Gate": { "Story": "GoldenDoor" } } ], [] ] }</code></example>
public static class EncounterSpec
{
    static readonly Dictionary<string, Type> Kinds = new()
    {
        ["Story"] = typeof(StoryEncounterSpec),
        ["Exit"] = typeof(DungeonExitEncounterSpec),
        ["Resource"] = typeof(ResourceEncounterSpec),
        ["Item"] = typeof(ItemEncounterSpec),
        ["Gate"] = typeof(GateEncounterSpec),
        ["Battle"] = typeof(EnemyEncounterSpec),
        ["Altar"] = typeof(AltarEncounterSpec),
    };

    static readonly JsonSerializerOptions Options = new() { PropertyNameCaseInsensitive = true, Converters = { new JsonStringEnumConverter() } };

    public static Dictionary<string, IEncounterSpec[][]> ParsePools(string json)
    {
        using var document = JsonDocument.Parse(json);
        return document.RootElement.EnumerateObject()
            .ToDictionary(pool => pool.Name, pool => pool.Value.EnumerateArray().Select(ReadOption).ToArray());
    }

    static IEncounterSpec[] ReadOption(JsonElement option) =>
        [.. option.EnumerateArray().SelectMany(entry => entry.EnumerateObject()).Select(ReadSpec)];

    static IEncounterSpec ReadSpec(JsonProperty spec) => (IEncounterSpec)spec.Value.Deserialize(Kinds[spec.Name], Options)!;
}
