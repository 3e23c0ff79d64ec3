using Engine.Animation;
using Engine.Effects;

namespace Game.ECS.Components.Heroes;

/// What turns a body to its target.
public struct AimRigComponent
{
    public Animator aimSolver;

    /// From how far the hero aims to how far the body follows.
    public Curve aimingRigCurve;
}

public sealed class AimRigProvider : Provider<AimRigComponent>
{
    protected override void OnInitialised() => Value.aimSolver ??= Object.GetInChildren<Animator>()!;
}
