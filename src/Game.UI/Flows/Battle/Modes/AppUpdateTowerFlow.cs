namespace Game.UI.Flows.Battle;

/// What a floor of a tower needs in every update.
public readonly record struct AppUpdateTowerFlow : IFlow;

sealed class AppUpdateTowerFlowRunner : BattleUpdateFlowRunner<AppUpdateTowerFlow>
{
    protected override Task UpdateMode(FlowContext context) => context.InitiateFlow(new CheckGameOverTowerFlow());
}
