using CorvaneCore.Logging;
using CorvaneCore.Random;
using Vantor.Prototypes.Experiments.Physics;

namespace Vantor.Prototypes.Experiments.Rooms;

/// <summary>
/// A way to lay out a dungeon, one click for each step: scatter rooms, let physics push them apart, take the large ones,
/// triangulate their middles, and keep the shortest lines that join them all.
/// </summary>
public sealed partial class RoomSeparationTest : Component
{
    const int MostIterations = 10000;
    const float MeanSide = 5, SideDeviation = 3;

    static readonly Colour MainRoom = new(255, 0, 0);

    readonly ILogger _logger = LogManager.GetLogger(nameof(RoomSeparationTest));
    readonly List<PlaneBody> _bodies = [];
    Vector2 _meanSize;

    protected override void OnStart() => Run(async token =>
    {
        using var skip = CancellationTokenSource.CreateLinkedTokenSource(token);
        SkipOnClick(skip).Drop(this);
        _camera.FlatHeight /= MathF.Min(1, Game.WindowSize.X / Game.WindowSize.Y);

        await Before("Generate");
        Generate();
        await Before("Separate");
        Separate();
        await Before("Separate");
        Snap();
        await Before("Main rooms");
        List<PlaneBody> mainRooms = MarkMainRooms();
        await Before("Triangulate");
        Triangulation triangulation = Triangulate(mainRooms);
        await Before("MST");
        Span(triangulation);
        _label.Text = "Done";
        _stepButton.IsActive = _skipButton.IsActive = false;

        async Task Before(string step)
        {
            _label.Text = step;
            if (!skip.IsCancellationRequested)
            {
                Task click = _stepButton.NextClick(skip.Token);
                await click.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing | ConfigureAwaitOptions.ContinueOnCapturedContext);
            }
            token.ThrowIfCancellationRequested();   // closing the scene ends the wait too, but is no skip
        }
    });

    static Area AreaOf(PlaneBody room) => new(room.Position.AsVector2() - (room.Size / 2), room.Position.AsVector2() + (room.Size / 2));

    async Task SkipOnClick(CancellationTokenSource skip)
    {
        await _skipButton.NextClick(skip.Token);
        _stepButton.IsInteractable = _skipButton.IsInteractable = false;
        skip.Cancel();
    }

    void Generate()
    {
        Random random = StaticRandom.Shared;
        for (int i = 0; i < _rooms; i++)
        {
            float distance = _radius * MathF.Sqrt(random.NextSingle());
            (float sine, float cosine) = MathF.SinCos(MathF.Tau * random.NextSingle());
            PlaneBody room = Object.Create(RoomTemplate, at: new Vector3(cosine, sine, 0) * distance);
            Vector2 size = RandomExtensions.Gaussian2(MeanSide, SideDeviation).Round();
            (room.Object.Name, room.Object.Scale) = ($"Room #{i}", new(size, 0));
            _meanSize += size;
            _bodies.Add(room);
        }
        _meanSize /= _rooms;
        FitCamera();
    }

    /// <summary>All rooms but the first count with their whole size on each side, which leaves a margin.</summary>
    void FitCamera()
    {
        Area view = AreaOf(_bodies[0]);
        foreach (SceneObject room in _bodies.Skip(1).Select(body => body.Object))
            view = view.With((room.Position - room.Scale).AsVector2()).With((room.Position + room.Scale).AsVector2());
        _camera.FitTo(view);
    }

    void Separate()
    {
        _logger.LogTrace(PlaneWorld.LinearSleepTolerance);
        for (int iteration = 0; _bodies.Exists(static body => body.IsAwake); iteration++)
        {
            if (iteration == MostIterations)
                throw new InvalidOperationException($"Separation failed after {MostIterations} iterations");
            _physics.Step();
        }
        _bodies.ForEach(body => body.Release());
        foreach (PlaneBody room in _bodies)
        {
            if (_bodies.Exists(other => other != room && AreaOf(other).Overlaps(AreaOf(room))))
                _logger.LogWarning("Overlap");
        }
    }

    void Snap()
    {
        _bodies.ForEach(room => room.Position = Vector3.Round(room.Position, MidpointRounding.ToNegativeInfinity));
        FitCamera();
    }

    List<PlaneBody> MarkMainRooms()
    {
        List<PlaneBody> mainRooms = _bodies.FindAll(room => Vector2.GreaterThanAll(room.Object.Scale.AsVector2(), _meanSize));
        foreach (PlaneBody room in _bodies)
            room.Object.Find<BoxView>()!.Colour = mainRooms.Contains(room) ? MainRoom : Colour.Black;
        _lines = Object.Add<LineMesh>(lines => lines.Colours = LineColours);
        return mainRooms;
    }
}
