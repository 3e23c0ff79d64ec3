/*
 * Makes a reward of one hero, either the one that the row names or one drawn by weight.
 */
using Engine.Hosting;
using Game.Domain.Heroes;
using Velmora.DropSystem;

namespace Game.Domain.Drops;

public readonly record struct BuildHeroDropCommand(HeroDropDef Def) : ICommand<Drop>;

sealed class BuildHeroDropCommandHandler(LookupCollection<HeroDef> defs, HeroesModel heroes) : ICommandHandler<BuildHeroDropCommand, Drop>
{
    public Drop Execute(CommandContext context, BuildHeroDropCommand command)
    {
        // A missing key and a key that the tables don't have are treated alike: both lead to a
        // draw instead of a failure.
        var isKnown = command.Def.heroKey is { } wanted && defs.TryGet(wanted, out _);
        return Drop.Int(CoreConstants.DropTypes.HERO, isKnown ? command.Def.heroKey! : DrawHero(), 1);
    }

    string DrawHero()
    {
        // Heroes without a positive weight are left out first, so that an empty list shows there
        // is nothing to draw from.
        var candidates = heroes.Values.Where(static hero => hero.SummonWeight > 0).ToArray();
        if (candidates.Length > 0)
            return RandomUtils.GetRandomElementWithIntervals(candidates, static hero => hero.SummonWeight).Key;
        // The fixed hero keeps the reward valid even when no hero can be drawn.
        Log.Error("No heroes with non-zero drop weight");
        return CoreConstants.Heroes.John;
    }
}
