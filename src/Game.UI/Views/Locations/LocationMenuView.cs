/*
 * Adds mission, stage, drop count and team flags to the pre-battle screen; its panels and events
 * come from BattleStartView unchanged.
 */
namespace Game.UI.Views.Locations;

public interface ILocationMenuState : IBattleStartState
{
    int MissionNumber { get; }

    int StageNumber { get; }

    int DropCount { get; }

    bool CanChangeTeam { get; }

    /// <summary>Whether somebody could still join the team.</summary>
    bool HasFreePlace { get; }
}

public sealed class LocationMenuView : BattleStartView<ILocationMenuState>
{
    /// <summary>
    /// The spread puts the three inherited bindings first. Without it the override would replace
    /// them and location_key, survive_time and description would be missing.
    /// </summary>
    protected override AutoViewVariableBinding[] Variables =>
    [
        .. base.Variables,
        this.Variable("mission_number", () => State.MissionNumber, 1),
        this.Variable("stage_number", () => State.StageNumber, 1),
        this.Variable("drop_count", () => State.DropCount, 3),
        this.Variable("can_change_team", () => State.CanChangeTeam, true),
        this.Variable("has_free_place", () => State.HasFreePlace),
    ];
}
