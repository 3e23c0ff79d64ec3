namespace Game.UI.Flows.Battle;

/// <summary>What a floor of a tower needs in every update.</summary>
public readonly record struct AppUpdateTowerFlow : IFlow;

sealed class AppUpdateTowerFlowRunner : BattleUpdateFlowRunner<AppUpdateTowerFlow>
{
    // An introduction would stop the clock of the tower.
    protected override bool IntroducesEnemies => false;

    protected override Task UpdateMode(FlowContext context) => context.InitiateFlow(new CheckGameOverTowerFlow());
}
