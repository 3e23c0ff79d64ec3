using Game.Domain.Skills;
using Game.Domain.Units;

namespace Game.UI.Flows.Revalidation;

/// Leaves every kind of enemy with each of its skills exactly once.
public readonly record struct RevalidateUnitsSkillsFlow : IFlow;

sealed class RevalidateUnitsSkillsFlowRunner(UnitsModel units, SkillsModel skills) : IFlowRunner<RevalidateUnitsSkillsFlow>
{
    public Task Execute(FlowContext context, RevalidateUnitsSkillsFlow flow)
    {
        foreach (var unit in units.Values)
        {
            DuplicateSkills.Destroy(context, skills.Values.Where(skill => skill.UnitKey == unit.Key), unit.Key);
            context.Execute(new CreateAllUnitSkillsCommand(unit.Key));
        }
        return Task.CompletedTask;
    }
}
