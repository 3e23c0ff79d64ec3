/*
 * Trades boosters for packs, one for one, and adds them to the summon's PurchasedCount, which
 * OpenSummonCommand counts down again.
 */
using Engine.Hosting;
using Game.Domain.Currencies;

namespace Game.Domain.Summons;

/// <summary>Buys packs with boosters. They are opened later.</summary>
public readonly record struct PurchaseSummonCommand(string SummonKey, int PurchaseCount) : ICommand;

sealed class PurchaseSummonCommandHandler(SummonsModel summons, CurrenciesModel currencies) : ICommandHandler<PurchaseSummonCommand>
{
    public void Execute(CommandContext context, PurchaseSummonCommand command)
    {
        if (!summons.TryGet(command.SummonKey, out var summon))
            return;
        // AvailableToPurchase is the number of whole boosters, capped at MAX_PACK_SIZE, so one
        // comparison covers both price and limit: 3.7 boosters refuse a fourth pack.
        if (command.PurchaseCount < CoreConstants.Summons.MIN_PACK_SIZE || command.PurchaseCount > summon.AvailableToPurchase)
        {
            Log.Error($"Summon {summon.Key} is not available");
            return;
        }
        currencies.Get(CoreConstants.Currencies.BOOSTERS).Data.RemoveAmount(command.PurchaseCount);
        summon.Data.PurchasedCount.Value += command.PurchaseCount;
    }
}
