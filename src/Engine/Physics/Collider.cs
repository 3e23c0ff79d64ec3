using Engine.Scenes;

namespace Engine.Physics;

/// <summary>The forms that a collider can have.</summary>
public enum ColliderShape
{
    /// <summary>Uses the collider's size.</summary>
    Box,

    /// <summary>Uses the collider's radius.</summary>
    Sphere,

    /// <summary>Stands along the object's own up, and uses the radius and the height.</summary>
    Capsule,
}

/// <summary>Gives a scene object a body that rays hit and that walkers go round. It follows the object and belongs to its layer.</summary>
public sealed class Collider : Component
{
    /// <summary>The form of the body.</summary>
    public ColliderShape Shape { get; set { field = value; Changed(); } }

    /// <summary>Middle of the body in the object's space.</summary>
    public Vector3 Centre { get; set { field = value; Changed(); } }

    /// <summary>Edge lengths of a box.</summary>
    public Vector3 Size { get; set { field = value; Changed(); } } = Vector3.One;

    /// <summary>Radius of a sphere or capsule.</summary>
    public float Radius { get; set { field = value; Changed(); } } = 0.5f;

    /// <summary>Length of a capsule with both its round ends.</summary>
    public float Height { get; set { field = value; Changed(); } } = 2;

    /// <summary>Where the middle of the body is now.</summary>
    public Vector3 Middle => Transform.Point(Centre);

    internal RoundedBox Body
    {
        get
        {
            var scale = Vector3.Abs(Transform.Scale);
            if (Shape == ColliderShape.Box)
                return new RoundedBox(Middle, Transform.Rotation, Size / 2 * scale, 0);

            var across = Math.Max(scale.X, scale.Z);
            if (Shape == ColliderShape.Sphere)
                return new RoundedBox(Middle, Transform.Rotation, Vector3.Zero, Radius * Math.Max(across, scale.Y));

            var straight = Math.Max(Height / 2 * scale.Y - Radius * across, 0);
            return new RoundedBox(Middle, Transform.Rotation, new Vector3(0, straight, 0), Radius * across);
        }
    }

    // A new shape counts as a move, so that whatever follows the transform looks again.
    void Changed()
    {
        if (IsLive)
            Transform.MarkMoved();
    }
}
