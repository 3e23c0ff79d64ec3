/*
 * Looks up the team and leaves the exchange to a TeamPlaces made for this one run, so nothing is
 * kept between runs; an unknown team key ends the flow at once.
 */
using Game.Domain.Heroes;
using Game.Domain.Teams;

namespace Game.UI.Flows.Heroes;

/// <summary>The two picked heroes of a team's screen change places.</summary>
public readonly record struct ReplaceSquadHeroesAnimationFlow(string TeamKey) : IFlow;

sealed class ReplaceSquadHeroesAnimationFlowRunner(HeroesModel heroes, TeamsModel teams) : IFlowRunner<ReplaceSquadHeroesAnimationFlow>
{
    public Task Execute(FlowContext context, ReplaceSquadHeroesAnimationFlow flow) =>
        teams.TryGet(flow.TeamKey, out var team) ? new TeamPlaces(heroes, team).Exchange(context) : Task.CompletedTask;
}
