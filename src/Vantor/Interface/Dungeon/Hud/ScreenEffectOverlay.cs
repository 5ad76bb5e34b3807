namespace Vantor.Interface.Dungeon.Hud;

// PENDING(hud)
/// <summary>Stands on a canvas of its own: when the hero dies, the run takes it out of the HUD and hides the rest.</summary>
public sealed class ScreenEffectOverlay : Component
{
    public float HealthRelative { get; set; }

    public void PlayTapToContinue() { }

    public Task DefeatAnimationAsync(CancellationToken ct) => Frame.Next(ct);
}
