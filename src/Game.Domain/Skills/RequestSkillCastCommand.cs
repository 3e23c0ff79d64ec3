using Game.Domain.Abilities;
using Game.Domain.Heroes;

namespace Game.Domain.Skills;

/// <summary>The player wants a hero to use their skill. Of several that can be cast now, the one with the highest view order is meant.</summary>
public readonly record struct RequestSkillCastCommand(string HeroGuid) : ICommand;

sealed class RequestAbilityCastCommandHandler(AbilitiesModel abilities, SkillsModel skills, HeroesModel heroes)
    : ICommandHandler<RequestSkillCastCommand>, INonLoggedCommandHandler
{
    public void Execute(CommandContext context, RequestSkillCastCommand command)
    {
        if (!heroes.TryGetByGuid(command.HeroGuid, out var hero))
            return;
        if (skills.FindByHeroKey(hero.Key).Where(CanCast).MaxBy(static skill => skill.ViewOrder) is { } skill)
            skill.Data.UseRequested.Value = true;
    }

    // The first ability that the player can use decides for the whole skill.
    bool CanCast(SkillModel skill) =>
        skill.IsActive
        && abilities.TryFind(skill.Guid, static (guid, ability) => ability.IsActivatable && ability.SkillGuid == guid, out var ability)
        && ability.CanCast;
}
