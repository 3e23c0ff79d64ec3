namespace Game.ECS.Scripts;

/// For things that move away while they are used: the next use begins at the parent again, with sparks and trails too.
public sealed class ResetPositionOnEnable : Component
{
    protected override void OnEnable() => Transform.LocalPosition = Vector3.Zero;
}
