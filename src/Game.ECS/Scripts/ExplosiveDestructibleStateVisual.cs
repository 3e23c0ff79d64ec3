using Engine.Effects;
using Engine.Figures;

namespace Game.ECS.Scripts;

/// The whole look of something explosive, and the pieces into which it breaks.
public sealed class ExplosiveDestructibleStateVisual : Component
{
    /// Its object goes with the explosion, so the hit box belongs below it.
    public Figure mesh;

    public Fracture[] fractures;
}

/// One piece. It is hidden until the whole breaks.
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

    /// Puts the piece back to where it broke off.
    public void ResetFracture()
    {
        rigidbody.Hold();
        if (original is var (position, rotation))
            rigidbody.Transform.Place(position, rotation);
    }
}
