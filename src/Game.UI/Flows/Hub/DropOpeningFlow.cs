using Game.Domain.Data;
using Velmora.DropSystem;

namespace Game.UI.Flows.Hub;

/// Shows and hands out the rewards that wait in the saved game. One that was only shown waits for the next start.
public readonly record struct DropOpeningFlow : IFlow;

sealed class DropOpeningFlowRunner(GameData gameData) : IFlowRunner<DropOpeningFlow>
{
    public async Task Execute(FlowContext context, DropOpeningFlow flow)
    {
        while (!gameData.Drops.IsEmpty)
        {
            var drop = gameData.Drops.First;
            if (drop.SourceKey.Value != CoreConstants.Summons.SUMMON_DROP_SOURCE) // summons have a screen of their own
                await context.RootNavigator.PushDropsMenu(drop.Guid);
            context.Execute(new OpenDropCommand(drop.Guid));
        }
    }
}
