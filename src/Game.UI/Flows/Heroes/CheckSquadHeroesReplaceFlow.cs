/*
 * Looks up the hero and the team, lets TeamPlaces answer the tap, and starts the exchange
 * animation only if that reports a pair ready to change places.
 */
using Game.Domain.Heroes;
using Game.Domain.Teams;

namespace Game.UI.Flows.Heroes;

/// <summary>The player has tapped a hero on the screen of a team.</summary>
public readonly record struct CheckSquadHeroesReplaceFlow(string HeroGuid, string TeamKey) : IFlow;

sealed class CheckSquadHeroesReplaceFlowRunner(HeroesModel heroes, TeamsModel teams) : IFlowRunner<CheckSquadHeroesReplaceFlow>
{
    public Task Execute(FlowContext context, CheckSquadHeroesReplaceFlow flow)
    {
        // An unknown guid or key ends the flow with nothing picked or moved.
        if (!heroes.TryGetByGuid(flow.HeroGuid, out var hero) || !teams.TryGet(flow.TeamKey, out var team))
            return Task.CompletedTask;
        return new TeamPlaces(heroes, team).Tap(context, hero) ? context.InitiateFlow(new ReplaceSquadHeroesAnimationFlow(flow.TeamKey)) : Task.CompletedTask;
    }
}
