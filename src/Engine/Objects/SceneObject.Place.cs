namespace Engine;

/// <summary>Where an object stands, in metres. The world is left-handed: x east, y up, z north.</summary>
partial class SceneObject
{
    Matrix4x4 _worldMatrix;
    bool _isWorldMatrixKnown;

    public Vector3 LocalPosition { get; set => Move(ref field, value); }

    public Quaternion LocalRotation { get; set => Move(ref field, value); } = Quaternion.Identity;

    /// <summary>Relative to the parent.</summary>
    public Vector3 Scale { get; set => Move(ref field, value); } = Vector3.One;

    /// <summary>In the world.</summary>
    public Vector3 Position
    {
        get => WorldMatrix.Translation;
        set => LocalPosition = Space is { } space ? Vector3.Transform(value, space.InverseWorld) : value;
    }

    /// <summary>In the world.</summary>
    public Quaternion Rotation
    {
        get => Space is { } space ? space.Rotation * LocalRotation : LocalRotation;
        set => LocalRotation = Space is { } space ? Quaternion.Inverse(space.Rotation) * value : value;
    }

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    /// <summary>Takes its own points into the world. It is worked out when asked for, and kept until something moves.</summary>
    public Matrix4x4 WorldMatrix
    {
        get
        {
            if (!_isWorldMatrixKnown)
                _worldMatrix = Space is { } space ? LocalMatrix * space.WorldMatrix : LocalMatrix;
            _isWorldMatrixKnown = true;
            return _worldMatrix;
        }
    }

    /// <summary>Takes points of the world into its own space.</summary>
    public Matrix4x4 InverseWorld => Matrix4x4.Invert(WorldMatrix, out Matrix4x4 inverse)
        ? inverse
        : throw new InvalidOperationException($"'{Path}' is scaled to nothing, so no point lies in its space.");

    /// <summary>The object that it moves with.</summary>
    private protected virtual SceneObject? Space => Parent;

    private protected virtual Matrix4x4 LocalMatrix
    {
        get
        {
            // The same as scale × rotation × translation, without multiplying matrices.
            var local = Matrix4x4.CreateFromQuaternion(LocalRotation);
            local.X *= Scale.X;
            local.Y *= Scale.Y;
            local.Z *= Scale.Z;
            local.Translation = LocalPosition;
            return local;
        }
    }

    /// <summary>Turns on the spot, staying upright, to look at a point of the world.</summary>
    public void FaceTowards(Vector3 point)
    {
        Vector3 level = (point - Position) with { Y = 0 };
        if (level != Vector3.Zero)
            Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(level.X, level.Z));
    }

    private protected void MarkMoved()
    {
        if (!_isWorldMatrixKnown)
            return;   // then none below is known either
        _isWorldMatrixKnown = false;
        foreach (SceneObject child in Children)
            child.MarkMoved();
    }

    void Move<T>(ref T held, T value)
    {
        held = value;
        MarkMoved();
    }
}
