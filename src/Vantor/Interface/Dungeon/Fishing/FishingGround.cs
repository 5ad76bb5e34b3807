using Vantor.Gameplay.Models;

namespace Vantor.Interface.Dungeon.Fishing;

/// <summary>Finds open water on the screen, whichever way the bank lies. Places are canvas units from the middle of the screen.</summary>
sealed class FishingGround(Camera camera, SceneObject angler)
{
    const int Step = 40;

    /// <summary>The units between two cards, and the metres of water that a fish wants on every side.</summary>
    const float CardGap = 40, Clearance = 0.6f;

    /// <summary>What the hero covers, counted from his feet.</summary>
    static readonly Box AnglerRoom = new(new(-90, -220), new(180, 280));

    /// <summary>Cards stay below the counters and above the baits.</summary>
    static readonly Vector2[] Places =
        [.. from column in Enumerable.Range(-15, 31) from row in Enumerable.Range(-3, 11) select new Vector2(column, row) * Step];

    static readonly Vector3[] Sides = [Vector3.UnitX, -Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitZ];

    readonly Footprint[] _water = FootprintsOf(camera, "river"), _jetties = FootprintsOf(camera, "jetty");

    /// <summary>The place nearest to the one wished for: on open water if there is any, and hiding neither the hero nor a card.</summary>
    public Vector2 PlaceNear(Vector2 wish, IReadOnlyList<Vector2> taken)
    {
        Vector2 window = angler.Game.WindowSize;
        float scale = Canvas.PixelsPerUnitOf(window);
        Vector2 feet = ((camera.ToWindow(angler.Position) ?? default) - (window / 2)) / scale;
        Box[] covered = [Moved(AnglerRoom, feet), .. taken.Select(RoomAt)];
        Vector2[] free = [.. Places.Where(place => covered.All(box => AreApart(box, RoomAt(place)))).OrderBy(place => Vector2.Distance(place, wish))];
        return free.FirstOrDefault(place => IsOpenWater((window / 2) + (place * scale)), free.FirstOrDefault(wish));
    }

    static Footprint[] FootprintsOf(Camera camera, string model) =>
        [.. from view in camera.FindAll<ModelView>() where view.Model == model select new Footprint(view.Object.InverseWorld, ModelInfo.Of(model))];

    static Box Moved(Box box, Vector2 way) => box with { Corner = box.Corner + way };

    /// <summary>A card, and the ripples below it.</summary>
    static Box RoomAt(Vector2 place) => Moved(FishButton.CardRoom, place).Inside(new(-CardGap / 2, -CardGap / 2, -CardGap / 2, -CardGap));

    static bool AreApart(Box one, Box other) => one.Overlap(other).Size is { X: 0 } or { Y: 0 };

    bool IsOpenWater(Vector2 pixel) =>
        camera.ToGround(pixel, FishButton.WaterHeight) is { } point && Sides.All(side => IsWater(point + (side * Clearance)));

    bool IsWater(Vector3 point) => _water.Any(tile => tile.Covers(point)) && !_jetties.Any(jetty => jetty.Covers(point));

    readonly record struct Footprint(Matrix4x4 ToModel, ModelInfo Model)
    {
        public bool Covers(Vector3 point) => new Area(Model.Min.Flat(), Model.Max.Flat()).Contains(Vector3.Transform(point, ToModel).Flat());
    }
}
