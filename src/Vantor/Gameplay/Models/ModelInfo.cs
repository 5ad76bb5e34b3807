/*
 * Builds a table of models by name from one JSON file of measures, joined with a clips file for
 * each model that has one. Names, Exists and Of all read this table through the cache, and Model
 * takes its bodies, lights and clips from it.
 */
using System.Text.Json;
using Vantor.GameData;

namespace Vantor.Gameplay.Models;

/// <summary>What the game knows of a model without drawing it: its bounds, bodies, lights and clips, in the game's axes.</summary>
public sealed record ModelInfo(
    string Name, Vector3 Min, Vector3 Max, IReadOnlyList<ModelBody> Bodies, IReadOnlyList<ModelLight> Lights, IReadOnlyDictionary<string, Clip> Clips)
{
    static readonly Cached<Dictionary<string, ModelInfo>> All = new(ReadAll);

    public static IEnumerable<string> Names => All.Value.Keys;

    /// <summary>
    /// Counted from the origin, not from Min.Y: a model from -0.5 to 2 has height 2.
    /// </summary>
    public float Height => Max.Y;

    public static bool Exists(string name) => All.Value.ContainsKey(name);

    public static ModelInfo Of(string name) => All.Value.GetValueOrDefault(name) ?? throw new KeyNotFoundException($"There is no model '{name}'.");

    static Dictionary<string, ModelInfo> ReadAll()
    {
        Assets assets = Game.Current.Assets;
        return assets.Json<Dictionary<string, Measures>>("sizes.json", JsonSerializerOptions.Web)
            .Select(each => Describe(each.Key, each.Value))
            .ToDictionary(model => model.Name);

        ModelInfo Describe(string name, Measures size)
        {
            // Without a clips file the parser gets empty text, so both cases yield the same kind
            // of dictionary.
            var clips = assets.Has($"models/{name}.clips") ? assets.Parse($"models/{name}.clips", Clip.ReadAll) : Clip.ReadAll("");
            return new(name, new(size.Min), new(size.Max), size.Bodies, size.Lights ?? [], clips);
        }
    }

    /// <summary>
    /// One entry of the JSON file, whose key is the model's name. Only Lights may be missing.
    /// </summary>
    sealed record Measures(float[] Min, float[] Max, ModelBody[] Bodies, ModelLight[]? Lights);
}
