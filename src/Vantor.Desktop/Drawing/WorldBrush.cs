using Raylib_cs;
using Vantor.Desktop.Graphics;
using Vantor.Desktop.Models;
using Vantor.Desktop.Stages;

namespace Vantor.Desktop.Drawing;

/// <summary>Keeps a stage for each camera, fills it with what the game tells, and has it painted into the window or a texture.</summary>
sealed class WorldBrush(Assets assets, Tier tier) : IBrush, IDisposable
{
    /// <summary>Pictures are small, so they can afford to be drawn larger than they are shown, which smooths their edges.</summary>
    const float PictureOversampling = 2, LargestPicture = 1400;

    readonly Dictionary<Camera, Stage> _stages = [];
    readonly Dictionary<Tier, StagePainter> _painters = [];
    readonly ShapeShelf _shapes = new(assets);
    Tier _tier = tier;
    Stage _stage = null!;   // set by Look

    /// <summary>When off, the stages only follow the game: particles move, but nothing is drawn.</summary>
    public bool Paints { get; set; } = true;

    /// <summary>What the camera of a picture saw last, upside down.</summary>
    public Texture2D? ViewOf(Camera camera) =>
        _stages.TryGetValue(camera, out Stage? stage) && stage.Target.Colour.Id != 0 ? stage.Target.Colour : null;

    public void Look(Camera camera)
    {
        if (!_stages.TryGetValue(camera, out Stage? stage))
            _stages[camera] = stage = new(camera, _shapes);
        _stage = stage;
        stage.Begin();
    }

    public void Light(PointLight light) => _stage.Lamps.Add(light, _stage);

    public void Model(ModelView model, IReadOnlyList<Pose> poses) => _stage.Add(model, poses);

    public void Box(BoxView box) => _stage.Boxes.Add(box);

    public void Decal(DecalView decal) => _stage.Decals.Add(decal);

    public void Line(LineView line) => _stage.Lines.Add(line);

    public void Particles(ParticleView particles) => _stage.Particles.Emit(particles, _stage.View.Frustum, _tier.ParticleShare);

    public void EndLook()
    {
        if (!Paints)
            return;
        _stage.Prepare();
        if (_stage.Camera.Picture is not { } picture)
        {
            PainterOf(_tier).Paint(_stage, PixelSize.Of(_stage.Camera.Game.WindowSize));
            return;
        }
        Vector2 size = picture.PixelSize;
        if (size is { X: >= 1, Y: >= 1 })
            PainterOf(Tier.Low).Paint(_stage, PixelSize.Of(size).Times(MathF.Min(PictureOversampling, LargestPicture / MathF.Max(size.X, size.Y))));
    }

    public void ChangeTo(Tier other)
    {
        if (_painters.Remove(_tier, out StagePainter? former))
            former.Dispose();
        _tier = other;
    }

    /// <summary>Frees what the cameras that are gone had on the graphics card.</summary>
    public void DropDestroyed()
    {
        foreach (var (camera, stage) in _stages)
        {
            if (camera.IsDestroyed && _stages.Remove(camera))
                stage.Dispose();
        }
    }

    public void Dispose()
    {
        foreach (IDisposable held in _stages.Values.Concat<IDisposable>(_painters.Values))
            held.Dispose();
        _shapes.Dispose();
    }

    StagePainter PainterOf(Tier wanted)
    {
        if (!_painters.TryGetValue(wanted, out StagePainter? painter))
            _painters[wanted] = painter = new(wanted, assets);
        return painter;
    }
}
