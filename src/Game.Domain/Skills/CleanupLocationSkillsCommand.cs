namespace Game.Domain.Skills;

/// <summary>Drops all requests to cast a skill after a battle.</summary>
public readonly record struct CleanupLocationSkillsCommand : ICommand;

sealed class CleanupLocationSkillsCommandHandler(SkillsModel skills) : ICommandHandler<CleanupLocationSkillsCommand>
{
    public void Execute(CommandContext context, CleanupLocationSkillsCommand command)
    {
        foreach (var skill in skills.Values)
            skill.Data.UseRequested.Value = false;
    }
}
