namespace Game.UI.Flows.Hub;

/// <summary>Leads to the bosses of the day.</summary>
public readonly record struct OpenSpecialOrdersMenuFlow : IFlow;

sealed class OpenSpecialOrdersMenuFlowRunner()
    : OpenModeMenuFlowRunner<OpenSpecialOrdersMenuFlow>(CoreConstants.Teams.SPECIAL_ORDER_TEAM, CoreConstants.SecondaryTabs.SPECIAL_ORDERS);
