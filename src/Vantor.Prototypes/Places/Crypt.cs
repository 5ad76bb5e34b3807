using Vantor.Gameplay.Models;

namespace Vantor.Prototypes.Places;

/// <summary>Three torch-lit rooms to walk through, without any rules: for trying out light, fog, walking and sound.</summary>
static partial class Crypt
{
    const float Cell = 5;

    /// <summary>North is up; each dot is a cell of floor.</summary>
    static readonly string[] Map =
    [
        "...  ...",
        "........",
        "...  ...",
        " .    . ",
        "...   . ",
        "....... ",
    ];

    /// <summary>The camera looks from the south-east, so the walls on those sides are low.</summary>
    static readonly (int X, int Z, float Turn, bool IsLow)[] Sides = [(0, 1, 180, false), (-1, 0, 90, false), (0, -1, 0, true), (1, 0, 270, true)];

    public static void Build(Scene scene) => Enter(scene);

    /// <summary>The hero walks on into a corridor: behind him the fog remembers, ahead it hides.</summary>
    public static void BuildExplored(Scene scene) => Enter(scene).WalkTo(new(19, 0, 22.5f));

    static Stroller Enter(Scene scene)
    {
        (int X, int Z)[] cells =
            [.. from z in Enumerable.Range(0, Map.Length) from x in Enumerable.Range(0, Map[0].Length) where IsFloor(x, z) select (x, z)];
        foreach (var (x, z) in cells)
            BuildCell(scene, x, z);
        BuildCorners(scene);
        Furnish(scene);

        Area[] floors = [.. cells.Select(cell => new Area(new Vector2(cell.X, cell.Z) * Cell, new Vector2(cell.X + 1, cell.Z + 1) * Cell))];
        scene.Add<LevelPlan>(plan => plan.Floors = floors);
        Ground ground = scene.Add<Ground>(ground => (ground.Floors, ground.SightRadius) = (floors, 11));
        Stroller hero = scene.Create(Stroller.Template, at: new(6.5f, 0, 5.2f));
        ground.Eye = scene.Game.Sounds.Ear = hero.Object;
        scene.Game.Sounds.Music = "Music_Dungeon";
        return hero;
    }

    static bool IsFloor(int x, int z) => z >= 0 && z < Map.Length && x >= 0 && x < Map[0].Length && Map[^(z + 1)][x] == '.';

    static void BuildCell(Scene scene, int x, int z)
    {
        Vector3 middle = new Vector3(x + 0.5f, 0, z + 0.5f) * Cell;
        scene.AddScenery($"crypt_floor_{1 + ((x + (2 * z)) % 3)}", middle, turn: 90 * ((3 * x) + z));
        foreach (var side in Sides.Where(side => !IsFloor(x + side.X, z + side.Z)))
        {
            Vector3 edge = middle + (new Vector3(side.X, 0, side.Z) * Cell / 2);
            scene.AddScenery(side.IsLow ? "crypt_wall_low" : $"crypt_wall_{1 + ((x + z) % 3)}", edge, side.Turn);
        }
    }

    /// <summary>A post stands wherever a wall turns; a low one if it would hide floor.</summary>
    static void BuildCorners(Scene scene)
    {
        for (int z = 0; z <= Map.Length; z++)
        {
            for (int x = 0; x <= Map[0].Length; x++)
            {
                if (IsFloor(x, z) ^ IsFloor(x - 1, z) ^ IsFloor(x, z - 1) ^ IsFloor(x - 1, z - 1))
                    scene.AddScenery(IsFloor(x - 1, z) ? "crypt_corner_low" : "crypt_corner", new Vector3(x, 0, z) * Cell);
            }
        }
    }
}
