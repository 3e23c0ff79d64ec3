using Game.Domain.Heroes;
using Game.Domain.Skills;

namespace Game.UI.Flows.Revalidation;

/// Leaves every hero with each of his skills exactly once.
public readonly record struct RevalidateHeroesSkillsFlow : IFlow;

sealed class RevalidateHeroesSkillsFlowRunner(HeroesModel heroes, SkillsModel skills) : IFlowRunner<RevalidateHeroesSkillsFlow>
{
    public Task Execute(FlowContext context, RevalidateHeroesSkillsFlow flow)
    {
        foreach (var hero in heroes.Values)
        {
            DuplicateSkills.Destroy(context, skills.FindByHeroKey(hero.Key), hero.Guid);
            context.Execute(new CreateAllHeroSkillsCommand(hero.Guid, hero.Key));
        }
        return Task.CompletedTask;
    }
}
