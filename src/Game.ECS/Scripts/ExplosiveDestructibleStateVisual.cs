using Engine.Effects;
using Engine.Figures;

namespace Game.ECS.Scripts;

/// <summary>The whole look of something explosive, and the pieces into which it breaks.</summary>
public sealed class ExplosiveDestructibleStateVisual : Component
{
    /// <summary>Its object disappears in the explosion, so the hit box belongs below it.</summary>
    public Figure mesh;

    public Fracture[] fractures;
}

/// <summary>One piece. It is hidden until the whole breaks.</summary>
public sealed class Fracture
{
    (Vector3 Position, Quaternion Rotation)? original;

    public Debris rigidbody;

    public void Break(Vector3 force)
    {
        original ??= (rigidbody.Transform.Position, rigidbody.Transform.Rotation);
        rigidbody.Object.Active = true;
        rigidbody.Push(force);
    }

    /// <summary>Puts the piece back to where it broke off.</summary>
    public void ResetFracture()
    {
        rigidbody.Hold();
        if (original is var (position, rotation))
            rigidbody.Transform.Place(position, rotation);
    }
}
