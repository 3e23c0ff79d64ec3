/*
 * Writes a level to the hero's squad slot, publishes the event and, if the level beats the saved
 * record, stores and reports it. The hero must exist and have a slot, so callers check both first.
 */
using Game.Domain.Analytics;
using Velmora.Analytics;
using Velmora.GameProperties;

namespace Game.Domain.Heroes;

/// <summary>Gives a hero of the squad a level, and reports a level that no hero had reached before.</summary>
readonly record struct SetHeroLevelCommand(string Guid, int Level) : ICommand;

sealed class SetHeroLevelCommandHandler(HeroesModel heroes, GamePropertiesModel properties, IAnalytics analytics) : ICommandHandler<SetHeroLevelCommand>
{
    public void Execute(CommandContext context, SetHeroLevelCommand command)
    {
        var hero = heroes.GetByGuid(command.Guid);
        hero.Slot!.Data.Lvl.Value = command.Level;
        context.PublishEvent(new HeroLevelUpEvent(hero.Guid));
        // An equal level is no record: with 20 stored, 20 stops here, while 21 is stored and sent.
        if (properties.Get(GameProperties.Ints.MaxReachedHeroLevel) >= command.Level)
            return;

        context.Execute(new SetIntGamePropertyCommand(GameProperties.Ints.MaxReachedHeroLevel, command.Level));
        analytics.Send(new FirstLevelUpAnalyticsEvent(command.Level, hero.Key));
    }
}
