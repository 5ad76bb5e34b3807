namespace Engine;

/// <summary>Tells a brush what the cameras see after a frame: those of pictures first, the window's last.</summary>
public sealed class FrameReader(IBrush brush)
{
    readonly List<Pose> _poses = [];

    public void Draw(Game game)
    {
        foreach (Camera camera in game.World.FindAll<Camera>())
        {
            if (camera is { IsActive: true, Picture.IsActiveInWorld: true })
                Read(camera);
        }
        if (game.Camera is { } main)
            Read(main);
    }

    void Read(Camera camera)
    {
        brush.Look(camera);
        foreach (PointLight light in camera.FindAll<PointLight>())
            brush.Light(light);
        foreach (ModelView model in camera.FindAll<ModelView>())
            Read(model);
        foreach (DecalView decal in camera.FindAll<DecalView>())
            brush.Decal(decal);
        foreach (LineView line in camera.FindAll<LineView>())
            brush.Line(line);
        foreach (ParticleView source in camera.FindAll<ParticleView>())
            brush.Particles(source);
        brush.EndLook();
    }

    void Read(ModelView model)
    {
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
