using Game.Domain.Heroes;
using Game.Domain.Teams;

namespace Game.UI.Flows.Hub;

/// <summary>Puts the heroes whom a team can't do without into its free places, also those whom the player does not own.</summary>
public readonly record struct CheckAlwaysEquipTeamsFlow : IFlow;

sealed class CheckAlwaysEquipTeamsFlowRunner(TeamsModel teams, HeroesModel heroes) : IFlowRunner<CheckAlwaysEquipTeamsFlow>
{
    public Task Execute(FlowContext context, CheckAlwaysEquipTeamsFlow flow)
    {
        foreach (var team in teams.Values)
            if (team.AlwaysEquipHeroes.Count > 0 && !team.TeamMaxSizeReached)
                Fill(context, team);
        return Task.CompletedTask;
    }

    void Fill(FlowContext context, TeamModel team)
    {
        foreach (var key in team.AlwaysEquipHeroes)
            if (heroes.GetByKey(key) is { } hero && team.IsValidToAdd(hero) && team.Slots.FirstOrDefault(static slot => !slot.IsOccupied) is { } free)
                context.Execute(new SelectTeamSlotHeroCommand(hero.Guid, team.Key, free.Order));
    }
}
