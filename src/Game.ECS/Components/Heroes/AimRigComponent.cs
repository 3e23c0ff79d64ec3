using Engine.Animation;
using Engine.Effects;

namespace Game.ECS.Components.Heroes;

/// <summary>What turns a body to its target.</summary>
public struct AimRigComponent
{
    public Animator aimSolver;

    /// <summary>From how far the hero aims to how far the body follows.</summary>
    public Curve aimingRigCurve;
}

public sealed class AimRigProvider : Provider<AimRigComponent>
{
    protected override void OnInitialised() => Value.aimSolver ??= Object.GetInChildren<Animator>()!;
}
