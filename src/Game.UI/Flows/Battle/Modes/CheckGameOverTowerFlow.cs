using Game.Domain.EndlessTowers;
using Game.Domain.Locations;

namespace Game.UI.Flows.Battle;

/// <summary>Ends a floor of a tower when the squad has held it until the time is up, or has fallen.</summary>
public readonly record struct CheckGameOverTowerFlow : IFlow;

sealed class CheckGameOverTowerFlowRunner : GameOverCheckFlowRunner<CheckGameOverTowerFlow>
{
    protected override float SecondsBeforeResult => 0;

    protected override bool HasWinOffer => true;

    protected override bool IsWon(LocationModel location) => location.IsTimerEnded;

    protected override void OnRecorded(FlowContext context) => context.Execute(new UnSelectEndlessTowersCommand());

    protected override Task AfterResult(FlowContext context)
    {
        context.Execute(new SelectEndlessTowerCommand());
        return Task.CompletedTask;
    }
}
