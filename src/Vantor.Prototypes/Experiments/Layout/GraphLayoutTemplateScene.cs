/*
 * Fills the scene that GraphLayoutTest loads once its level is built. That order is needed, since
 * the map camera is placed and sized from the Ground floors that the world holds at that moment.
 * The camera looks straight down, and its picture hangs in a frame at the top right.
 */
using Vantor.Interface.Kit;
using Vantor.Prototypes.Places;

namespace Vantor.Prototypes.Experiments.Layout;

/// <summary>What the level of a <see cref="GraphLayoutTest"/> needs to be looked at: light, a hero, and a view of it all from above.</summary>
static class GraphLayoutTemplateScene
{
    public const string Name = "GraphLayoutTemplateScene";

    const float MapSide = 520, MapMargin = 3, MapAltitude = 40;

    public static void Build(Scene scene)
    {
        scene.Add<Atmosphere>(air => air.Mood = Mood.Crypt with { Sky = Mood.Crypt.Sky * 2.5f, Sun = Mood.Crypt.Sun * 1.8f });
        scene.Create(Stroller.Template);

        Area level = Area.Around(scene.Game.World.FindAll<Ground>().SelectMany(ground => ground.Floors)).Grow(MapMargin);
        // The picture is square, so a view as high as the level's longer side takes in both.
        Camera above = scene.Child("Map camera", at: level.Centre.Raised() with { Y = MapAltitude }).Add<Camera>();
        (above.FlatHeight, above.Background) = (MathF.Max(level.Size.X, level.Size.Y), Theme.Ink);
        above.Object.Rotation = Quaternion.LookAlong(-Vector3.UnitY);
        var map = new Picture { Camera = above, Width = MapSide, Height = MapSide };
        var frame = new Panel { Colour = Theme.Muted, Padding = 3, Margin = Theme.Far, Anchor = Anchor.TopRight, Children = { map } };
        scene.Put(new Panel { Children = { frame } }.OnCanvas(CanvasOrder.Hud));
    }
}
