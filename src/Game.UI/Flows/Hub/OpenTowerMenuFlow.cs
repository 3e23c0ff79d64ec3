namespace Game.UI.Flows.Hub;

/// <summary>Leads to the next floor of the tower.</summary>
public readonly record struct OpenTowerMenuFlow : IFlow;

sealed class OpenTowerMenuFlowRunner()
    : OpenModeMenuFlowRunner<OpenTowerMenuFlow>(CoreConstants.Teams.ENDLESS_TOWER_TEAM, CoreConstants.SecondaryTabs.ENDLESS_TOWER);
