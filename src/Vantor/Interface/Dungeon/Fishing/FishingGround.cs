using Vantor.Gameplay.Models;

namespace Vantor.Interface.Dungeon.Fishing;

/// <summary>Finds open water on the screen, whichever way the bank lies. Places are canvas units from the middle of the screen.</summary>
sealed class FishingGround(Camera camera, SceneObject angler)
{
    const int Step = 40;

    /// <summary>The units between two cards, and the metres of water that a fish wants on every side.</summary>
    const float CardGap = 40, Clearance = 0.6f;

    const float ObstacleRange = 14;

    /// <summary>What the hero covers, counted from his feet.</summary>
    static readonly Box AnglerRoom = new(new(-90, -220), new(180, 280));

    /// <summary>Cards stay below the counters and above the baits.</summary>
    static readonly Vector2[] Places =
        [.. from column in Enumerable.Range(-15, 31) from row in Enumerable.Range(-3, 11) select new Vector2(column, row) * Step];

    static readonly Vector3[] Sides = [Vector3.UnitX, -Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitZ];

    /// <summary>Where the line of sight to a fish is checked for trees and jetties, in metres above the water.</summary>
    static readonly float[] SightHeights = [0.5f, 1.3f, 2.1f, 2.9f, 3.7f, 4.5f];

    readonly Bulk[] _water = BulksOf(camera, view => view.Model == "river");
    readonly Bulk[] _obstacles = BulksOf(camera, view => Vector3.Distance(view.Position, angler.Position) < ObstacleRange);

    /// <summary>The place nearest to the wish: on water in plain sight if there is any, and hiding neither the hero nor a card.</summary>
    public Vector2 PlaceNear(Vector2 wish, IReadOnlyList<Vector2> taken)
    {
        Vector2 window = angler.Game.WindowSize;
        float scale = Canvas.PixelsPerUnitOf(window);
        Vector2 feet = ((camera.ToWindow(angler.Position) ?? default) - (window / 2)) / scale;
        Box[] covered = [Moved(AnglerRoom, feet), .. taken.Select(RoomAt)];
        Vector2[] free = [.. Places.Where(place => covered.All(box => AreApart(box, RoomAt(place)))).OrderBy(place => Vector2.Distance(place, wish))];
        Vector2[] wet = Array.FindAll(free, place => IsOpenWater(PixelOf(place)));
        return wet.Where(place => IsInSight(PixelOf(place))).Concat(wet).Concat(free).FirstOrDefault(wish);

        Vector2 PixelOf(Vector2 place) => (window / 2) + (place * scale);
    }

    static Bulk[] BulksOf(Camera camera, Func<ModelView, bool> counts) =>
        [.. camera.FindAll<ModelView>().Where(counts).Select(view => new Bulk(view.Object.InverseWorld, ModelInfo.Of(view.Model)))];

    static Box Moved(Box box, Vector2 way) => box with { Corner = box.Corner + way };

    /// <summary>A card, and the ripples below it.</summary>
    static Box RoomAt(Vector2 place) => Moved(FishButton.CardRoom, place).Inside(new(-CardGap / 2, -CardGap / 2, -CardGap / 2, -CardGap));

    static bool AreApart(Box one, Box other) => one.Overlap(other).Size is { X: 0 } or { Y: 0 };

    bool IsOpenWater(Vector2 pixel) =>
        camera.ToGround(pixel, FishButton.WaterHeight) is { } point && Sides.All(side => IsWater(point + (side * Clearance)));

    bool IsWater(Vector3 point) => _water.Any(tile => tile.LiesUnder(point));

    bool IsInSight(Vector2 pixel) =>
        !SightHeights.Any(height => camera.ToGround(pixel, height) is { } point && _obstacles.Any(obstacle => obstacle.Contains(point)));

    /// <summary>The box around a model.</summary>
    readonly record struct Bulk(Matrix4x4 ToModel, ModelInfo Model)
    {
        public bool LiesUnder(Vector3 point) => Holds(Vector3.Transform(point, ToModel) with { Y = Model.Min.Y });

        public bool Contains(Vector3 point) => Holds(Vector3.Transform(point, ToModel));

        bool Holds(Vector3 local) => Vector3.Clamp(local, Model.Min, Model.Max) == local;
    }
}
