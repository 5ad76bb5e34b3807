/*
 * Holds the window that a level-up popup fills. Build stacks the counter, a divider, the
 * subclass's gains and the still unseen hint in its body. A subclass then runs its own sequence
 * inside Show and ends it with CloseAfter, which plays the closing motion only once the given
 * input has come.
 */
using Vantor.GameData.Tuning;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Popups;

/// <summary>What the level-ups of hero and pet share: a counter that turns over, gains that appear in turn, and a press to go on.</summary>
public abstract class LevelCelebration(string title, LevelCounter counter) : Popup
{
    const float LeastWidth = 800, Flank = 70;

    readonly Label _hint = new("Click to continue", Style.Body.At(24).In(Theme.Muted)) { TextAlign = Align.Centre, Opacity = 0 };
    readonly Window _window = new(new(LeastWidth, Height: null), title, canClose: false);

    protected LevelCounter Counter => counter;

    protected override string? CloseSound => null;

    protected static Task PauseBetweenGains(CancellationToken token) =>
        Frame.Delay(UITweakable.Instance.LevelUpPopup.WaitTimeBetweenRewardContainers, token);

    protected void Build(Backdrop backdrop, Element gains)
    {
        Array.ForEach([counter, new Divider(), gains, _hint], _window.Body.Children.Add);
        backdrop.Children.Add(_window);
    }

    /// <summary>
    /// Leaves 70 free on either side: gains 1000 wide give 1140, while 500 would give 640, so the
    /// width stays at 800.
    /// </summary>
    protected void MakeRoom(float gainsWidth) => _window.Width = MathF.Max(LeastWidth, gainsWidth + (2 * Flank));

    protected async Task CloseAfter(Func<CancellationToken, Task> input, CancellationToken token)
    {
        _hint.Reveal();
        await input(token);
        await _window.PlayMotion("LevelUpCloseAnimation", token);
    }
}
