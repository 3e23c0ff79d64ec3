namespace Game.Domain.Skills;

/// <summary>Gives a hero the skills that the tables have for them. Heroes with the same key share theirs.</summary>
public readonly record struct CreateAllHeroSkillsCommand(string HeroGuid, string HeroKey) : ICommand;

sealed class CreateAllHeroSkillsCommandHandler(SkillsModel skills) : ICommandHandler<CreateAllHeroSkillsCommand>
{
    public void Execute(CommandContext context, CreateAllHeroSkillsCommand command)
    {
        foreach (var skillKey in skills.FindMissing(def => def.heroKey == command.HeroKey))
            context.Execute(new CreateHeroSkillCommand(command.HeroGuid, skillKey));
    }
}
