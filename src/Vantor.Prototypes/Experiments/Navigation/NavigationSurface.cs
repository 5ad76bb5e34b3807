using Vantor.LevelGenerator;

namespace Vantor.Prototypes.Experiments.Navigation;

/// <summary>Hands the floors in and below its object to the scene's <see cref="Ground"/>, which cuts the solid bodies out of them.</summary>
public sealed class NavigationSurface : Component
{
    /// <summary>The bodies on this layer are floors.</summary>
    public const string FloorLayer = "Floor";

    const float FloorThickness = 1;

    /// <summary>Floors end on these steps, so that two which touch still do after they were turned and scaled.</summary>
    const float StepsPerMetre = 64;

    /// <summary>Gives an object a level floor around it, which nobody sees.</summary>
    public static void AddFloor(SceneObject holder, float width)
    {
        SceneObject floor = holder.Child("Floor", at: new(0, -FloorThickness, 0));
        floor.Layer = FloorLayer;
        floor.Add<Body>(body => body.Size = new(width, FloorThickness, width));
    }

    /// <summary>Stops all walking in every scene, a level of the game included. A ground can't be built empty, so it is switched off.</summary>
    public static void RemoveAllData(World world)
    {
        foreach (Ground ground in world.FindAll<Ground>(hiddenToo: true))
            (ground.Floors, ground.IsEnabled) = ([], false);
    }

    public void Build()
    {
        Area[] floors =
        [
            .. Object.FindAll<Body>().Where(body => body.Object.Layer == FloorLayer).Select(AreaOf),
            .. Object.FindAll<LevelGrid>().SelectMany(level => level.Floors),
        ];
        if (floors.Length == 0)
            return;
        if (Object.Scene.Get<Ground>() is not { } ground)
        {
            Object.Scene.Add<Ground>(first => first.Floors = floors);
            return;
        }
        (ground.Floors, ground.IsEnabled) = ([.. ground.Floors.Union(floors)], true);
        ground.Build();
    }

    static Area AreaOf(Body floor)
    {
        Area bounds = floor.Footprint.Bounds;
        return new(Vector2.Round(bounds.Min * StepsPerMetre) / StepsPerMetre, Vector2.Round(bounds.Max * StepsPerMetre) / StepsPerMetre);
    }
}
