/*
 * Takes back the mark that RequestSkillCastCommand sets, for one skill. An unknown guid changes
 * nothing, and CleanupLocationSkillsCommand does the same for all skills at once.
 */
namespace Game.Domain.Skills;

/// <summary>The battle has taken up the player's wish.</summary>
public readonly record struct ClearSkillCastRequestCommand(string SkillGuid) : ICommand;

sealed class ClearSkillCastRequestCommandHandler(SkillsModel skills) : ICommandHandler<ClearSkillCastRequestCommand>, INonLoggedCommandHandler
{
    public void Execute(CommandContext context, ClearSkillCastRequestCommand command)
    {
        if (skills.TryGetByGuid(command.SkillGuid, out var skill))
            skill.Data.UseRequested.Value = false;
    }
}
