using Engine.Effects;
using Engine.Figures;

namespace Game.ECS.Scripts;

/// The whole look of something explosive, and the pieces into which it breaks.
public sealed class ExplosiveDestructibleStateVisual : Component
{
    public Figure mesh;
    public Fracture[] fractures;
}

/// One piece, and the place where it belongs.
public sealed class Fracture
{
    public Vector3 originalPosition;
    public Quaternion originalRotation = Quaternion.Identity;
    public Debris rigidbody;
}
