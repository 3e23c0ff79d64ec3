using Game.Domain.Heroes;
using Game.ECS.Components.Locations;
using Game.ECS.Requests.Heroes;

namespace Game.ECS.Systems.Heroes;

/// <summary>Lines the squad up when a battle begins, with the player's hero in the middle.</summary>
public sealed class HeroesTeamStartSpawnSystem : SystemBase
{
    [Inject] readonly RequestChannel<HeroSpawnRequest> spawns;
    [Inject] readonly HeroesModel heroesModel;

    public override void OnAwake()
    {
        var squad = heroesModel.CurrentSessionPlayerTeam;
        if (squad.Length == 0)
            return;

        AssignPlaces(squad);

        // A small squad stands in the middle of the row. If the row has too few places, the rest share the last one.
        var points = World.FilterSingleton<LocationComponent>().Instance.playerSpawnPoints;
        var first = Math.Max(0, points.Length - squad.Length) / 2;
        foreach (var hero in squad)
            spawns.Publish(new HeroSpawnRequest(hero.Guid, points[Math.Min(first + hero.SpawnPlace, points.Length - 1)]));
    }

    public override void OnUpdate(float deltaTime) { }

    void AssignPlaces(HeroModel[] squad)
    {
        for (var i = 0; i < squad.Length; i++)
            squad[i].SpawnPlace = i;

        var middle = squad[squad.Length / 2];
        var selected = Array.Find(squad, static hero => hero.IsSelected) ?? middle;
        foreach (var hero in heroesModel.Values)
            hero.IsSelected = hero.IsPreSelected = hero == selected;
        (selected.SpawnPlace, middle.SpawnPlace) = (middle.SpawnPlace, selected.SpawnPlace);
    }
}
