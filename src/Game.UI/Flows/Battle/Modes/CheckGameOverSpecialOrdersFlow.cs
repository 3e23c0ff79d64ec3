using Game.Domain.Locations;

namespace Game.UI.Flows.Battle;

/// <summary>Ends a special order when the time is up or the squad has fallen. It is never lost: the question is how far the player came.</summary>
public readonly record struct CheckGameOverSpecialOrdersFlow : IFlow;

sealed class CheckGameOverSpecialOrdersFlowRunner : GameOverCheckFlowRunner<CheckGameOverSpecialOrdersFlow>
{
    protected override bool IsWon(LocationModel location) => location.IsTimerEnded || heroes.IsSessionTeamDead;
}
