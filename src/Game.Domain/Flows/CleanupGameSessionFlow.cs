/*
 * Issues the cleanup commands of a battle in a fixed order, from the location through buffs,
 * skills, abilities and units to the heroes. Nothing is awaited, so the caller gets a task that is
 * already completed.
 */
using Game.Domain.Abilities;
using Game.Domain.Buffs;
using Game.Domain.Heroes;
using Game.Domain.Locations;
using Game.Domain.Skills;
using Game.Domain.Units;

namespace Game.Domain.Flows;

/// <summary>Forgets the last battle, however it ended: won, lost, left, or cut off with the program.</summary>
public readonly record struct CleanupGameSessionFlow : IFlow;

sealed class CleanupGameSessionFlowRunner : IFlowRunner<CleanupGameSessionFlow>
{
    public Task Execute(FlowContext context, CleanupGameSessionFlow flow)
    {
        context.Execute(new CleanupLocationCommand());
        context.Execute(new CleanupLocationBuffsCommand());
        context.Execute(new CleanupLocationSkillsCommand());
        context.Execute(new CleanupLocationAbilitiesCommand());
        context.Execute(new CleanupLocationUnitsCommand());
        context.Execute(new CleanupLocationAliveUnitsCommand());
        // Hero cleanup refills health and barricade to their maximums as they stand at that
        // moment, so whatever changes those maximums has to be cleared before it.
        context.Execute(new CleanupLocationHeroesCommand());
        return Task.CompletedTask;
    }
}
