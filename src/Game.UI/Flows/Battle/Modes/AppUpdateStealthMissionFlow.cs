namespace Game.UI.Flows.Battle;

/// What a stealth mission needs in every update.
public readonly record struct AppUpdateStealthMissionFlow : IFlow;

sealed class AppUpdateStealthMissionFlowRunner : BattleUpdateFlowRunner<AppUpdateStealthMissionFlow>
{
    protected override Task UpdateMode(FlowContext context) => context.InitiateFlow(new CheckGameOverStealthMissionFlow());
}
