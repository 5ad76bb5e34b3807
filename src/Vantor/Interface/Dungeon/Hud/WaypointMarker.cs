using Vantor.Interface.Kit;

namespace Vantor.Interface.Dungeon.Hud;

/// <summary>A ring on the ground that closes in on the spot where the player has clicked.</summary>
public sealed class WaypointMarker : Component
{
    public static readonly Template<WaypointMarker> Template = new("Waypoint", marker =>
    {
        SceneObject spot = marker.Object.Child("Spot", at: new(0, 0.04f, 0));
        marker._glow = spot.Add<DecalView>();
        marker._ring = spot.Add<DecalView>(ring => ring.Image = DecalView.Ring);
    });

    DecalView _ring = null!, _glow = null!;

    public Task PlayAsync(float seconds, CancellationToken token) => Object.Animate(new(seconds, Ease.Linear), t =>
    {
        _ring.Size = new(float.Lerp(1.6f, 0.6f, Motions.Settle(t)));
        _ring.Colour = _glow.Colour = Theme.Gold.WithAlpha(1 - Ease.In(t));
    }, token);
}
