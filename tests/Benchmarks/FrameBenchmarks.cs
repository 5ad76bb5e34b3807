/*
 * Measures a running frame with and without a change of layout. Build fills one headless game with
 * objects and a canvas, and both benchmarks then run single frames of that same game, so what one
 * leaves behind is there for the other.
 */
namespace Benchmarks;

/// <summary>The engine's share of a frame: 2,000 objects that all do something, behind a screen of 500 elements.</summary>
public class FrameBenchmarks
{
    const int Objects = 2000, Elements = 500;

    HeadlessGame _game = null!;
    Label _counter = null!;

    [GlobalSetup]
    public void Build()
    {
        _game = Game.Headless();
        // Each pass makes two objects, a moth and its glow, so 1,000 passes give 2,000.
        for (int i = 0; i < Objects / 2; i++)
        {
            // Places the moths in 40 columns and 25 rows: number 85 stands at x 5, z 2.
            SceneObject moth = _game.Scenes.Current.Child("Moth", at: new(i % 40, 1, i / 40));
            moth.Add<Flutter>();
            moth.Child("Glow", at: Vector3.UnitZ).Add<Flicker>();
        }

        var shelf = new Grid { Children = { (_counter = new Label { Text = "0" }) } };
        // Again two per pass: 250 buttons, each with a label.
        for (int i = 0; i < Elements / 2; i++)
            shelf.Children.Add(new Button { Children = { new Label { Text = $"Jar {i}" } } });
        shelf.Add<Canvas>();
        _game.Scenes.Current.Children.Add(shelf);
        _game.Run(seconds: 1);
    }

    [GlobalCleanup]
    public void End() => _game.Dispose();

    [Benchmark]
    public void SteadyFrame() => _game.RunFrame();

    [Benchmark]
    public void FrameWithNewLayout()
    {
        // The text changes on each call, and between one digit and two, so its width changes as
        // well.
        _counter.Text = _counter.Text == "9" ? "10" : "9";
        _game.RunFrame();
    }

    sealed class Flutter : Component
    {
        protected override void OnUpdate()
        {
            Object.FaceTowards(Vector3.Zero);
            Position += Object.Forward * Time.Delta;
        }
    }

    sealed class Flicker : Component
    {
        public Vector3 Seen { get; private set; }

        protected override void OnStart() => Run(async token =>
        {
            while (true)
                await Frame.Delay(0.4f, token);
        });

        protected override void OnLateUpdate() => Seen = Position;
    }
}
