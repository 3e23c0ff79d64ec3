using Game.Domain.Currencies;
using Game.Domain.EndlessTowers;
using Game.Domain.SpecialOrders;
using Velmora.GameProperties;

namespace Game.Domain.Locations;

/// <summary>A battle is won. A special order always counts as won: its reward depends on the level that was reached.</summary>
public readonly record struct CompleteLocationCommand(string LocationKey) : ICommand;

sealed class CompleteLocationCommandHandler(LocationsModel locations, SpecialOrdersModel specialOrders, CurrenciesModel currencies)
    : ICommandHandler<CompleteLocationCommand>
{
    public void Execute(CommandContext context, CompleteLocationCommand command)
    {
        if (!locations.TryGet(command.LocationKey, out var location))
            return;

        // The next visit gets another map.
        location.Data.Generated.Value = false;
        context.Execute(new ObtainLocationDropCommand(location.Key, IsCompleted: true));
        if (location.IsSpecialOrder)
            PayFight(location);
        else
            location.Data.Completed.Value++;
        if (location.IsRegularMission)
            context.Execute(new IncrementGamePropertyIntCommand(GameProperties.Ints.CampaignMissionCompleteCount, 1));
        else if (location.IsTower)
            context.Execute(new MoveNextEndlessTowerCommand(1));
        context.Execute(new SyncGamePropertiesCommand());
        context.RequestUserDataSave();
    }

    // If the player has less than the price by now, all of it is taken.
    void PayFight(LocationModel location)
    {
        location.Data.Level.Value = 0;
        if (!specialOrders.TryFind(location.Key, static (key, order) => order.LocationKey == key, out var order))
            return;
        foreach (var (key, amount) in order.FightPrice)
        {
            var currency = currencies.Get(key);
            currency.Data.RemoveAmount(BigDouble.Min(amount, currency.Amount));
        }
    }
}
