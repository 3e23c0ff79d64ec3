/*
 * Settles the highest hero tier in the game properties, then hands over to the base handler for
 * the quest records.
 */
using Game.Domain.Heroes;
using Velmora.GameProperties;

namespace Game.Domain.Quests;

/// <summary>Makes the records of all quests, and counts the tiers that heroes have from the start.</summary>
public readonly record struct InitialConfigureQuestsCommand : ICommand;

sealed class InitialConfigureQuestsCommandHandler(LookupCollection<QuestDef> defs, GameData gameData, GamePropertiesModel gameProperties, HeroesModel heroes)
    : InitialConfigureCommandHandler<InitialConfigureQuestsCommand, QuestDef, QuestData>(defs, gameData.Quests.Lookup)
{
    public override void Execute(CommandContext context, InitialConfigureQuestsCommand command)
    {
        // The stored value takes part, so the result never falls below it: stored 5 with heroes of
        // tier 2 and 3 stays 5. It also keeps Max from throwing when there are no heroes.
        var highestTier = heroes.Values.Select(static hero => hero.Tier).Append(gameProperties.Get(GameProperties.Ints.MaxHeroesTier)).Max();
        context.Execute(new SetIntGamePropertyCommand(GameProperties.Ints.MaxHeroesTier, highestTier));
        base.Execute(context, command);
    }
}
