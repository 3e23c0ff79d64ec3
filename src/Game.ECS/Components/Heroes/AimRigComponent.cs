using Engine.Animation;
using Engine.Effects;

namespace Game.ECS.Components.Heroes;

/// <summary>What turns a body to its target.</summary>
public struct AimRigComponent
{
    public Animator aimSolver;

    /// <summary>How far the body turns to the target, by how far the hero has risen to aim.</summary>
    public Curve aimingRigCurve;
}

public sealed class AimRigProvider : Provider<AimRigComponent>
{
    protected override void OnInitialised() => Value.aimSolver ??= Object.GetInChildren<Animator>()!;
}
