/*
 * Records the callbacks of a small tree of components and compares their order as one string. Cart
 * builds an object with a child, whose two Witness components write to the shared list _heard.
 * Heard returns the notes and empties the list, so an assertion sees just what happened since the
 * last call. Scripted runs a given action inside a callback, for tests that create, destroy or
 * fail in the middle of a frame. RunFrame throws if an error was logged.
 */
namespace Engine.Tests;

/// <summary>When components hear what.</summary>
public sealed class LifeTests : IDisposable
{
    readonly HeadlessGame _game = Game.Headless();
    readonly List<string> _heard = [];

    Scene Scene => _game.Scenes.Current;

    /// <summary>A cart with a lamp on it; both note every callback.</summary>
    Template<Witness> Cart => new("cart", cart =>
    {
        cart.Notes = _heard;
        cart.Object.Child("lamp").Add<Witness>(lamp => lamp.Notes = _heard);
    });

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Each_step_of_life_reaches_the_whole_object_before_the_next_begins()
    {
        Witness cart = Scene.Create(Cart);
        Assert.Equal("cart create, lamp create, cart enable, lamp enable", Heard());

        // Start waits for the first frame and comes before the first update in it.
        _game.RunFrame();
        Assert.Equal("cart start, lamp start, cart update, lamp update, cart late, lamp late", Heard());

        cart.Object.DestroyNow();
        _game.RunFrame();
        // The end goes object by object instead: the cart hears both disable and destroy before
        // the lamp hears anything. The frame after it adds no update.
        Assert.Equal("cart disable, cart destroy, lamp disable, lamp destroy", Heard());
    }

    [Fact]
    public void A_component_switch_is_its_own_but_an_object_takes_its_children_along()
    {
        Witness cart = Scene.Create(Cart);
        _game.RunFrame();
        // Throws away the notes of creation and the first frame.
        Heard();

        cart.IsEnabled = false;
        _game.RunFrame();
        Assert.Equal("cart disable, lamp update, lamp late", Heard());

        // The cart's component is already off, so just the lamp hears the switch. Showing the
        // object again enables the lamp but leaves the cart's own switch as it was.
        cart.Object.IsActive = false;
        _game.RunFrame();
        cart.Object.IsActive = true;
        Assert.Equal("lamp disable, lamp enable", Heard());
    }

    [Fact]
    public void A_hidden_object_is_created_but_starts_only_when_it_is_shown()
    {
        // Hidden before it enters the scene, so it is created but neither enabled nor started,
        // even after a second of frames.
        Witness cart = Scene.Create(Cart, configure: it => it.Object.IsActive = false);
        _game.Run(1);
        Assert.Equal("cart create, lamp create", Heard());

        // Showing it twice before a frame runs must not lead to two starts.
        cart.Object.IsActive = true;
        cart.Object.IsActive = false;
        cart.Object.IsActive = true;
        _game.RunFrame();

        Assert.Single(_heard, "cart start");
        Assert.Single(_heard, "cart update");
    }

    [Fact]
    public void What_an_update_creates_starts_in_the_same_frame()
    {
        Scene.Add<Scripted>(maker => maker.Updated = () => Scene.Create(Cart));

        _game.RunFrame();

        // The new cart starts within the frame but gets no update or late update in it. A second
        // frame would create another cart.
        Assert.Equal("cart create, lamp create, cart enable, lamp enable, cart start, lamp start", Heard());
    }

    [Fact]
    public void A_child_that_destroys_itself_on_arrival_does_not_cost_the_next_one_its_turn()
    {
        // The room is built outside the scene, so its components hear nothing until it is added
        // below. The twin then leaves the list of children while that list is being walked, which
        // would make a plain walk by index skip the cart.
        var room = new SceneObject();
        room.Child("twin").Add<Scripted>(twin => twin.Created = twin.Object.DestroyNow);
        room.Create(Cart);

        Scene.Children.Add(room);

        Assert.Equal("cart create, lamp create, cart enable, lamp enable", Heard());
    }

    [Fact]
    public void Destroy_waits_for_the_end_of_the_frame_and_then_nothing_is_left()
    {
        Witness cart = Scene.Create(Cart);
        // Taken beforehand, to show that destroying the parent also cancels the token of a child.
        CancellationToken ofLamp = cart.Object.Children[0].Token;

        cart.Object.Destroy();
        // Components define their own == null, which turns true once they are destroyed although
        // the reference remains. OrNull turns such a reference into a real null.
        Assert.False(cart == null);
        _game.RunFrame();

        Assert.True(cart == null);
        Assert.Null(cart.OrNull);
        Assert.True(ofLamp.IsCancellationRequested);
        Assert.Empty(_game.World.FindAll<Witness>(hiddenToo: true));
        Assert.Empty(Scene.Children);
    }

    [Fact]
    public void A_failing_component_is_named_in_the_log_and_stops_nobody_else()
    {
        // Added before the cart, so its failure comes first in the frame. The lamp's late update
        // shows that both the rest of this round and the next one still ran.
        Scene.Child("trap").Add<Scripted>(trap => trap.Updated = () => throw new InvalidOperationException("snap"));
        Scene.Create(Cart);

        LoggedErrorException failure = Assert.Throws<LoggedErrorException>(_game.RunFrame);

        Assert.Contains("Empty/trap (Scripted): snap", failure.Message);
        Assert.Contains("lamp late", _heard);
    }

    [Fact]
    public void Searches_know_interfaces_stay_up_to_date_and_skip_the_hidden()
    {
        Witness first = Scene.Create(Cart);
        Assert.Same(first, _game.World.Find<IWitness>());

        first.Object.IsActive = false;
        Witness second = Scene.Create(Cart);

        Assert.Same(second, _game.World.Find<IWitness>());
        Assert.Same(second, Scene.Find<IWitness>());
        // The visible cart and its lamp make two; with the hidden pair there are four.
        Assert.Equal(2, Scene.FindAll<IWitness>().Count);
        Assert.Equal(4, _game.World.FindAll<IWitness>(hiddenToo: true).Count());
        Assert.Same(second, second.Object.Child("hook").FindAbove<IWitness>());
    }

    [Fact]
    public void An_object_cannot_join_a_part_of_itself()
    {
        SceneObject cart = Scene.Create(Cart).Object;

        // Adding the cart to its own lamp would close a circle of parents, so the call has to
        // throw.
        Assert.Throws<InvalidOperationException>(() => cart.Children[0].Children.Add(cart));
    }

    string Heard()
    {
        string all = string.Join(", ", _heard);
        _heard.Clear();
        return all;
    }

    interface IWitness;

    sealed class Witness : Component, IWitness
    {
        public List<string> Notes { get; set; } = [];

        protected override void OnCreate() => Note("create");
        protected override void OnEnable() => Note("enable");
        protected override void OnStart() => Note("start");
        protected override void OnUpdate() => Note("update");
        protected override void OnLateUpdate() => Note("late");
        protected override void OnDisable() => Note("disable");
        protected override void OnDestroy() => Note("destroy");

        void Note(string callback) => Notes.Add($"{Object.Name} {callback}");
    }

    sealed class Scripted : Component
    {
        public Action? Created { get; set; }
        public Action? Updated { get; set; }

        protected override void OnCreate() => Created?.Invoke();
        protected override void OnUpdate() => Updated?.Invoke();
    }
}
