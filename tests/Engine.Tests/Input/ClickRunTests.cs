/*
 * Checks which clicks reach a button when something new appears under a hand that is still
 * clicking. Show puts up buttons that fill the screen, later ones on top, and Click sends clicks a
 * quarter of a second apart, which counts as one run; 0.6 seconds more end it. What a click does
 * depends on that run, on the place, and on the Repeats value of the elements involved.
 */
namespace Engine.Tests;

/// <summary>Clicks that follow each other too fast to be meant for what has just come up.</summary>
public sealed class ClickRunTests : IDisposable
{
    /// <summary>
    /// Far enough apart to count as two places, whereas a shift of 3 pixels is still the same one.
    /// </summary>
    static readonly Vector2 Here = new(50, 50), There = new(300, 200);

    readonly HeadlessGame _game = Game.Headless();
    readonly List<string> _clicked = [];

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_dialog_takes_no_click_for_walking_until_a_pause()
    {
        Show("ground", Repeats.Expected);
        Click(Here, There);
        Show("answer", isModal: true);

        // Changing the place does not help here: walking is clicking at ever new places, so only
        // the pause lets the last click through.
        Click(There, Here, Here, There);
        _game.Run(seconds: 0.6f);
        Click(There);

        Assert.Equal(["ground", "ground", "answer"], _clicked);
    }

    [Fact]
    public void A_dialog_that_has_only_just_opened_takes_no_click_however_slowly_the_player_walks()
    {
        Show("ground", Repeats.Expected);
        Click(There);
        _game.Run(seconds: 0.6f);
        Show("answer", isModal: true);

        // The last click was 0.85 seconds ago, but the dialog has been up for only 0.25.
        Click(There);
        _game.Run(seconds: 0.6f);
        Click(There);

        Assert.Equal(["ground", "answer"], _clicked);
    }

    /// <summary>
    /// All three clicks count as repeats at one place, although the second is 3 pixels off.
    /// </summary>
    [Theory]
    [InlineData(Repeats.Counted, 3)]
    [InlineData(Repeats.Ignored, 1)]
    public void An_element_says_whether_repeated_clicks_count(Repeats repeats, int expected)
    {
        Show("button", repeats);

        Click(Here, Here + new Vector2(3), Here);

        Assert.Equal(expected, _clicked.Count);
    }

    [Fact]
    public void Who_clicks_at_a_button_until_it_is_ready_presses_it_once()
    {
        Button button = Show("button", Repeats.Ignored);
        button.IsInteractable = false;
        // The clicks on the disabled button do nothing, and they must not use up the one press
        // that follows.
        Click(Here, Here);
        button.IsInteractable = true;

        Click(Here, Here);

        Assert.Single(_clicked);
    }

    [Fact]
    public void What_slides_under_the_pointer_takes_only_a_click_that_was_aimed_anew()
    {
        Show("first");
        Click(Here);
        Show("second");

        // The two clicks at the old place belong to the run that pressed the first button. Moving
        // away starts a new one.
        Click(Here, Here, There);

        Assert.Equal(["first", "second"], _clicked);
    }

    /// <summary>
    /// A click on a counted element may have been meant for the fish, so the next one catches it.
    /// Repeats on an ignoring button are mere impatience and are kept from the fish.
    /// </summary>
    [Theory]
    [InlineData(Repeats.Counted, true)]
    [InlineData(Repeats.Ignored, false)]
    public void What_is_anticipated_takes_the_clicks_that_waited_for_it_but_not_those_for_a_button(Repeats before, bool isCaught)
    {
        Show("before", before);
        Click(Here);
        Show("fish", Repeats.Anticipated);

        Click(Here);

        Assert.Equal(isCaught, _clicked.Contains("fish"));
    }

    [Fact]
    public void The_ground_misses_the_second_half_of_a_double_click_but_not_a_hand_that_clicks_on()
    {
        Show("ground", Repeats.Expected);
        Button dialog = Show("close", isModal: true);
        Click(Here);
        dialog.Canvas!.IsVisible = false;

        // The first of these is taken for the rest of a double click on the dialog. The second and
        // third show that the hand goes on, and both count.
        Click(Here, Here, Here);

        Assert.Equal(["close", "ground", "ground"], _clicked);
    }

    [Fact]
    public void Hammering_goes_from_wait_to_wait_and_never_into_an_answer()
    {
        Show("answer");
        for (int wait = 0; wait < 3; wait++)
        {
            Task press = _game.Pointer.NextPress(_game.Scenes.Current.Token);
            // Each click completes the wait that is open at that moment and is not passed to the
            // button beneath.
            Click(Here);
            Assert.True(press.IsCompleted);
        }

        // These two still belong to the run of the waits, and here a new place does not free them.
        Click(Here, There);

        Assert.Empty(_clicked);
    }

    [Fact]
    public void What_the_player_has_not_seen_yet_takes_no_click()
    {
        Show("town");
        _game.Pointer.IsBlind = true;
        Click(Here);
        _game.Pointer.IsBlind = false;
        Assert.Empty(_clicked);

        // This click goes elsewhere, so it cannot be taken for a repeat of the unseen one.
        Click(There);
        Assert.Single(_clicked);
    }

    [Fact]
    public void A_canvas_that_stands_for_a_control_passes_clicks_to_it_and_hinders_no_key()
    {
        Button control = Show("control");
        Show("beside").Key = Key.E;
        // The hint lies on top of both buttons. A click on it goes to the control, past the button
        // between them, while the key still reaches that covered button.
        Show("hint").Canvas!.StandsFor = control;

        Click(Here);
        _game.Strike(Key.E);

        Assert.Equal(["control", "beside"], _clicked);
    }

    Button Show(string name, Repeats repeats = Repeats.Counted, bool isModal = false)
    {
        var button = new Button { Anchor = Anchor.Fill, Repeats = repeats, Clicked = _ => _clicked.Add(name) };
        _game.Show(button, isModal: isModal);
        return button;
    }

    void Click(params Vector2[] pixels)
    {
        foreach (Vector2 pixel in pixels)
        {
            // The wait comes before the click, so whatever was just shown has been up for a
            // quarter of a second when it is clicked.
            _game.Run(seconds: 0.25f);
            _game.ClickAt(pixel);
        }
    }
}
