using Game.Domain.Units;

namespace Game.UI.Flows.Revalidation;

/// <summary>Leaves every kind of enemy with each of its skills exactly once.</summary>
public readonly record struct RevalidateUnitsSkillsFlow : IFlow;

sealed class RevalidateUnitsSkillsFlowRunner(UnitsModel units) : IFlowRunner<RevalidateUnitsSkillsFlow>
{
    public async Task Execute(FlowContext context, RevalidateUnitsSkillsFlow flow)
    {
        foreach (var unit in units.Values)
            await context.InitiateFlow(new RevalidateUnitSkillsFlow(unit.Key));
    }
}
