using Game.Domain.Data;
using Game.UI.Widgets.Currencies;
using Velmora.DropSystem;

namespace Game.UI.Flows.Hub;

/// <summary>Shows and hands out the rewards that wait in the saved game. One that was only shown waits for the next start.</summary>
public readonly record struct DropOpeningFlow : IFlow;

sealed class DropOpeningFlowRunner(GameData gameData, CurrencyFlights flights) : IFlowRunner<DropOpeningFlow>
{
    bool isOpening;

    public async Task Execute(FlowContext context, DropOpeningFlow flow)
    {
        // An update may come by while the screen of a reward is open.
        if (isOpening)
            return;
        isOpening = true;
        try
        {
            while (!gameData.Drops.IsEmpty)
                await Open(context, gameData.Drops.First);
        }
        finally
        {
            isOpening = false;
        }
    }

    async Task Open(FlowContext context, UdDrop drop)
    {
        var isShown = HasScreen(drop);
        if (isShown)
            using (context.AllowFlowInterruption(this))
                await context.RootNavigator.PushDropsMenu(drop.Guid);
        // A popup, or the next reward, would hide the way to the counters.
        if (isShown && context.RootNavigator.RouteCount == 1 && gameData.Drops.Dict.Count == 1)
            flights.Follow(() => context.Execute(new OpenDropCommand(drop.Guid)));
        else
            context.Execute(new OpenDropCommand(drop.Guid));
    }

    // Summons have a screen of their own, and what can't be given is not promised.
    static bool HasScreen(UdDrop drop) => drop.SourceKey.Value != CoreConstants.Summons.SUMMON_DROP_SOURCE
        && DropUtils.GetAllDrops(drop.Drop.Value).Exists(static each => CoreConstants.DropTypes.CanBeGiven(each.GetItemType()));
}
