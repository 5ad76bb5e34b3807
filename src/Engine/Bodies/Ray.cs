namespace Engine;

/// <summary>A half line in the world. Distances along it count in lengths of its direction.</summary>
public readonly record struct Ray(Vector3 Start, Vector3 Direction)
{
    public Vector3 At(float distance) => Vector3.MultiplyAddEstimate(Direction, new(distance), Start);
}
