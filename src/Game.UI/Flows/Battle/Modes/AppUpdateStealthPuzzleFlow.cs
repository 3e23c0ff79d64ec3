namespace Game.UI.Flows.Battle;

/// What a sniper puzzle needs in every update.
public readonly record struct AppUpdateStealthPuzzleFlow : IFlow;

sealed class AppUpdateStealthPuzzleFlowRunner : BattleUpdateFlowRunner<AppUpdateStealthPuzzleFlow>
{
    protected override Task UpdateMode(FlowContext context) => context.InitiateFlow(new CheckGameOverStealthPuzzleFlow());
}
