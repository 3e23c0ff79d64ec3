using Game.Domain.Analytics;
using Game.Domain.Heroes;
using Velmora.Analytics;
using Velmora.GameProperties;

namespace Game.Domain.Teams;

/// <summary>Puts a hero into a place of a team, instead of the one who was there. The hero's former place in the team becomes empty.</summary>
public readonly record struct SelectTeamSlotHeroCommand(string HeroGuid, string TeamKey, int Order) : ICommand;

sealed class SelectTeamSlotHeroCommandHandler(HeroesModel heroes, TeamsModel teams, IAnalytics analytics) : ICommandHandler<SelectTeamSlotHeroCommand>
{
    public void Execute(CommandContext context, SelectTeamSlotHeroCommand command)
    {
        if (!heroes.TryGetByGuid(command.HeroGuid, out var hero) || !teams.TryGet(command.TeamKey, out var team))
            return;
        if (team.Slots.FirstOrDefault(slot => slot.Order == command.Order) is not { } chosen)
            return;

        foreach (var slot in team.Slots)
            if (slot != chosen && slot.HeroGuid == hero.Guid)
                slot.SetHero(null);
        chosen.SetHero(hero.Guid);

        // Conditions read copies of what the squad makes up: its lowest level, its roles.
        context.Execute(new SyncGamePropertiesCommand());
        analytics.Send(new HeroAddedToTeamAnalyticsEvent(team.Heroes.Count, hero.Key));
    }
}
