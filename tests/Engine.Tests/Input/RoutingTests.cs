namespace Engine.Tests;

/// <summary>Who hears of the mouse and of the keys.</summary>
public sealed class RoutingTests : IDisposable
{
    static readonly string[] WholeClick = ["down", "up", "click"];

    readonly HeadlessGame _game = Game.Headless();
    readonly Button _button = new() { Width = 100, Height = 100, Keys = [Key.Enter, Key.E] };
    readonly List<string> _events = [];

    public RoutingTests()
    {
        (_button.Pressed, _button.Released, _button.Clicked) = (Note("down"), Note("up"), Note("click"));
        _game.Show(_button);
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Each_key_of_a_control_does_what_the_mouse_does()
    {
        _game.Click(_button);
        _game.Strike(Key.Enter);
        _game.Keyboard.Press(Key.E, isSure: true);
        _game.Keyboard.Press(Key.E, isSure: true);   // the key repeats

        Assert.Equal([.. WholeClick, .. WholeClick, .. WholeClick], _events);
        Assert.True(_button.IsHeld);
    }

    [Theory]
    [InlineData("hidden")]
    [InlineData("holder off")]
    [InlineData("holder ignores the pointer")]
    [InlineData("clipped")]
    [InlineData("covered")]
    [InlineData("canvas hidden")]
    [InlineData("canvas deaf")]
    public void Neither_mouse_nor_key_reaches_a_control_that_is(string state)
    {
        Element holder = _button.Holder!;
        switch (state)
        {
            case "hidden": _button.IsActive = false; break;
            case "holder off": holder.IsInteractable = false; break;
            case "holder ignores the pointer": holder.IgnoresPointer = true; break;
            case "clipped": holder.Children.Add(new Panel { Width = 20, Height = 20, Clips = true, Children = { _button } }); break;
            case "covered": _game.Show(new Picture { Anchor = Anchor.Fill, Opacity = 0 }); break;
            case "canvas hidden": _button.Canvas!.IsVisible = false; break;
            case "canvas deaf": _button.Canvas!.TakesInput = false; break;
        }
        _game.RunFrame();

        _game.ClickAt(new(50, 50));
        _game.Strike(Key.Enter);

        Assert.Empty(_events);
    }

    [Fact]
    public void Only_the_frontmost_control_takes_a_key_and_none_behind_a_modal_canvas()
    {
        _game.Show(new Button { Width = 50, Height = 50, Anchor = Anchor.Centre, Key = Key.Enter, Clicked = Note("front") }, order: 1);
        _game.Strike(Key.Enter);
        _game.Show(new Panel(), order: 2, isModal: true);
        _game.Strike(Key.Enter);
        _game.Strike(Key.E);

        Assert.Equal(["front"], _events);
    }

    [Fact]
    public void A_button_keeps_presses_from_its_holder_but_a_picture_passes_them_on()
    {
        _button.Children.Add(new Button { Width = 20, Height = 20 });
        _button.Children.Add(new Picture { Width = 20, Height = 20, Anchor = Anchor.BottomRight });
        _game.RunFrame();

        _game.ClickAt(new(10, 10));
        _game.ClickAt(new(90, 90));

        Assert.Equal(WholeClick, _events);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_press_that_ends_elsewhere_is_released_without_a_click(bool losesFocus)
    {
        _game.Pointer.MoveTo(new(50, 50));
        _game.Pointer.Press(isSure: true);
        if (losesFocus)
            _game.HasFocus = false;
        else
            _game.Pointer.MoveTo(new(-20, 50));
        _game.Pointer.Release();

        Assert.Equal(["down", "up"], _events);
    }

    [Theory]
    [InlineData(5, 0, true)]
    [InlineData(20, 40, false)]
    public void A_slip_still_clicks_but_a_drag_moves_the_list_instead(float pixels, float offset, bool clicks)
    {
        _game.WindowSize = new(960, 540);
        Scroll list = _game.Show(new Scroll { Height = 150, Children = { new Panel { Height = 900, Children = { _button } } } });

        _game.Pointer.MoveTo(new(25, 45));
        _game.Pointer.Press(isSure: true);
        _game.Pointer.MoveTo(new(25, 45 - pixels));
        _game.Pointer.Release();

        Assert.Equal((offset, clicks), (list.Offset, _events.Contains("click")));
        _game.Pointer.Wheel(-1);
        Assert.Equal(offset + 120, list.Offset);
    }

    [Theory]
    [InlineData(null)]
    [InlineData(Key.Enter)]
    [InlineData(Key.Space)]
    public void A_press_that_was_waited_for_is_used_up(Key? key)
    {
        Task press = _game.Pointer.NextPress(_button.Token);
        _game.Strike(Key.E);
        Assert.False(press.IsCompleted);

        if (key.HasValue)
            _game.Strike(key.Value);
        else
            _game.Click(_button);

        Assert.True(press.IsCompletedSuccessfully);
        Assert.Empty(_events);
        _game.Click(_button);
        Assert.Equal(WholeClick, _events);
    }

    [Fact]
    public void A_wait_for_input_needs_empty_hands_first_and_uses_up_its_key()
    {
        _game.Keyboard.Press(Key.W, isSure: true);
        Task input = _game.Keyboard.NextInput(_button.Token);
        _game.Strike(Key.RightButton);
        Assert.False(input.IsCompleted);

        _game.Keyboard.Release(Key.W);
        _game.Keyboard.Press(Key.E, isSure: true);
        Assert.False(_game.Keyboard.WasPressed(Key.E));
        _game.RunFrame();

        Assert.True(input.IsCompletedSuccessfully);
        Assert.Empty(_events);
    }

    Action<PointerEvent> Note(string what) => _ => _events.Add(what);
}
