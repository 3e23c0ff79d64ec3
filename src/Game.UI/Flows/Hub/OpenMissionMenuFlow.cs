using Game.Domain.Teams;

namespace Game.UI.Flows.Hub;

/// <summary>Nothing in this game uses it. Leads to the page of the next mission. Players start that mission from its card on the map.</summary>
public readonly record struct OpenMissionMenuFlow : IFlow;

sealed class OpenMissionMenuFlowRunner()
    : OpenModeMenuFlowRunner<OpenMissionMenuFlow>(CoreConstants.Teams.CAMPAIGN_TEAM, CoreConstants.SecondaryTabs.MISSION)
{
    const int HeroesWithoutAChoice = 5;

    // A player who has no more heroes than places wants them all in the team.
    protected override bool IsToBeFilled(TeamModel team) => heroes.UnlockedValues.Length <= HeroesWithoutAChoice;
}
