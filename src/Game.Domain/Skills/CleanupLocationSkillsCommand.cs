namespace Game.Domain.Skills;

/// <summary>The battle is over: nobody waits for a skill any more.</summary>
public readonly record struct CleanupLocationSkillsCommand : ICommand;

sealed class CleanupLocationSkillsCommandHandler(SkillsModel skills) : ICommandHandler<CleanupLocationSkillsCommand>
{
    public void Execute(CommandContext context, CleanupLocationSkillsCommand command)
    {
        foreach (var skill in skills.Values)
            skill.Data.UseRequested.Value = false;
    }
}
