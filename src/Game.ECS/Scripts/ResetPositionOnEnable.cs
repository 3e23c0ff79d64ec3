namespace Game.ECS.Scripts;

/// <summary>For things that move away while they are used: the next use begins at the parent again, with sparks and trails too.</summary>
public sealed class ResetPositionOnEnable : Component
{
    protected override void OnEnable() => Transform.LocalPosition = Vector3.Zero;
}
