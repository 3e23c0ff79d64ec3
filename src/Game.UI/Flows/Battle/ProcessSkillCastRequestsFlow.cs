using Engine.Ecs;
using Game.Domain.Skills;
using Game.ECS.Requests.Abilities;
using Velmora;

namespace Game.UI.Flows.Battle;

/// Tells the battle which skills the player has tapped.
public readonly record struct ProcessSkillCastRequestsFlow : IFlow;

sealed class ProcessSkillCastRequestsFlowRunner(SkillsModel skills, RequestChannel<SkillActivateRequest> activations)
    : IFlowRunner<ProcessSkillCastRequestsFlow>
{
    public Task Execute(FlowContext context, ProcessSkillCastRequestsFlow flow)
    {
        var all = skills.Values;
        for (var i = 0; i < all.Count; i++)
        {
            if (!all[i].UseRequested)
                continue;
            context.Execute(new ClearSkillCastRequestCommand(all[i].Guid));
            activations.Publish(new SkillActivateRequest(all[i].Guid));
        }
        return Task.CompletedTask;
    }
}
