namespace Game.Domain.Skills;

/// <summary>Gives a kind of enemy the skills that the tables have for it.</summary>
public readonly record struct CreateAllUnitSkillsCommand(string UnitKey) : ICommand;

sealed class CreateAllUnitSkillsCommandHandler(SkillsModel skills) : ICommandHandler<CreateAllUnitSkillsCommand>
{
    public void Execute(CommandContext context, CreateAllUnitSkillsCommand command)
    {
        foreach (var skillKey in skills.FindMissing(def => def.unitKey == command.UnitKey))
            context.Execute(new CreateUnitSkillCommand(command.UnitKey, skillKey));
    }
}
