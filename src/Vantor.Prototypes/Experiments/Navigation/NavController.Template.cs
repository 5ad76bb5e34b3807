using Vantor.Gameplay.Models;
using Vantor.Prototypes.Experiments.Navigation;

namespace CorvaneCore.TestScene;

partial class NavController
{
    /// <summary>Slow enough to be watched.</summary>
    const float WalkingSpeed = 1.5f;

    public static readonly Template<NavController> Template = new("Agent", controller =>
    {
        controller._tileProto = new TileTemplate();
        controller.Object.AddModel("slime");
    });

    sealed class TileTemplate() : Template("Tile")
    {
        /// <summary>Shrinks a floor of the crypt to a little less than a tile, so that the seams show.</summary>
        const float FloorScale = 0.57f;

        public override SceneObject BuildObject()
        {
            var tile = new SceneObject { Name = Name };
            tile.AddScenery("crypt_floor_1", scale: FloorScale);
            NavigationSurface.AddFloor(tile, TileWidth);
            return tile;
        }
    }
}
