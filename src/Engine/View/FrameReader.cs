/*
 * Replays to the brush, between Look and EndLook, the active components on a camera's layers. Draw
 * chooses the cameras, and Read tells lights first, then models, boxes, decals, lines and
 * particles. One pose list serves every model, so a brush must use it before Model returns.
 */
namespace Engine;

/// <summary>Tells a brush what the cameras see after a frame: those of pictures first, the window's last.</summary>
public sealed class FrameReader(IBrush brush)
{
    readonly List<Pose> _poses = [];

    public void Draw(Game game)
    {
        foreach (Camera camera in game.World.FindAll<Camera>())
        {
            // A camera without a picture fails this pattern, since a null Picture matches no
            // nested property.
            if (camera is { IsActive: true, Picture.IsActiveInWorld: true })
                Read(camera);
        }
        if (game.Camera is { } main)
            Read(main);
    }

    void Read(Camera camera)
    {
        brush.Look(camera);
        // The brush comes in as an argument, so the static lambdas capture nothing and allocate
        // nothing per camera.
        Tell<PointLight>(camera, static (to, light) => to.Light(light));
        foreach (ModelView model in camera.FindAll<ModelView>())
            Read(model);
        Tell<BoxView>(camera, static (to, box) => to.Box(box));
        Tell<DecalView>(camera, static (to, decal) => to.Decal(decal));
        Tell<LineView>(camera, static (to, line) => to.Line(line));
        Tell<ParticleView>(camera, static (to, source) => to.Particles(source));
        brush.EndLook();
    }

    void Tell<T>(Camera camera, Action<IBrush, T> tell) where T : Component
    {
        foreach (T seen in camera.FindAll<T>())
            tell(brush, seen);
    }

    void Read(ModelView model)
    {
        // Otherwise the previous model's poses would carry over; without animators the list stays
        // empty.
        _poses.Clear();
        IReadOnlyList<Component> neighbours = model.Object.Components;
        for (int i = 0; i < neighbours.Count; i++)
        {
            if (neighbours[i] is Animator { IsDestroyed: false } animator)
                animator.AddPoses(_poses);
        }
        brush.Model(model, _poses);
    }
}
