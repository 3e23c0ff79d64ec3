/*
 * Opens a hero reward: an unknown hero is logged, a locked one is unlocked, and one the player
 * already has pays a copy in that hero's own currency.
 */
using Engine.Hosting;
using Game.Domain.Currencies;
using Game.Domain.Heroes;
using Velmora.DropSystem;

namespace Game.Domain.Drops;

/// <summary>Gives the player the hero the first time, and afterwards a copy.</summary>
public readonly record struct OpenHeroDropCommand(Drop Drop) : ICommand;

sealed class OpenHeroDropCommandHandler(CurrenciesModel currencies, HeroesModel heroes) : ICommandHandler<OpenHeroDropCommand>
{
    public void Execute(CommandContext context, OpenHeroDropCommand command)
    {
        if (!command.Drop.ItemTypeIs(CoreConstants.DropTypes.HERO))
            throw new InvalidOperationException("Not a hero drop");
        // The order matters: the hero must be found before its lock can be read, and copies are
        // only for an unlocked hero. The amount in the reward isn't read, so one reward adds one
        // copy.
        if (heroes.GetByKey(command.Drop.ItemKey) is not { } hero)
            Log.Error($"Invalid hero drop key '{command.Drop.ItemKey}'");
        else if (!hero.IsUnlocked)
            context.Execute(new UnlockHeroCommand(hero.Key));
        else if (currencies.TryGet(hero.CopyCurrencyKey, out var copies))
            copies.AddAmount(1);
    }
}
