using Game.Domain.Currencies;
using Velmora.GameProperties;

namespace Game.Domain.Heroes;

/// <summary>Raises the hero's place in the squad by one level. Even when nothing is spent, the player must have the price.</summary>
public readonly record struct LevelUpHeroCommand(string Guid, bool SpendCurrency) : ICommand;

sealed class LevelUpHeroCommandHandler(HeroesModel heroes, CurrenciesModel currencies) : ICommandHandler<LevelUpHeroCommand>
{
    public void Execute(CommandContext context, LevelUpHeroCommand command)
    {
        if (!heroes.TryGetByGuid(command.Guid, out var hero) || hero.Slot is not { } slot || !slot.AllowsLevelUp(reportsShortage: command.SpendCurrency))
            return;

        if (command.SpendCurrency)
            currencies.Pay(slot.Price, slot.Data.CurrencySpentOnEnhancement);
        context.Execute(new SetHeroLevelCommand(hero.Guid, slot.Lvl + 1));
        context.Execute(new IncrementGamePropertyIntCommand(GameProperties.Ints.HeroLevelUpCount, 1));
    }
}
