/*
 * Opens a skill's screen if its guid is found, with the key read from the model; the hero guid is
 * passed on without a lookup.
 */
using Game.Domain.Skills;

namespace Game.UI.Flows.Heroes;

public readonly record struct OpenSkillIMenuFlow(string SkillGuid, string HeroGuid) : IFlow;

sealed class OpenSkillMenuFlowRunner(SkillsModel skills) : IFlowRunner<OpenSkillIMenuFlow>
{
    public Task Execute(FlowContext context, OpenSkillIMenuFlow flow) => skills.TryGetByGuid(flow.SkillGuid, out var skill)
        ? context.RootNavigator.PushSkillMenu(skill.Key, flow.SkillGuid, flow.HeroGuid)
        : Task.CompletedTask;
}
