/*
 * Goes through the skills and turns each pending request into one activation for the battle,
 * carrying the guid of the skill.
 */
using Engine.Ecs;
using Game.Domain.Skills;
using Game.ECS.Requests.Abilities;

namespace Game.UI.Flows.Battle;

/// <summary>Tells the battle which skills the player has tapped.</summary>
public readonly record struct ProcessSkillCastRequestsFlow : IFlow;

sealed class ProcessSkillCastRequestsFlowRunner(SkillsModel skills, RequestChannel<SkillActivateRequest> activations)
    : IFlowRunner<ProcessSkillCastRequestsFlow>
{
    public Task Execute(FlowContext context, ProcessSkillCastRequestsFlow flow)
    {
        foreach (var skill in skills.Values)
        {
            if (!skill.UseRequested)
                continue;
            // The request is cleared as it is passed on, so that one tap does not activate the
            // skill again in the next update.
            context.Execute(new ClearSkillCastRequestCommand(skill.Guid));
            activations.Publish(new SkillActivateRequest(skill.Guid));
        }
        return Task.CompletedTask;
    }
}
