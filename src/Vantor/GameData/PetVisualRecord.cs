/*
 * Finds a species' row by name in a cached table and builds its asset paths from that row.
 */
namespace Vantor.GameData;

/// <summary>The figure, picture and skill texts of a species of pet.</summary>
public sealed record PetVisualRecord(string Name, string PrefabName, string SpriteName, string ActiveDescription, string PassiveDescription)
{
    static readonly Cached<PetVisualRecord[]> Rows = VantorGameData.Table<PetVisualRecord>("pets_data - main");

    public string? Sprite => Sprites.Find($"Pets/Sprites/{SpriteName}");

    /// <summary>
    /// Single throws unless exactly one row bears the name, which Preload.Verify relies on.
    /// </summary>
    public static PetVisualRecord Get(string name) => Rows.Value.Single(pet => pet.Name == name);

    public Template? GetPrefab() => Game.Current.Templates.GetValueOrDefault($"Pets/Prefabs/{PrefabName}");
}
