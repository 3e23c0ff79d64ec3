namespace Game.UI.Flows.Battle;

/// <summary>What the fight against a raid boss needs in every update.</summary>
public readonly record struct AppUpdateSpecialOrdersFlow : IFlow;

sealed class AppUpdateSpecialOrdersFlowRunner : BattleUpdateFlowRunner<AppUpdateSpecialOrdersFlow>
{
    protected override Task UpdateMode(FlowContext context) => context.InitiateFlow(new CheckGameOverSpecialOrdersFlow());
}
