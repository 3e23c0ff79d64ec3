/*
 * Does for a kind of enemy what the hero flow does for a hero: destroys duplicate skills, then has
 * the missing ones created. An unknown key is only logged.
 */
using Engine.Hosting;
using Game.Domain.Skills;
using Game.Domain.Units;

namespace Game.UI.Flows.Revalidation;

/// <summary>Leaves a kind of enemy with each of its skills exactly once.</summary>
public readonly record struct RevalidateUnitSkillsFlow(string UnitKey) : IFlow;

sealed class RevalidateUnitSkillsFlowRunner(UnitsModel units, SkillsModel skills) : IFlowRunner<RevalidateUnitSkillsFlow>
{
    public Task Execute(FlowContext context, RevalidateUnitSkillsFlow flow)
    {
        if (units.TryGet(flow.UnitKey, out var unit))
        {
            // Only skills with this unit's key are compared, so the same skill on another kind of
            // enemy doesn't count as a duplicate.
            DuplicateSkills.Destroy(context, skills.Values.Where(skill => skill.UnitKey == unit.Key), unit.Key);
            context.Execute(new CreateAllUnitSkillsCommand(unit.Key));
        }
        else
            Log.Info($"Invalid unit key - {flow.UnitKey}");
        return Task.CompletedTask;
    }
}
