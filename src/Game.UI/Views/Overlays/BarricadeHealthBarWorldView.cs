/*
 * Adds the hero's aim transition to the current and maximum health that the base health bar
 * already hands its element.
 */
namespace Game.UI.Views.Overlays;

public interface IBarricadeHealthBarWorldState : IHealthBarWorldState
{
    float HeroAimTransition { get; }
}

public sealed class BarricadeHealthBarWorldView : HealthBarWorldView<IBarricadeHealthBarWorldState>
{
    protected override AutoViewVariableBinding[] Variables => [.. base.Variables, this.Variable("aim_transition", () => State.HeroAimTransition)];
}
