/*
 * Creates a single skill, tied to the hero by guid; CreateAllHeroSkillsCommand runs it for each
 * skill that is missing.
 */
namespace Game.Domain.Skills;

public readonly record struct CreateHeroSkillCommand(string HeroGuid, string SkillKey) : ICommand;

sealed class CreateHeroSkillCommandHandler(SkillsModel skills) : ICommandHandler<CreateHeroSkillCommand>
{
    public void Execute(CommandContext context, CreateHeroSkillCommand command) => skills.Create("hero_skill_" + command.HeroGuid, command.SkillKey);
}
