/*
 * Feeds the aim marker over the world from its state: ammo, charge, recoil and aiming flags go out
 * as variables. Shots go the other way, as the state raises them through delegates it receives
 * from the view. WorldOverlayView supplies the rest of the overlay's behaviour.
 */
namespace Game.UI.Views.Overlays;

public interface IAimTargetWorldState : IWorldOverlayState
{
    int MaxAmmo { get; }

    int CurrentAmmo { get; }

    float Charge { get; }

    bool IsHolding { get; }

    float AimTransition { get; }

    float Recoil { get; }

    bool HasTarget { get; }

    bool IsHiding { get; }

    /// <summary>
    /// Set by the view and called by the state. It is separate from OnShot, so the state chooses
    /// which of them a shot raises.
    /// </summary>
    Action? OnCriticalShot { set; }

    Action? OnShot { set; }
}

public sealed class AimTargetWorldView : WorldOverlayView<IAimTargetWorldState>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("max_ammo", () => State.MaxAmmo, 30),
        this.Variable("current_ammo", () => State.CurrentAmmo, 24),
        this.Variable("charge", () => State.Charge),
        this.Variable("is_holding", () => State.IsHolding, true),
        this.Variable("aim_transition", () => State.AimTransition, 1f),
        this.Variable("recoil", () => State.Recoil),
        this.Variable("has_target", () => State.HasTarget),
        this.Variable("is_hiding", () => State.IsHiding),
    ];

    /// <summary>
    /// Shots are momentary, so they are raised as events; a variable would have to change its value
    /// to be noticed.
    /// </summary>
    protected override AutoViewEventBinding[] Events =>
    [
        this.EventInvoker("on_critical_shot", raise => State.OnCriticalShot = raise),
        this.EventInvoker("on_shot", raise => State.OnShot = raise),
    ];
}
