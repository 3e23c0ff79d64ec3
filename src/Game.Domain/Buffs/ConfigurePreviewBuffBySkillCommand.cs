/*
 * Copies the numbers of an ability and its hero into the shared preview of a buff kind, which
 * keeps them until the next change.
 */
using Game.Domain.Abilities;
using Game.Domain.Skills;

namespace Game.Domain.Buffs;

/// <summary>Sets up the description of a kind of buff for the hero who has the ability.</summary>
public readonly record struct ConfigurePreviewBuffBySkillCommand(string? BuffKey, string AbilityGuid) : ICommand;

sealed class ConfigurePreviewBuffsBySkillCommandHandler(BuffsModel buffs, AbilitiesModel abilities, SkillsModel skills)
    : ICommandHandler<ConfigurePreviewBuffBySkillCommand>, INonLoggedCommandHandler
{
    public void Execute(CommandContext context, ConfigurePreviewBuffBySkillCommand command)
    {
        // All lookups come before the first write, so a missing piece leaves the preview as it
        // was.
        if (command.BuffKey == null || !buffs.TryGet(command.BuffKey, out var buff) || !abilities.TryGetByGuid(command.AbilityGuid, out var ability)
            || !skills.TryGetByGuid(ability.SkillGuid, out var skill) || skill.Hero is not { } hero)
            return;

        // Level 0 is shown as level 1, and level 5 stays 5.
        buff.Lvl = BigDouble.Max(ability.PreviewLvl, 1);
        buff.HeroHealth = ability.OwnerHealth;
        buff.HeroDamage = ability.OwnerDamage;
        buff.WeaponType = ability.Def.descriptionWeapon ?? hero.WeaponType.ToString();
        buff.Role = ability.Def.descriptionRole ?? hero.Role.ToString();
        // Keeps a positive count that was set earlier.
        buff.Stacks = buff.Stacks > 0 ? buff.Stacks : 1;
        buff.IsOwner = ability.Def.descriptionOwner ?? true;
    }
}
