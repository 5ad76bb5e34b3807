using Vantor.GameData.Tuning;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Popups;

/// <summary>A star with a level in it and a bar below, which fills up and turns over. Words replace a bar that would stay empty.</summary>
public sealed class LevelCounter : Column
{
    readonly Label _level = new() { Name = "Level", Style = Style.Number.At(64), Anchor = Anchor.Centre, Margin = new(0, 14, 0, 0) };
    readonly Label _reached = new() { Style = Style.Number.At(34).In(Theme.Gold), Anchor = Anchor.Centre, Wraps = false, Opacity = 0 };
    readonly ProgressBar _bar;
    readonly Icon _star = new("experience", 200) { Anchor = Anchor.Centre };

    public LevelCounter(Colour colour)
    {
        (Width, Anchor, Spacing) = (420, Anchor.Centre, Theme.Near);
        Children.Add(new Panel { Children = { new Halo(colour.WithAlpha(0.5f), 460).Pulsing(), _star, _level } });
        _bar = new(colour, height: 32) { Anchor = Anchor.AlongMiddle };
        Children.Add(new Panel { Children = { _bar, _reached } });
    }

    static UITweakable.LevelUpPopupValues Timing => UITweakable.Instance.LevelUpPopup;

    /// <param name="before">The level that is left, and the share of its experience that the bar starts with.</param>
    public async Task AdvanceAsync((int Level, float Share) before, (int Level, float Share) after, CancellationToken token)
    {
        (_level.Text, _bar.Fill.Value) = ($"{before.Level}", before.Share);
        await Frame.Delay(Theme.Pop.Seconds + Timing.WaitTimeBeforeRewardContainers, token);
        await FillAsync(before.Share, 1, token);

        await this.Fold(Timing.XpFlipDuration / 2, token);
        (_level.Text, _bar.Fill.Value) = ($"{after.Level}", 0);
        if (after.Share == 0)
            (_bar.Opacity, _reached.Opacity, _reached.Text) = (0, 1, $"Level {after.Level}");
        await this.Unfold(Timing.XpFlipDuration / 2, token);
        _star.PlayMotion("BadgePulse", token).Drop();
        await FillAsync(0, after.Share, token);
    }

    Task FillAsync(float from, float to, CancellationToken token) =>
        Count(from, to, new((to - from) / Timing.XpFillSpeed, Ease.Linear), share => _bar.Fill.Value = (float)share, token);
}
