/*
 * Extends the battle start view with the tower's floor and whether there is a tower at all.
 * Everything else, including the shared variables spread in first, comes from the base.
 */
using Game.UI.Views.Locations;

namespace Game.UI.Views.HubMenu;

public interface IHubMenuEndlessTowerContainerState : IBattleStartState
{
    /// <summary>Whether there is any tower to climb.</summary>
    bool HasTower { get; }

    int Floor { get; }
}

public sealed class HubMenuEndlessTowerContainerView : BattleStartView<IHubMenuEndlessTowerContainerState>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        .. base.Variables,
        this.Variable("has_tower", () => State.HasTower, true),
        this.Variable("floor", () => State.Floor, 7),
    ];
}
