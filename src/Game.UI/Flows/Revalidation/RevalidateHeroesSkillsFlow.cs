using Game.Domain.Heroes;

namespace Game.UI.Flows.Revalidation;

/// <summary>Leaves every hero with each of their skills exactly once.</summary>
public readonly record struct RevalidateHeroesSkillsFlow : IFlow;

sealed class RevalidateHeroesSkillsFlowRunner(HeroesModel heroes) : IFlowRunner<RevalidateHeroesSkillsFlow>
{
    public async Task Execute(FlowContext context, RevalidateHeroesSkillsFlow flow)
    {
        foreach (var hero in heroes.Values)
            await context.InitiateFlow(new RevalidateHeroSkillsFlow(hero.Guid));
    }
}
