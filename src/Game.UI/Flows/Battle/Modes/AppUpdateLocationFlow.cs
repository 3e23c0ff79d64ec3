namespace Game.UI.Flows.Battle;

/// <summary>What a street fight of the campaign needs in every update.</summary>
public readonly record struct AppUpdateLocationFlow : IFlow;

sealed class AppUpdateLocationFlowRunner : BattleUpdateFlowRunner<AppUpdateLocationFlow>
{
    protected override Task UpdateMode(FlowContext context) => context.InitiateFlow(new CheckGameOverFlow());
}
