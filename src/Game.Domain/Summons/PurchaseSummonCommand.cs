using Engine.Hosting;
using Game.Domain.Currencies;

namespace Game.Domain.Summons;

/// Buys packs with boosters. They are opened later.
public readonly record struct PurchaseSummonCommand(string SummonKey, int PurchaseCount) : ICommand;

sealed class PurchaseSummonCommandHandler(SummonsModel summons, CurrenciesModel currencies) : ICommandHandler<PurchaseSummonCommand>
{
    public void Execute(CommandContext context, PurchaseSummonCommand command)
    {
        if (!summons.TryGet(command.SummonKey, out var summon))
            return;
        if (!summon.IsPurchaseAvailable || command.PurchaseCount > summon.AvailableToPurchase)
        {
            Log.Error($"Summon {summon.Key} is not available");
            return;
        }
        // Most of a booster counts as a whole one, so the last one may cost less.
        var boosters = currencies.Get(CoreConstants.Currencies.BOOSTERS);
        boosters.Data.RemoveAmount(BigDouble.Min(command.PurchaseCount, boosters.Amount));
        summon.Data.PurchasedCount.Value += command.PurchaseCount;
    }
}
