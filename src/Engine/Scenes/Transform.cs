namespace Engine.Scenes;

/// <summary>Place, turn and size of a scene object: local values stand relative to the parent, world values are computed when they are read.</summary>
/// <remarks>+X is right, +Y up, +Z away. A positive turn about Y goes to the right, about X down.</remarks>
public sealed class Transform
{
    readonly SceneObject owner;
    Vector3 localPosition;
    Quaternion localRotation = Quaternion.Identity;
    Vector3 localScale = Vector3.One;

    bool stale = true;
    Matrix4x4 matrix;
    Quaternion rotation;
    Vector3 scale;

    internal Transform(SceneObject owner) => this.owner = owner;

    /// <summary>The object whose place this is.</summary>
    public SceneObject Object => owner;

    /// <summary>Rises when the world values may have changed since they were last read; whoever follows this transform compares it.</summary>
    public int Version { get; private set; }

    /// <summary>Place relative to the parent.</summary>
    public Vector3 LocalPosition
    {
        get => localPosition;
        set { localPosition = value; MarkMoved(); }
    }

    /// <summary>Turn relative to the parent.</summary>
    public Quaternion LocalRotation
    {
        get => localRotation;
        set { localRotation = value; MarkMoved(); }
    }

    /// <summary>Size relative to the parent.</summary>
    public Vector3 LocalScale
    {
        get => localScale;
        set { localScale = value; MarkMoved(); }
    }

    /// <summary>Place in the world.</summary>
    public Vector3 Position
    {
        get => Matrix.Translation;
        set => LocalPosition = Parent is { } parent ? parent.InversePoint(value) : value;
    }

    /// <summary>Turn in the world.</summary>
    public Quaternion Rotation
    {
        get { Refresh(); return rotation; }
        set => LocalRotation = Parent is { } parent ? Quaternion.Inverse(parent.Rotation) * value : value;
    }

    /// <summary>Size in the world: the product of all sizes up to the root.</summary>
    public Vector3 Scale { get { Refresh(); return scale; } }

    /// <summary>Takes points of this object's space into the world.</summary>
    public Matrix4x4 Matrix { get { Refresh(); return matrix; } }

    /// <summary>The world direction of the object's own +Z.</summary>
    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    /// <summary>The world direction of the object's own +X.</summary>
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    /// <summary>The world direction of the object's own +Y.</summary>
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    Transform? Parent => owner.Parent?.Transform;

    /// <summary>A point of this object's space, in the world.</summary>
    public Vector3 Point(Vector3 local) => Vector3.Transform(local, Matrix);

    /// <summary>A point of the world, in this object's space.</summary>
    public Vector3 InversePoint(Vector3 world) =>
        Matrix4x4.Invert(Matrix, out var inverse) ? Vector3.Transform(world, inverse) : Vector3.Zero;

    /// <summary>Puts the object at a place and turn of the world.</summary>
    public void Place(Vector3 position, Quaternion rotation)
    {
        Position = position;
        Rotation = rotation;
    }

    internal void MarkMoved()
    {
        if (stale)
            return; // marked already, and so are the children
        stale = true;
        Version++;
        owner.MarkChildrenMoved();
    }

    void Refresh()
    {
        if (!stale)
            return;
        matrix = Matrix4x4.CreateScale(localScale) * Matrix4x4.CreateFromQuaternion(localRotation);
        matrix.Translation = localPosition;
        rotation = localRotation;
        scale = localScale;
        if (Parent is { } parent)
        {
            matrix *= parent.Matrix;
            rotation = parent.rotation * localRotation;
            scale = parent.scale * localScale;
        }
        stale = false;
    }
}
