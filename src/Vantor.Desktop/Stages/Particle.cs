namespace Vantor.Desktop.Stages;

/// <summary>One particle. Where it is and how it looks follows from its birth and its age alone.</summary>
/// <param name="Colour">In place of the manner's red, green and blue.</param>
record struct Particle(ParticleManner Manner, Vector3 Source, Vector3 Offset, Vector3 Speed, float Scale, Vector3? Colour, float Age)
{
    public readonly Vector3 Place
    {
        get
        {
            Vector3 way = Offset + (Speed * Age) - new Vector3(0, Manner.Fall * Age * Age / 2, 0);
            return Source + (Manner.Swirl == 0 ? way : Vector3.Transform(way, Quaternion.CreateFromAxisAngle(Vector3.UnitY, Manner.Swirl * Age)));
        }
    }

    public readonly float Radius => Manner.Size * Scale * float.Lerp(1, Manner.Growth, Age / Manner.Life);

    /// <summary>It fades in during the first eighth of its life.</summary>
    public readonly Vector4 Look
    {
        get
        {
            Vector4 look = Vector4.Lerp(Manner.YoungColour, Manner.OldColour, Age / Manner.Life);
            return new(Colour ?? look.AsVector3(), look.W * MathF.Min(1, 8 * Age / Manner.Life));
        }
    }
}
