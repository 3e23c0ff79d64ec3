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
    public Debris rigidbody;

    public void Break(Vector3 force)
    {
        rigidbody.Object.Active = true;
        rigidbody.Push(force);
    }
}
