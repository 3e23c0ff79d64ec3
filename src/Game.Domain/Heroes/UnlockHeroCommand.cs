/*
 * Looks the hero up by key and adds one to its GrantedCount, so a hero won again stays unlocked
 * while the count grows; an unknown key is logged and changes nothing.
 */
using Engine.Hosting;

namespace Game.Domain.Heroes;

/// <summary>The player wins a hero.</summary>
public readonly record struct UnlockHeroCommand(string HeroKey) : ICommand;

sealed class UnlockHeroCommandHandler(HeroesModel heroes) : ICommandHandler<UnlockHeroCommand>
{
    public void Execute(CommandContext context, UnlockHeroCommand command)
    {
        if (heroes.GetByKey(command.HeroKey) is not { } hero)
        {
            Log.Error($"No hero with key {command.HeroKey}");
            return;
        }

        hero.Data.GrantedCount.Value += 1;
        hero.Data.IsUnlocked.Value = true;
    }
}
