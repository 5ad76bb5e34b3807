using Vantor.Gameplay.Models;
using Vantor.Gameplay.Town.Plan;

namespace Vantor.Gameplay.Town;

/// <summary>The land on which the town stands: meadow, cobbles, river, and a wood that reaches further than any camera sees.</summary>
public sealed class Landscape(TownPlan plan)
{
    /// <summary>In metres, as a <see cref="Spot"/> counts them.</summary>
    public static readonly Area Extent = new(new(-48, -26), new(48, 33));

    const float Tile = 2, WideTile = 3 * Tile, TreeSpacing = 2.5f;

    /// <summary>The jetty's model lies 0.36 above the ground; sunk by this much, feet stand on its planks.</summary>
    const float JettySink = 0.27f;

    static readonly string[] Trees = ["pine", "pine", "tree", "tree", "tree_autumn"];
    static readonly string[] Hedge = ["bush", "bush", "bush", "rose_bush"];
    static readonly string[] Undergrowth = ["bush", "ferns", "rose_bush", "mossy_rocks"];
    static readonly string[] Bank = ["reeds", "reeds", "reeds", "ferns", "mossy_rocks"];

    /// <summary>Always the same seed: the town is the same on every visit.</summary>
    readonly Random _chance = new(12);

    readonly SceneObject _land = new() { Name = "Landscape" };

    /// <summary>Returns where one can walk.</summary>
    public IReadOnlyCollection<Area> AddTo(Scene scene)
    {
        LayMeadow();
        LayRiver();
        PlantWood();
        PlantHedge();
        Put("jetty", plan.Jetty.Position.Flat(), plan.Jetty.Yaw, height: -JettySink);
        _land.Child("Fireflies", at: Vector3.UnitY).Add<ParticleView>(air => (air.Style, air.Radius) = (ParticleStyles.Fireflies, 15));
        scene.Children.Add(_land);

        Vector2 jetty = plan.Jetty.Position.Flat(), planks = new(0.9f, 3);
        Area[] floors =
            [.. Strips(point => plan.Green.DistanceTo(point) < 0 && plan.DistanceToWater(point) > 0.3f), new(jetty - planks, jetty + planks)];
        Area[] sunlit = [.. Strips(point => plan.Green.DistanceTo(point) < 3)];
        scene.Add<Atmosphere>(air => (air.Mood, air.HasFog) = (Mood.Town, false));
        scene.Add<LevelPlan>(paint =>
            (paint.Floors, paint.Paths, paint.PathWidth, paint.IsOutdoors) = (sunlit, plan.PathStretches, TownPlan.PathWidth, true));
        return floors;
    }

    /// <summary>The points of a grid along the world's axes that lie in the <see cref="Extent"/>.</summary>
    static IEnumerable<Vector2> Grid(float spacing)
    {
        int reach = (int)(Extent.Max.Length() / spacing) + 1;
        IEnumerable<int> steps = Enumerable.Range(-reach, (2 * reach) + 1);
        return steps.SelectMany(_ => steps, (x, z) => new Vector2(x, z) * spacing).Where(point => Extent.Grow(spacing).Contains(Spot.ToSeen(point)));
    }

    /// <summary>Covers a shape around the green with strips one metre wide.</summary>
    IEnumerable<Area> Strips(Func<Vector2, bool> isInside)
    {
        const float Step = 0.25f;
        int reach = (int)plan.Green.Width;
        for (int z = -reach; z < reach; z++)
        {
            float? west = null;
            for (float x = -reach; x <= reach; x += Step)
            {
                if (isInside(new(x, z + 0.5f)))
                {
                    west ??= x;
                }
                else if (west is { } start)
                {
                    yield return new(new(start, z), new(x, z + 1));
                    west = null;
                }
            }
        }
    }

    void LayMeadow()
    {
        foreach (Vector2 middle in Grid(WideTile))
        {
            if (plan.Green.DistanceTo(middle) > WideTile + Tile)
            {
                Put("grass_3", middle, turn: 0, WideTile / Tile);
                continue;
            }
            for (int tile = 0; tile < 9; tile++)
                LayTile(middle + (new Vector2((tile % 3) - 1, (tile / 3) - 1) * Tile));
        }
    }

