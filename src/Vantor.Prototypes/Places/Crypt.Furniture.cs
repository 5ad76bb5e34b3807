/*
 * Furnishes the crypt from three tables of plain numbers, which Furnish walks once Enter has laid
 * the floors, walls and corners. Positions are world units: a map cell is 5 wide, so column x
 * covers 5x to 5x + 5, and rows count from the south. Nothing here checks a place against the map,
 * so a change to Map or Cell calls for new numbers in the tables as well.
 */
using Vantor.Gameplay.Models;

namespace Vantor.Prototypes.Places;

/// <summary>What stands, burns and lurks in the three rooms.</summary>
partial class Crypt
{
    const float TorchHeight = 1.9f;

    /// <summary>
    /// Turns are in degrees, as for the walls. The gap at (15, 22.5) stands on the border of
    /// columns 2 and 3, halfway along row 4, which runs from 20 to 25; move it off that border and
    /// it no longer marks the passage.
    /// </summary>
    static readonly (string Model, float X, float Z, float Turn)[] Furniture =
    [
        // The hall in the south-west, where the hero begins.
        ("crypt_arch", 7.5f, 10, 180), ("altar", 2.6f, 8.6f, 180), ("rug", 2.6f, 6.9f, 0), ("urn", 4.4f, 9.2f, 0), ("urn", 0.8f, 9.1f, 40),
        ("crystal_violet", 0.9f, 7.6f, 20), ("tomb", 1.3f, 3.2f, 0), ("pillar", 11.6f, 6.6f, 0), ("brazier", 9.6f, 2.6f, 0),
        ("bones", 4.6f, 4.6f, 70),
        ("barrel", 13.9f, 9.1f, 0), ("barrel", 13.1f, 9.3f, 50), ("crate", 14, 8.1f, 15), ("broken_clay", 9.2f, 7.6f, 0), ("rubble", 1.2f, 0.9f, 0),

        // The tombs in the north-west.
        ("tomb", 3, 19, 90), ("tomb", 3, 22.5f, 90), ("tomb", 3, 26, 90), ("pillar", 10.5f, 26, 0), ("pillar", 5.6f, 26, 0),
        ("bookshelf", 7.5f, 29.4f, 180),
        ("candles", 0.9f, 29, 140), ("crystal_blue", 14, 29, 0), ("brazier", 12.4f, 18, 0), ("bones", 8, 20.6f, 0), ("urn", 13.9f, 25.8f, 0),
        ("crypt_gap", 15, 22.5f, 90), ("broken_wood", 17.5f, 23.4f, 0), ("barrel", 21, 24.2f, 0), ("crypt_arch", 25, 22.5f, 90),

        // The feast in the north-east, and the way back.
        ("feast_table", 29, 26.5f, 90), ("bench", 29, 25.5f, 0), ("bench", 29, 27.5f, 0), ("throne", 35, 28.6f, 180), ("rug", 35, 26.5f, 0),
        ("rug", 35, 24.5f, 0), ("brazier", 32.8f, 28.4f, 0), ("brazier", 37.2f, 28.4f, 0), ("wedding_cake", 28, 18.5f, 0), ("confetti", 33, 22, 0),
        ("crystal_violet", 39, 16, 0), ("bones", 32, 8, 0), ("crate", 26, 4.1f, 20), ("rubble", 19, 4, 0),
    ];

    /// <summary>
    /// Each hangs 0.3 inside a northern (180) or western (90) wall, since those are the tall ones:
    /// (12, 9.7) belongs to the wall at z = 10.
    /// </summary>
    static readonly (float X, float Z, float Turn)[] Torches =
    [
        (12, 9.7f, 180), (0.3f, 4.9f, 90), (5.3f, 13, 90), (0.3f, 20.7f, 90),
        (19, 24.7f, 180), (25.3f, 17.5f, 90), (30.3f, 9, 90), (22.5f, 4.7f, 180),
    ];

    static readonly (string Model, float X, float Z, float Turn)[] Dwellers =
    [
        ("cultist", 3.6f, 7, 140), ("runes_violet", 3.6f, 7, 0), ("skeleton", 10, 7.9f, 215), ("slime", 3.2f, 2.4f, 100), ("bat", 7.6f, 8.6f, 170),
        ("tiger", 6.2f, 3.4f, 60), ("ghoul", 8, 25.5f, 160), ("bone_archer", 5.5f, 20.5f, 110), ("crypt_king", 35, 26.2f, 180),
        ("chest", 38.6f, 24, 270),
    ];

    static void Furnish(Scene scene)
    {
        foreach (var (model, x, z, turn) in Furniture)
            scene.AddScenery(model, new(x, 0, z), turn);
        foreach (var (x, z, turn) in Torches)
            scene.AddScenery("torch", new(x, TorchHeight, z), turn);
        foreach (var (model, x, z, turn) in Dwellers)
            scene.AddProp(model, new(x, 0, z), turn);
        // Hovers beside the cultist at (3.6, 7), so the two should be moved together.
        SceneObject spell = scene.Child("Spell", at: new(2.9f, 2, 7.8f));
        spell.Add<PointLight>(light => (light.Colour, light.Strength, light.Range) = (new(123, 47, 255), 2.7f, 5));
        spell.Add<ParticleView>();
    }
}
