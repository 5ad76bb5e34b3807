using Vantor.GameData.Tuning;
using Vantor.Interface.Kit;
using Vantor.Interface.Widgets;

namespace Vantor.Tests.Interface.Widgets;

public sealed class ControlTests : WidgetTest
{
    [Fact]
    public void A_cancelled_wait_for_a_press_ends_quietly_and_blocks_nothing()
    {
        using var caller = new CancellationTokenSource();
        Task press = UiUtils.WaitForPressAsync(caller.Token), input = UiUtils.WaitForInput(caller.Token);
        caller.Cancel();
        Game.RunFrame();

        Assert.Equal((true, true, false), (press.IsCompletedSuccessfully, input.IsCanceled, Game.Pointer.IsPressAwaited));
    }

    [Fact]
    public void Colours_go_to_digits_and_back_without_their_alpha()
    {
        Assert.Equal("FF8000", new Colour(255, 128, 0, 10).ToHexString());
        Assert.Equal(new(0, 255, 127, 200), new Colour(1, 1, 1, 200).FromHexString("00FF7F"));
        Assert.Throws<FormatException>(() => Colour.White.FromHexString("0F7"));
    }

    [Fact]
    public void The_joystick_keeps_its_size_in_pixels()
    {
        VirtualJoystick joystick = Screen.Create(VirtualJoystick.Template);
        Game.WindowSize = new(3840, 2160);
        Game.RunFrame();

        Assert.Equal((64, 160), (joystick.InnerRing.PixelSize.X, joystick.OuterRing.PixelSize.X));
    }

    [Fact]
    public void A_fitter_follows_what_it_tracks()
    {
        Button tracked = Square(Anchor.Centre), frame = Square(Anchor.Centre);
        frame.Add<RectSizeFitter>(fitter => (fitter.Tracking, fitter.Padding) = (tracked, new(8, 4)));
        Game.RunFrame();

        (tracked.Width, tracked.Height) = (200, 50);
        Game.Run(seconds: 0.05f);

        Assert.Equal(new(216, 58), frame.Size);
    }

    [Fact]
    public void Only_one_unbroken_press_fills_a_held_button()
    {
        Button button = Square(Anchor.Centre);
        var progress = new Bar();
        button.Key = Key.R;
        Task hold = button.Add<HeldButton>(held => held.ProgressImage = progress).IsHeldForAsync(TimeSpan.FromSeconds(1), Screen.Token);

        Game.Pointer.MoveTo(button.MiddleInWindow);
        Game.Pointer.Press(isSure: true);
        Game.Run(seconds: 0.6f);
        Assert.Equal(0.6, progress.Value, tolerance: 0.03);
        Game.Pointer.Release();
        Game.Run(seconds: 1);
        Assert.Equal((0, false), (progress.Value, hold.IsCompleted));

        Game.Keyboard.Press(Key.R, isSure: true);
        Game.Run(seconds: 0.9f);
        Assert.False(hold.IsCompleted);
        Game.RunUntilDone(hold, atMost: 0.2f);
    }

    [Fact]
    public void A_toggle_goes_round_and_needs_a_variant_to_press()
    {
        Button[] variants = [Square(Anchor.Centre), Square(Anchor.Centre), Square(Anchor.Centre)];
        ObjectToggle toggle = Screen.Add<ObjectToggle>(toggle => toggle.Variants = variants);
        toggle.SetActveVariant(2);
        Task<int> toggled = toggle.WhenToggledAsync(Screen.Token);

        Game.Click(variants[2]);

        Assert.Equal(0, Game.RunUntilDone(toggled));
        Assert.Equal([true, false, false], variants.Select(variant => variant.IsActive));
        toggle.SetActveVariant(3);
        Assert.Throws<ArgumentException>(() => Game.RunUntilDone(toggle.WhenToggledAsync(Screen.Token)));
    }

    [Fact]
    public void A_real_time_clip_and_a_tracked_colour_go_on_while_the_world_stands_still()
    {
        Button source = Square(Anchor.Centre);
        Label follower = Screen.Put(new Label());
        MotionPlayer player = source.Add<MotionPlayer>(player => player.Add("Darken", 1, t => source.Colour = Colour.White.Mix(Colour.Black, t)));
        source.Add<LegacyAnimationPlayer>(clip => (clip.Animation, clip.Clip, clip.Seconds) = (player, "Darken", 1));
        follower.Add<GraphicColourTracker>(tracker => (tracker.Tracker, tracker.Tracked) = (follower, source));

        Time.Scale = 0;
        Game.Run(seconds: 1.1f);

        Assert.Equal(Colour.Black, follower.Colour);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_typewriter_keeps_its_pace_until_a_press_shows_the_rest(bool presses)
    {
        Tweakable.Instance = Tweakable.Instance with { TypewriterDelayMs = 30 };
        Game.Step = 0.025f;
        Label label = Screen.Put(new Label { Text = "Pay <color=red>12</color> <sprite name=Coin> !" });
        Task<bool> writing = label.Add<Typewriter>().WriteAsync(Screen.Token);
        Game.Run(seconds: 0.1f);
        Assert.Equal(4, label.ShownLetters);

        if (presses)
            Game.Pointer.Press(isSure: true);
        else
            Game.Run(seconds: 0.15f);
        Assert.False(writing.IsCompleted);

        Assert.Equal(presses, Game.RunUntilDone(writing, atMost: 0.02f));
        Game.RunFrame();
        Assert.Equal((null, false), (label.ShownLetters, Game.Pointer.IsPressAwaited));
    }
}
