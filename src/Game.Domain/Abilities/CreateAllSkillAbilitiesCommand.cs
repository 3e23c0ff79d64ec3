/*
 * Adds the abilities whose row names the skill's key, skipping those that the skill already has,
 * so running it again adds no duplicates. An unknown skill guid does nothing.
 */
using Game.Domain.Skills;

namespace Game.Domain.Abilities;

/// <summary>Gives a skill the abilities that the tables have for it.</summary>
public readonly record struct CreateAllSkillAbilitiesCommand(string SkillGuid) : ICommand;

sealed class CreateAllSkillAbilitiesCommandHandler(SkillsModel skills, AbilitiesModel abilities, GameData gameData)
    : ICommandHandler<CreateAllSkillAbilitiesCommand>
{
    public void Execute(CommandContext context, CreateAllSkillAbilitiesCommand command)
    {
        if (!skills.TryGetByGuid(command.SkillGuid, out var skill))
            return;
        var present = abilities.FindBySkill(skill.Guid).Select(static ability => ability.Key).ToHashSet();
        foreach (var (key, def) in abilities.Defs)
        {
            if (def.skillKey != skill.Key || present.Contains(key))
                continue;
            // The random part keeps guids apart. The prefix is the hero's key, or the unit's key
            // when there is no hero.
            var ability = gameData.Abilities.Lookup.Create($"{skill.HeroKey ?? skill.UnitKey}_{skill.Key}_{Guid.NewGuid()}");
            ability.SkillGuid.Value = skill.Guid;
            ability.Key.Value = key;
        }
    }
}
