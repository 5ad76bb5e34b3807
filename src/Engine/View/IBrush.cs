namespace Engine;

/// <summary>Hears what a camera sees, one thing after another, and draws it.</summary>
public interface IBrush
{
    /// <summary>All calls up to <see cref="EndLook"/> belong to this camera.</summary>
    void Look(Camera camera);

    void Light(PointLight light);

    /// <summary>The list of poses is reused for the next model.</summary>
    void Model(ModelView model, IReadOnlyList<Pose> poses);

    void Box(BoxView box);

    void Decal(DecalView decal);

    void Line(LineView line);

    void Particles(ParticleView particles);

    void EndLook();
}
