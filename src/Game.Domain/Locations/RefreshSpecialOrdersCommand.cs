/*
 * Records the current time as the last refresh of the special orders and adds three boss tickets,
 * without checking whether a refresh is due, so every run pays out again.
 */
using Game.Domain.Currencies;

namespace Game.Domain.Locations;

/// <summary>A new day of special orders brings new tickets.</summary>
public readonly record struct RefreshSpecialOrdersCommand : ICommand;

sealed class RefreshLocationCommandHandler(ITimeService time, GameData gameData, CurrenciesModel currencies)
    : ICommandHandler<RefreshSpecialOrdersCommand>
{
    const int TICKETS_PER_REFRESH = 3;

    public void Execute(CommandContext context, RefreshSpecialOrdersCommand command)
    {
        gameData.SpecialOrders.LastRefreshedSpecialOrdersTime.Value = time.Now;
        currencies.Get(CoreConstants.Currencies.BOSS_TICKET).AddAmount(TICKETS_PER_REFRESH);
    }
}
