using Game.Domain.Locations;

namespace Game.UI.Flows.Battle;

/// Ends a special order when the time is up or the squad has fallen. It is never lost: the question is how far the player came.
public readonly record struct CheckGameOverSpecialOrdersFlow : IFlow;

sealed class CheckGameOverSpecialOrdersFlowRunner : GameOverCheckFlowRunner<CheckGameOverSpecialOrdersFlow>
{
    protected override bool IsWon(LocationModel location) => location.IsTimerEnded || heroes.IsSessionTeamDead;

    // He has no time left to get up, but he is beaten.
    protected override void OnEnding(FlowContext context, LocationModel location)
    {
        if (Array.Exists(units.Values, static unit => unit is { RisesAgain: true, IsDead: true }))
            context.Execute(new IncrementLocationLevelCommand(location.Key));
    }

    // Confetti for a boss who never fell would be mockery.
    protected override bool IsCelebrated(LocationModel location, bool completed) => location.ReachedLevelNumber > 0;
}
