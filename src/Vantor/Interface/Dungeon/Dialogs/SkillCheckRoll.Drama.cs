/*
 * Plays a single roll from the empty stage to the verdict. RollAsync draws the number before the
 * reels turn, so SpinAsync, AddBonusAsync and AnnounceAsync show a result that is already settled.
 * One press serves the whole roll: HurryOnPressAsync waits for it and cancels hurry, and the later
 * steps look at the press task to snap, speed up or close. SetStage must come first, as a reroll
 * plays on the same elements.
 */
using CorvaneCore.EngineExtensions;
using Vantor.Audio;
using Vantor.GameData.Tuning;
using Vantor.Interface.Kit;
using Vantor.Interface.Widgets;

namespace Vantor.Interface.Dungeon.Dialogs;

/// <summary>One roll, act by act: the reels drop in and turn, the bonus flies to the sum, and the verdict falls. A press hurries all of it.</summary>
partial class SkillCheckRoll
{
    const float HurriedSpeed = 3;

    /// <summary>The result stays until a press; if there was one already, it goes by itself.</summary>
    async Task<bool> RollAsync(int difficulty, int bonus, bool? forcedResult, CancellationToken token)
    {
        using var listening = CancellationTokenSource.CreateLinkedTokenSource(token, Token);
        using var hurry = new CancellationTokenSource();
        try
        {
            Task press = HurryOnPressAsync(hurry, listening.Token);
            SetStage(difficulty, bonus);
            await _motions.PlayAsyncSnap(Appear, () => press.IsCompleted, token);
            await _motions.PlayAsyncSnap(DropReels, () => press.IsCompleted, token);
            token.ThrowIfCancellationRequested();

            // Difficulty 60 with bonus 15 needs 45: a free roll is 0 to 99, a forced success 45 to
            // 99, a forced failure 0 to 44.
            int roll = Draw(difficulty - bonus, forcedResult);
            // A forced result wins over the sum, since at the extremes no roll fits it: if 110 is
            // needed, Draw returns 99 and the check still succeeds.
            bool success = forcedResult ?? roll + bonus >= difficulty;
            await SpinAsync(roll, hurry.Token, token);
            if (bonus != 0)
                await AddBonusAsync(roll, bonus, press, token);
            _hint.Text = press.IsCompleted ? "" : "Click to continue";
            await AnnounceAsync(success, press, token);

            await (press.IsCompleted ? Frame.Delay(SkillCheckTweakable.Instance.AutoCloseDelay, token) : press);
            // The press task can also end because of a cancellation, so the token has to be asked
            // before a result is returned.
            token.ThrowIfCancellationRequested();
            return success;
        }
        finally
        {
            // Ends the wait for a press, so that a later click, such as one on the reroll button,
            // can't reach the hurry source once it is disposed.
            listening.Cancel();
        }
    }

    async Task HurryOnPressAsync(CancellationTokenSource hurry, CancellationToken token)
    {
        await UiUtils.WaitForPressAsync(token);
        if (token.IsCancellationRequested)
            return;
        _hint.Text = "";
        hurry.Cancel();
    }

    void SetStage(int difficulty, int bonus)
    {
        (_band.Text, Colour colour) = SkillCheckPopup.GetDifficultyTextAndColor(difficulty);
        (_band.Tint, _difficulty.Colour, _difficulty.Text) = (colour, colour, $"{difficulty}");
        _bonus.ShowText(bonus == 0 ? null : $"{bonus:+#;-#}");
        (_sum.Text, _sum.Colour, _reckoning.IsActive) = ("?", Theme.Dimmed, false);
        (_verdict.Text, _verdict.Colour, _hint.Text) = ("Rolling...", Theme.Dimmed, "Click to hurry");
        (_light.Colour, _light.Opacity, _reels.Opacity, _offer.IsActive) = (Theme.Gold, 0, 0, false);
        Stance.Rest.ApplyTo(_bonus);
        Stance.Rest.ApplyTo(_verdict);
    }

    /// <summary>
    /// Splits the roll into digits: 7 turns the reels to 0 and 7, 45 to 4 and 5.
    /// </summary>
    async Task SpinAsync(int roll, CancellationToken hurry, CancellationToken token)
    {
        SkillCheckTweakable tuning = SkillCheckTweakable.Instance;
        VantorAudio.HandleAudioEvent("WheelRotateStart");
        SceneObject rattle = Child("Rattle");
        try
        {
            VantorAudio.HandleAudioEvent("WheelRotate", rattle);
            _light.FadeTo(0.35f, new(tuning.RouletteDigit2Duration, Ease.In)).Drop();
            await Frame.WhenAll(
                _tens.RollDigitAsync(tuning.RouletteDigit1Duration, roll / 10, hurry, token),
                _units.RollDigitAsync(tuning.RouletteDigit2Duration, roll % 10, hurry, token));
        }
        finally
        {
            // Also runs when the spin is cancelled, so the object that carries the sound does not
            // outlive it.
            rattle.Destroy();
        }
        VantorAudio.HandleAudioEvent("WheelRotateEnd");
        (_sum.Text, _sum.Colour) = ($"{roll}", Theme.Parchment);
    }

    async Task AddBonusAsync(int roll, int bonus, Task press, CancellationToken token)
    {
        VantorAudio.HandleAudioEvent("SkillCheckAdd");
        await PlayAsync(FlyBonus, press, token);
        _sum.Text = $"{roll + bonus}";
        _reckoning.ShowText($"{roll} {bonus:+ #;- #} bonus");
        await PlayAsync(AddBonus, press, token);
    }

    Task AnnounceAsync(bool success, Task press, CancellationToken token)
    {
        VantorAudio.HandleAudioEvent(success ? "SkillCheckSuccess" : "SkillCheckFail");
        _light.Colour = _sum.Colour = _verdict.Colour = success ? Theme.Good : Theme.Bad;
        _verdict.Text = success ? "Success!" : "Failed";
        _light.Opacity = 1;
        _light.FadeTo(0.35f, Theme.Count).Drop();
        if (success)
            _sparks.Play();
        else
            _board.PlayMotion("Shudder").Drop();
        return PlayAsync(success ? Succeed : Fail, press, token);
    }

    async Task PlayAsync(string motion, Task press, CancellationToken token)
    {
        // The speed is a function, so that a press in the middle of a motion can still raise it
        // from 1 to 3.
        await _motions.PLayAsyncSpeedUp(motion, () => press.IsCompleted ? HurriedSpeed : 1, token);
        token.ThrowIfCancellationRequested();
    }
}
