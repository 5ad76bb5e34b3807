using CorvaneCore.Random;
using CorvaneCore.TaskUtils;
using Vantor.Audio;
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Gameplay.Models;
using Vantor.Interface.Dungeon.Dialogs;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Dungeon.Fishing;

/// <summary>One spot on the water. It lies still, ripples, and shows a fish that dives again unless it is clicked in time.</summary>
public sealed partial class FishButton : Element
{
    public const float WaterHeight = 0.1f;

    Vector3 _catchPoint;

    /// <summary>Stops its waits and its ripples.</summary>
    public bool Paused { get; set; }

    static FishingTweakable Tuning => FishingTweakable.Instance;

    /// <summary>One fish's visit. Returns the fish and where it bit, or no fish if it has left.</summary>
    /// <param name="initialTimeReductionRate">The share by which the wait for it is shortened.</param>
    /// <param name="requiredAmount">How many of it a pet has asked for.</param>
    public async Task<(FishRecord? Fish, Vector3 EffectPosition)> OnCatchButtonAsync(
        float initialTimeReductionRate, Camera camera, FishRecord fishRecord, int difficulty, string? petSprite, int requiredAmount, int hasAmount,
        CancellationToken ct)
    {
        _bite.IsActive = false;
        ShowFish(fishRecord, difficulty);
        ShowWish(petSprite, requiredAmount, hasAmount);
        float emptySeconds = Between(Tuning.SpotEmptyMinTime, Tuning.SpotEmptyMaxTime) - Tuning.FishEffectBeforeButtonAppearDuration;
        await WaitAsync(emptySeconds * (1 - initialTimeReductionRate), ct);

        Ripples ripples = Stir(camera);
        try
        {
            await WaitAsync(Tuning.FishEffectBeforeButtonAppearDuration, ct);
            Surface();
            if (await Frame.WhenAny(ct, _card.NextClick, visit => UiFlowAsync(ripples, visit)) != 0)
                return default;
            (_catchPoint, _bite.IgnoresPointer) = (ripples.Position, true);
            await _bite.PlayMotion("FishButtonCatchingAnimation", ct);
            return (fishRecord, _catchPoint);
        }
        finally
        {
            ripples.CalmDown();
            _bite.IsActive = false;
        }
    }

    public void ShowCatchEffect() => Game.Scenes.Current.Spawn(Effects.Splash, _catchPoint);

    static float Between(float least, float most) => float.Lerp(least, most, StaticRandom.Shared.NextSingle());

    void ShowFish(FishRecord fish, int difficulty)
    {
        _illustration.Show(fish.Sprite);
        (_name.Text, _ground.Image) = (fish.Id, $"panels/slot_{fish.Rarity}".ToLowerInvariant());
        (_shine.IsActive, _shine.Colour) = (fish.Rarity is not Rarity.Common, Theme.Of(fish.Rarity));
        (_band.Text, _band.Colour) = SkillCheckPopup.GetDifficultyTextAndColor(difficulty);
        (_difficulty.Text, _difficulty.Colour) = ($"{difficulty}", _band.Colour);
    }

    void ShowWish(string? petSprite, int required, int owned)
    {
        _eater.Show(petSprite);
        _wish.IsActive = required > 0;
        _wishCount.Text = $"{RichText.Coloured($"{owned}", owned < required ? Theme.Bad : Theme.Good)}/{required}";
    }

    Ripples Stir(Camera camera)
    {
        Vector3 WaterPoint() => camera.ToGround(MiddleInWindow, WaterHeight) ?? default;
        Scene scene = Game.Scenes.Current;
        scene.Spawn(Effects.Ripples, WaterPoint());
        return scene.Create(Ripples.Template, WaterPoint(), ripples => (ripples.Source, ripples.IsPaused) = (WaterPoint, () => Paused));
    }

    void Surface()
    {
        (_bite.IsActive, _bite.IgnoresPointer) = (true, false);
        _bite.PlayMotion("FishButtonAppearAnimation").Drop();
        VantorAudio.HandleAudioEvent("fish_appears");
    }

    /// <summary>The fish stays, the water calms as a warning, and the card sinks. Once it can't be seen, it can't be caught.</summary>
    async Task UiFlowAsync(Ripples ripples, CancellationToken token)
    {
        float warning = Tuning.FishEffectBeforeButtonDisappearDuration, sinking = Tuning.ButtonDisappearDuration;
        await WaitAsync(Between(Tuning.SpotFullMinTime, Tuning.SpotFullMaxTime) - warning - sinking, token);
        ripples.CalmDown();
        await WaitAsync(warning - sinking, token);
        await _bite.PlayMotion("FishButtonDisappearAnimation", token);
        _bite.IsActive = false;
        await WaitAsync(sinking, token);
    }

    Task WaitAsync(float seconds, CancellationToken token) => TaskUtils.PausableDelayAsync(TimeSpan.FromSeconds(seconds), () => Paused, token);
}
