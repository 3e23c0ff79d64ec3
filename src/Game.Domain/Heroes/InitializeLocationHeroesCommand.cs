using Engine.Hosting;
using Game.Domain.Locations;
using Game.Domain.Teams;

namespace Game.Domain.Heroes;

/// <summary>Sends the team of the current location into battle and gives the player one of its heroes.</summary>
public readonly record struct InitializeLocationHeroesCommand : ICommand;

sealed class InitializeLocationHeroesCommandHandler(HeroesModel heroes, TeamsModel teams, LocationsModel locations)
    : ICommandHandler<InitializeLocationHeroesCommand>
{
    public void Execute(CommandContext context, InitializeLocationHeroesCommand command)
    {
        var location = locations.Current!;
        var members = teams.Get(location.Team).Heroes;
        if (members.Count == 0)
        {
            Log.Error("Team is empty");
            return;
        }

        foreach (var hero in members)
            hero.InSessionTeam = true;

        // The middle one stands in the middle of the picture.
        var team = heroes.CurrentSessionPlayerTeam;
        var selected = Array.Find(team, hero => hero.Key == location.Def.defaultSelectedHero) ?? team[team.Length / 2];
        selected.IsSelected = true;
        selected.IsPreSelected = true;

        foreach (var hero in heroes.Values)
            hero.Recover();
    }
}
