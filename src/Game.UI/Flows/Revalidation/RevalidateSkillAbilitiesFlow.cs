/*
 * Destroys orphaned abilities first, then runs the creating command for each skill, so that
 * abilities which no longer fit are gone before the lacking ones are added.
 */
using Game.Domain.Abilities;
using Game.Domain.Skills;

namespace Game.UI.Flows.Revalidation;

/// <summary>Removes the abilities whose skill is gone or no longer has them, and gives every skill those that it lacks.</summary>
public readonly record struct RevalidateSkillAbilitiesFlow : IFlow;

sealed class RevalidateSkillAbilitiesFlowRunner(SkillsModel skills, AbilitiesModel abilities) : IFlowRunner<RevalidateSkillAbilitiesFlow>
{
    public Task Execute(FlowContext context, RevalidateSkillAbilitiesFlow flow)
    {
        var skillGuids = skills.Values.Select(static skill => skill.Guid).ToArray();
        // Guids are collected before any command runs, because destroying abilities while the
        // model is being enumerated could break the loop.
        var orphans = abilities.Values.Where(IsOrphan).Select(static ability => ability.Guid).ToArray();
        foreach (var guid in orphans)
            context.Execute(new DestroyAbilityCommand(guid));
        foreach (var guid in skillGuids)
            context.Execute(new CreateAllSkillAbilitiesCommand(guid));
        return Task.CompletedTask;
    }

    /// <summary>
    /// The order matters: the skill is fetched only once it is known to exist. An ability is also
    /// an orphan if its definition names another skill's key.
    /// </summary>
    bool IsOrphan(AbilityModel ability) => !skills.IsDefined(ability.SkillGuid) || skills.GetByGuid(ability.SkillGuid).Key != ability.Def.skillKey;
}