    void LayTile(Vector2 middle)
    {
        if (plan.DistanceToWater(middle) < -Tile)
            return;
        bool isBare = plan.DistanceToPath(middle) < 0.3f || plan.DistanceToWater(middle) < 0.6f;
        Put($"grass_{(isBare ? 3 : _chance.Next(1, 4))}", middle, 90 * _chance.Next(4));
        if (plan.DistanceToPath(middle) < -0.2f)
            Put($"cobbles_{_chance.Next(1, 4)}", middle, AnyTurn());
    }

    /// <summary>The water lies just above the meadow, each stretch a hair above or below its neighbours.</summary>
    void LayRiver()
    {
        foreach ((int index, (Vector2 from, Vector2 to)) in plan.RiverStretches.Index())
        {
            Vector2 across = (to - from).Unit().Right();
            float height = index % 2 == 0 ? 0.11f : 0.12f;
            Put("river", (from + to) / 2, float.RadiansToDegrees(across.Yaw()), TownPlan.RiverWidth / Tile, height);
            for (int plant = 0; plant < 6; plant++)
            {
                Vector2 place = Vector2.Lerp(from, to, _chance.NextSingle()) + (across * TownPlan.RiverWidth / 2 * (plant % 2 == 0 ? 1 : -1));
                if (Vector2.Distance(place, plan.Jetty.Position.Flat()) > 2.2f && IsClear(place, 1.5f))
                    Put(Any(Bank), place, AnyTurn(), Between(0.55f, 0.9f));
            }
        }
    }

    /// <summary>Deeper in, the trees are fewer and larger. On the camera's side they keep their distance, or they would hide the hero.</summary>
    void PlantWood()
    {
        foreach (Vector2 point in Grid(TreeSpacing))
        {
            Vector2 place = point + new Vector2(Between(-0.9f, 0.9f), Between(-0.9f, 0.9f));
            float depth = plan.Green.DistanceTo(place) - (Spot.ToSeen(place).Y < 0 ? 2.5f : 0.8f);
            float deepness = Math.Clamp(depth / 10, 0, 1);
            if (depth < 0 || plan.DistanceToWater(place) < 1.2f || plan.DistanceToPath(place) < 0.2f || !IsClear(place, 2.8f))
                continue;
            if (HidesFishing(place))
                Put(Any(Undergrowth), place, AnyTurn(), Between(1, 1.5f));
            else if (_chance.NextSingle() > 0.55f * deepness)
                Put(Any(Trees), place, AnyTurn(), Between(0.95f, 1.3f) + (0.65f * deepness));
        }
    }

    /// <summary>Whether a tree would stand between the jetty and the camera that watches the fishing.</summary>
    bool HidesFishing(Vector2 place) => Vector2.Distance(Spot.ToSeen(place), new(plan.Jetty.X - 1, plan.Jetty.Y - 4)) < 8.5f;

    /// <summary>Shows where the walking ends.</summary>
    void PlantHedge()
    {
        const int Bushes = 72;
        for (int bush = 0; bush < Bushes; bush++)
        {
            Vector2 place = plan.Green.Grown(Between(0.2f, 0.7f)).EdgeAt(MathF.Tau * bush / Bushes);
            if (plan.DistanceToWater(place) > 0.8f && IsClear(place, 2))
                Put(Any(Hedge), place, AnyTurn(), Between(1, 1.4f));
        }
    }

    bool IsClear(Vector2 place, float room) =>
        !plan.Scenery.Concat<Spot>(plan.People).Any(taken => Vector2.Distance(taken.Position.Flat(), place) < room);

    /// <summary>Nothing here has a body: the floors say where one can walk.</summary>
    void Put(string model, Vector2 at, float turn, float scale = 1, float height = 0) =>
        _land.AddModel(model, at.Raised() with { Y = height }, turn, scale).View.IsStill = true;

    string Any(string[] models) => models[_chance.Next(models.Length)];

    float AnyTurn() => Between(0, 360);

    float Between(float least, float most) => float.Lerp(least, most, _chance.NextSingle());
}
