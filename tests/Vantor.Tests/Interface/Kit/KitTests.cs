/*
 * Drives the interface kit in a headless game: popups, buttons, amount pills, scroll lists, named
 * motions and whole scenes of widgets. The tests put elements into the current scene, let game
 * time pass with Run, RunFrame or RunUntilDone, and then read the state of the elements or the
 * result of a popup's task. Nothing happens between those calls, so the lengths of the runs are
 * part of what is tested. The nested Question is the popup that stands in for real ones. xUnit
 * builds a new instance for each test case, so _game is not shared between them.
 */
using Vantor.Interface.Kit;
using Vantor.Prototypes;

namespace Vantor.Tests.Interface.Kit;

public sealed class KitTests : IDisposable
{
    readonly HeadlessGame _game = Game.Headless(TestScenes.Setup);

    /// <summary>
    /// Looked up at each use, because a test that loads a scene has to see the new one afterwards.
    /// </summary>
    Scene Scene => _game.Scenes.Current;

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(Key.Enter, true)]
    [InlineData(Key.Space, true)]
    [InlineData(Key.Escape, false)]
    public void Only_the_upper_popup_answers_a_key_also_while_the_world_stands_still(Key key, bool answer)
    {
        // With the time scale at zero the popups still have to open, fade and answer.
        Time.Scale = 0;
        Task<bool> lower = Scene.Create(Question.Template).OpenAsync(Scene.Token);
        Question popup = Scene.Create(Question.Template);
        Task<bool> upper = popup.OpenAsync(Scene.Token);
        _game.Run(seconds: 0.3f);
        // The opening motion has to be over within 0.3 seconds, with full opacity and natural
        // size.
        Assert.Equal((1, Vector3.One), (popup.Window.Opacity, popup.Window.Scale));

        _game.Strike(key);
        // If the closing popup let this second key through, the one below would take it as its own
        // answer.
        _game.Strike(key);   // while it fades

        Assert.Equal(answer, _game.RunUntilDone(upper, atMost: 0.2f));
        // The extra second gives the lower popup time to finish if a key did reach it. The upper
        // one is closed but not destroyed, which is what lets a popup be opened again.
        _game.Run(seconds: 1);
        Assert.False(lower.IsCompleted);
        Assert.False(popup.IsDestroyed);
    }

    [Fact]
    public void A_popup_can_be_cancelled_and_opened_again()
    {
        Question popup = Scene.Create(Question.Template);
        using var caller = new CancellationTokenSource();
        Task first = popup.OpenAsync(caller.Token);
        caller.Cancel();
        // ThrowsAny also accepts derived types such as TaskCanceledException, which Throws would
        // reject.
        Assert.ThrowsAny<OperationCanceledException>(() => _game.RunUntilDone(first));

        // The first pass opens after a cancellation, the second after a normal answer; neither may
        // leave the popup unusable.
        for (int opening = 0; opening < 2; opening++)
        {
            Task<bool> again = popup.OpenAsync(Scene.Token);
            _game.Run(seconds: 0.3f);
            _game.Click("Yes");
            Assert.True(_game.RunUntilDone(again));
        }
    }

    [Fact]
    public void A_press_on_the_window_is_no_press_on_the_shade()
    {
        Question popup = Scene.Create(Question.Template);
        // The wait for a press starts before the clicks. The click on the window must leave it
        // pending, and the one at (20, 20) proves that the shade does hear presses.
        Task press = ((Backdrop)popup.Object).Shade.NextPress(Scene.Token);
        _game.RunFrame();

        _game.ClickAt(popup.Window.MiddleInWindow);
        Assert.False(press.IsCompleted);
        _game.ClickAt(new(20, 20));
        Assert.True(press.IsCompleted);
    }

    [Fact]
    public void A_button_shows_and_sounds_its_states_whoever_listens()
    {
        var button = new PushButton("Buy", Tone.Gold) { Anchor = Anchor.Centre, Clicked = _ => { } };
        Scene.Put(new Panel { Children = { button } }.OnCanvas(CanvasOrder.Hud));
        _game.Run(seconds: 0.4f);

        Expect(() => _game.Pointer.MoveTo(button.MiddleInWindow), "hover", "hover");
        Expect(() => _game.Pointer.Press(isSure: true), "pressed", "UIButtonClick");
        button.IsInteractable = false;
        // No frame runs between this release and the next press, so the one sound allowed after
        // both is the denied one.
        _game.Pointer.Release();
        Expect(() => _game.Pointer.Press(isSure: true), "disabled", "denied");

        // Performs the act, runs one frame and compares the image, for example
        // panels/button_gold_hover. Single fails on two sounds as well as on none.
        void Expect(Action act, string look, string sound)
        {
            act();
            _game.RunFrame();
            Assert.Equal($"panels/button_gold_{look}", button.Image);
            Assert.Equal(sound, Assert.Single(_game.Sounds.Started).Name);
        }
    }

    [Fact]
    public void A_pill_shows_its_first_amount_at_once_and_counts_exactly_to_the_next()
    {
        Pill pill = Scene.Put(new Pill("coin") { Amount = 600_000 });
        Assert.Equal("600000", pill.Text);

        pill.Amount = 600_901;
        _game.Run(seconds: 0.2f);
        // The range leaves out both 600000 and 600901, so the pill must be caught while it counts.
        // Parsing also demands that the text is a whole number at that moment.
        Assert.InRange(int.Parse(pill.Text), 600_001, 600_900);
        _game.Run(seconds: 1);
        Assert.Equal("600901", pill.Text);
    }

    /// <summary>
    /// The list is 400 high. Content that overhangs by 10 brings no bar and content that overhangs
    /// by 20 does, so the threshold lies between them.
    /// </summary>
    [Theory]
    [InlineData(410, false)]   // its end is still in sight below the edge
    [InlineData(420, true)]
    public void A_list_shows_its_bar_while_something_is_out_of_sight(float height, bool expected)
    {
        var list = new ScrollList { Width = 300, Height = 400, Items = { Children = { new Panel { Height = height } } } };
        Scene.Put(new Panel { Children = { list } }.OnCanvas(CanvasOrder.Hud));
        _game.Run(seconds: 0.1f);

        Assert.Equal(expected, list.FindAll<Board>().Single().Opacity == 1);
    }

    [Fact]
    public void Every_named_motion_ends_at_rest_or_out_of_sight()
    {
        foreach (string name in Motions.Names)
        {
            Panel element = Scene.Put(new Panel());
            _game.RunUntilDone(element.PlayMotion(name, Scene.Token));
            // Sums the three ways of being off rest: shift, scale and missing opacity. An opacity
            // of 0.9995 with the rest in place gives 0.0005 and passes; a fully transparent
            // element passes wherever it ended.
            float unrest = element.Shift.Length() + Vector3.Distance(element.Scale, Vector3.One) + (1 - element.Opacity);
            Assert.True(element.Opacity == 0 || unrest < 0.001f, name);
        }
    }

    [Theory]
    [InlineData("kit")]
    [InlineData("kit-story")]
    [InlineData("kit-two-pane")]
    [InlineData("widgets")]
    public void The_parts_find_their_images_and_make_no_garbage_at_rest(string scene)
    {
        _game.RunUntilDone(_game.Scenes.Load(scene));
        _game.Run(seconds: 1);
        // OfType drops the pictures whose image is null, so a picture may be without one, but a
        // name that is set must be in the index.
        Assert.All(Scene.FindAll<Picture>().Select(picture => picture.Image).OfType<string>(),
            image => Assert.NotNull(ImageIndex.Of(_game.Assets).Find(image)));
        if (scene == "widgets")
            return;   // its coins fly without end

        Assert.Equal(0, Garbage.BytesOf(() => _game.Run(seconds: 1)));
    }

    sealed class Question : Popup
    {
        /// <summary>
        /// Runs for each popup created: the window goes onto the backdrop and the button into the
        /// window's footer.
        /// </summary>
        public static readonly Template<Question, Backdrop> Template = new("Question", (popup, backdrop) =>
            backdrop.Put(popup.Window).Footer.Children.Add(popup._yes));

        readonly PushButton _yes = new("Yes", Tone.Gold) { Keys = Shortcuts.Confirm };

        public Window Window { get; } = new(WindowSize.Small, "Really?");

        /// <summary>
        /// The click that comes first decides the answer. The key tests above rely on Enter and
        /// Space reaching the Yes button and on Escape reaching the window's close button.
        /// </summary>
        public Task<bool> OpenAsync(CancellationToken token) =>
            Show(open => FirstOf(open, (_yes.NextClick, true), (Window.Close.NextClick, false)), token);
    }
}
