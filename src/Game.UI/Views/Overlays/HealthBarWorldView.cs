/*
 * Shares the health variables among the health bars that stand over a world point; a subclass that
 * overrides Variables has to spread base.Variables or it loses both.
 */
using Velmora.Numerics;

namespace Game.UI.Views.Overlays;

public interface IHealthBarWorldState : IWorldOverlayState
{
    BigDouble CurrentHealth { get; }

    BigDouble MaxHealth { get; }
}

public abstract class HealthBarWorldView<TState> : WorldOverlayView<TState> where TState : class, IHealthBarWorldState
{
    /// <summary>
    /// With 0.2 of 99.5 the bar reads 1 of 100, while exactly 0 stays 0.
    /// </summary>
    protected override AutoViewVariableBinding[] Variables =>
    [
        // Whoever is alive has at least 1.
        this.Variable("current_health", () => BigDouble.Ceiling(State.CurrentHealth), 640),
        this.Variable("max_health", () => BigDouble.Ceiling(State.MaxHealth), 1000),
    ];
}
