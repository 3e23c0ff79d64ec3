/*
 * Destroys a hero's duplicate skills, then has the missing ones created. A guid that matches no
 * hero is only logged, and the flow still ends normally.
 */
using Engine.Hosting;
using Game.Domain.Heroes;
using Game.Domain.Skills;

namespace Game.UI.Flows.Revalidation;

/// <summary>Leaves a hero with each of their skills exactly once.</summary>
public readonly record struct RevalidateHeroSkillsFlow(string HeroGuid) : IFlow;

sealed class RevalidateHeroSkillsFlowRunner(HeroesModel heroes, SkillsModel skills) : IFlowRunner<RevalidateHeroSkillsFlow>
{
    public Task Execute(FlowContext context, RevalidateHeroSkillsFlow flow)
    {
        if (heroes.TryGetByGuid(flow.HeroGuid, out var hero))
        {
            // Skills are looked up by the hero's key, while the guid only names the owner in the
            // log.
            DuplicateSkills.Destroy(context, skills.FindByHeroKey(hero.Key), hero.Guid);
            context.Execute(new CreateAllHeroSkillsCommand(hero.Guid, hero.Key));
        }
        else
            Log.Info($"Invalid hero guid - {flow.HeroGuid}");
        return Task.CompletedTask;
    }
}
