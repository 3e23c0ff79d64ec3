using Game.Domain.Teams;

namespace Game.UI.Flows.Hub;

/// <summary>Leads to the next mission of the campaign.</summary>
public readonly record struct OpenMissionMenuFlow : IFlow;

sealed class OpenMissionMenuFlowRunner()
    : OpenModeMenuFlowRunner<OpenMissionMenuFlow>(CoreConstants.Teams.CAMPAIGN_TEAM, CoreConstants.SecondaryTabs.MISSION)
{
    const int HeroesWithoutAChoice = 5;

    // Whoever has no more heroes than places wants them all in.
    protected override bool IsToBeFilled(TeamModel team) => heroes.UnlockedValues.Length <= HeroesWithoutAChoice;
}
