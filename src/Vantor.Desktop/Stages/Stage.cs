/*
 * Collects what one camera shows in a frame and carries clocks and fades over to the next. Begin
 * comes first: it moves the clock on, reads the camera anew and clears the lists. Add then sorts
 * models into Scenery or Cast. Prepare follows once they are in, and its steps build on each
 * other: sight comes from the fog, and the lamps and the tracing of the cast then rely on that
 * sight.
 */
using Vantor.Desktop.Graphics;
using Vantor.Desktop.Models;

namespace Vantor.Desktop.Stages;

/// <summary>All that one camera sees in this frame, and what must be remembered of it for the next.</summary>
sealed class Stage(Camera camera, ShapeShelf shapes) : IDisposable
{
    static readonly Atmosphere PlainAir = new();

    readonly Sightlines _sightlines = new();
    Atmosphere? _atmosphere;
    double _preparedAt;

    public Camera Camera => camera;
    public Viewpoint View { get; private set; }
    public Scenery Scenery { get; } = new(shapes);
    public Cast Cast { get; } = new(shapes);
    public Lamps Lamps { get; } = new();
    public SightMap Sight { get; } = new();
    public ParticleField Particles { get; } = new();
    public List<BoxView> Boxes { get; } = [];
    public List<DecalView> Decals { get; } = [];
    public List<LineView> Lines { get; } = [];

    /// <summary>Where the view of a picture's camera is drawn.</summary>
    public RenderTarget Target { get; } = new();

    /// <summary>Seconds that have passed on this stage. Those of pictures go on while the world stands still.</summary>
    public double Clock { get; private set; }

    public Mood Mood => _atmosphere?.Mood ?? (IsPicture ? Mood.Studio : Mood.Crypt);

    /// <summary>
    /// The studio's sun turns with the camera, so the light falls from the same side of the view
    /// wherever the camera looks. Other suns stay fixed in the world.
    /// </summary>
    public Vector3 TowardsSun =>
        Vector3.Normalize(ReferenceEquals(Mood, Mood.Studio) ? Vector3.Transform(Mood.TowardsSun, View.Turn) : Mood.TowardsSun);

    public Colour Remembered => _atmosphere?.Remembered ?? PlainAir.Remembered;

    public Vector3 GreyWeights => _atmosphere?.GreyWeights ?? PlainAir.GreyWeights;

    public bool IsPicture => camera.Picture is not null;

    public void Begin()
    {
        float seconds = IsPicture ? Time.UnscaledDelta : Time.Delta;
        Clock += seconds;
        View = new(camera);
        _atmosphere = First<Atmosphere>();
        Scenery.Begin(First<LevelPlan>(), Clock);
        Cast.Begin();
        Lamps.Clear();
        Boxes.Clear();
        Decals.Clear();
        Lines.Clear();
        Particles.Advance(seconds);
    }

    public void Add(ModelView model, IReadOnlyList<Pose> poses)
    {
        // A marked model goes to Cast even if it is still. Flash and outline mark it above alpha
        // 0, a tint already at 254.
        bool isMarked = model.Flash.Alpha > 0 || model.Outline.Alpha > 0 || model.Tint.Alpha < 255 || model.Object.Layer == LayerNames.Outlines;
        if (model.IsStill && !isMarked)
            Scenery.Add(model);
        else
            Cast.Add(model, poses, this);
    }

    /// <summary>Does the work that only a frame which is really drawn needs.</summary>
    public void Prepare()
    {
        Scenery.DropMissing();
        // A missing atmosphere permits fog, because null != false holds; only one whose HasFog is
        // false forbids it.
        Fog? fog = !IsPicture && _atmosphere?.HasFog != false && First<Ground>() is { Eye: not null } ground ? ground.Fog : null;
        Sight.Update(fog, Scenery.Painting, View.Focus);
        Lamps.DimUnseen(Sight);
        if (IsPicture)
            return;
        Cast.Trace(_sightlines, View, Sight);
        // Counted from the last Prepare, not the last Begin: after two undrawn frames of 0.02
        // seconds, the third passes on 0.06, so fades keep pace with the clock.
        Cast.GiveWay(_sightlines, (float)(Clock - _preparedAt));
        Scenery.GiveWay(_sightlines, (float)(Clock - _preparedAt));
        _preparedAt = Clock;
    }

    public void Dispose()
    {
        Scenery.Dispose();
        Sight.Dispose();
        Target.Dispose();
    }

    T? First<T>() where T : Component
    {
        foreach (T found in camera.FindAll<T>())
            return found;
        return null;
    }
}
