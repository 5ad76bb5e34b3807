/*
 * Hangs an icon plate on a new child of the stall and returns that child, so that TownScene can
 * tie a quest condition to the sign without touching the stall itself.
 */
using Vantor.Interface.Kit;
using Vantor.Interface.Widgets;

namespace Vantor.Gameplay.Town;

/// <summary>What an open stall sells, on a plate above its awning.</summary>
static class ShopSign
{
    public static SceneObject AddTo(SceneObject stall, string icon)
    {
        var plate = new Board("round_normal") { Width = 88, Height = 88, Children = { new Icon(icon, 62) { Anchor = Anchor.Centre } } };
        plate.Add<Canvas>(canvas => canvas.TakesInput = false);
        plate.Add<CameraFacingCanvas>();
        SceneObject post = stall.Child("Shop sign", at: new(0, 2.3f, 0.5f));
        post.Children.Add(plate);
        return post;
    }
}
