/*
 * Sets the remaining cooldown to MaxCooldown as it stands when the command runs. An unknown guid
 * is ignored without a log entry. CastAbilityCommand runs this too.
 */
namespace Game.Domain.Abilities;

/// <summary>Makes an ability wait for its whole cooldown.</summary>
public readonly record struct ResetAbilityCooldownCommand(string AbilityGuid) : ICommand;

sealed class ResetSkillCooldownCommandHandler(AbilitiesModel abilities) : ICommandHandler<ResetAbilityCooldownCommand>, INonLoggedCommandHandler
{
    public void Execute(CommandContext context, ResetAbilityCooldownCommand command)
    {
        if (abilities.TryGetByGuid(command.AbilityGuid, out var ability))
            ability.Cooldown = ability.MaxCooldown;
    }
}
