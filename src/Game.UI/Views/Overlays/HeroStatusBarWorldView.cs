/*
 * Shows a hero's health, force field, energy, aiming and hiding over a point of the world, with
 * the buffs in a nested view that Render fills from BuffsState.
 */
using Velmora.Numerics;

namespace Game.UI.Views.Overlays;

public interface IHeroStatusBarWorldState : IHealthBarWorldState
{
    IState BuffsState { get; }

    BigDouble Energy { get; }

    BigDouble CurrentForceField { get; }

    float AimTransition { get; }

    bool IsHiding { get; }
}

public sealed class HeroStatusBarWorldView : HealthBarWorldView<IHeroStatusBarWorldState>
{
    [ViewPart] readonly ViewPanel buffsPanel;

    /// <summary>
    /// The force field goes out unrounded, unlike the health from the base, so 0.2 stays 0.2 here.
    /// </summary>
    protected override AutoViewVariableBinding[] Variables =>
    [
        .. base.Variables,
        this.Variable("current_force_field", () => State.CurrentForceField),
        this.Variable("energy", () => State.Energy, 0.4),
        this.Variable("aim_transition", () => State.AimTransition),
        this.Variable("is_hiding", () => State.IsHiding),
    ];

    protected override void Render()
    {
        base.Render();
        buffsPanel.Render(State.BuffsState);
    }
}
