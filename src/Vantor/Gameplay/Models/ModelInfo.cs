using System.Text.Json;

namespace Vantor.Gameplay.Models;

/// <summary>What the game knows of a model without drawing it: its bounds, bodies, lights and clips, in the game's axes.</summary>
public sealed record ModelInfo(
    string Name, Vector3 Min, Vector3 Max, IReadOnlyList<ModelBody> Bodies, IReadOnlyList<ModelLight> Lights, IReadOnlyDictionary<string, Clip> Clips)
{
    public float Height => Max.Y;

    public static IEnumerable<string> Names => Sizes.Keys;

    static Dictionary<string, Measures> Sizes => Game.Current.Assets.Load(
        "sizes.json", path => JsonSerializer.Deserialize<Dictionary<string, Measures>>(Game.Current.Assets.Text(path), JsonSerializerOptions.Web)!);

    public static bool Exists(string name) => Sizes.ContainsKey(name);

    public static ModelInfo Of(string name) => Game.Current.Assets.Load(name, Read);

    static ModelInfo Read(string name)
    {
        if (!Sizes.TryGetValue(name, out Measures? size))
            throw new KeyNotFoundException($"There is no model '{name}'.");
        Assets assets = Game.Current.Assets;
        string clipFile = $"models/{name}.clips";
        return new(name, new(size.Min), new(size.Max), size.Bodies, size.Lights ?? [], Clip.ReadAll(assets.Has(clipFile) ? assets.Text(clipFile) : ""));
    }

    sealed record Measures(float[] Min, float[] Max, ModelBody[] Bodies, ModelLight[]? Lights);
}
