using Engine.Effects;

namespace Game.ECS.Scripts;

/// <summary>A part that has just come off: it is hurled away as soon as it is seen.</summary>
public sealed class BrokenPart : Component
{
    Vector3 place;
    Quaternion turn;

    public Debris rigidbody;

    /// <summary>In the part's own directions.</summary>
    public Vector3 impulse;

    protected override void OnAwake() => (place, turn) = (Transform.LocalPosition, Transform.LocalRotation);

    protected override void OnEnable()
    {
        (Transform.LocalPosition, Transform.LocalRotation) = (place, turn);
        rigidbody.Hold();
        rigidbody.Push(impulse);
    }
}
