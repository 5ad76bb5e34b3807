using Vantor.Audio;
using Vantor.GameData.Tuning;
using Vantor.Interface.Widgets;

namespace Vantor.Interface.Dungeon.Hud;

/// <summary>The red glow at the rim that throbs while the hero's health is low, and the word of his defeat.</summary>
public sealed partial class ScreenEffectOverlay : Component
{
    public float HealthRelative { get; set; } = 1;

    /// <summary>Leaves the HUD, which may be hidden by now, and ends when the word stands.</summary>
    public async Task DefeatAnimationAsync(CancellationToken token)
    {
        Object.Scene.Children.Add(Object);
        VantorAudio.HandleAudioEvent("defeat");
        foreach (HealthBar bar in Game.World.FindAll<HealthBar>().ToList())
            bar.Object.IsActive = false;   // they would shine through the word
        _defeat.Object.IsActive = true;
        await Frame.Until(() => !_defeat.IsPlaying, token);
    }

    public void PlayTapToContinue() => _prompt.IsActive = true;

    protected override void OnUpdate()
    {
        var tuning = PlayerTweakable.Instance.BattleGlow;
        float danger = Math.Clamp(1 - (HealthRelative / tuning.BattleGlowActivationHealthPercentage), 0, 1);
        float ebb = (float)Math.Abs(1 - (2 * (Time.Elapsed / tuning.BattleGlowThrobFrequency % 1)));
        _glow.Opacity = danger * tuning.BattleGlowMaxAlpha * (1 - (tuning.BattleGlowThrobStrength * ebb));
        _glow.IsActive = danger > 0;
    }
}
