/*
 * Works once, on awake: each stealth spot gets a spawn request while the location has units
 * remaining, and UnitsSpawnSystem builds the units when it consumes them.
 */
using Game.Domain.Locations;
using Game.ECS.Components.Locations;
using Game.ECS.Requests.Units;

namespace Game.ECS.Systems.Units;

/// <summary>All enemies of a stealth mission are on their rounds when the heroes come.</summary>
public sealed class UnitsStealthMissionSpawnSystem : SystemBase
{
    [Inject] readonly ComponentStore<StealthMissionSpawnSpotComponent> spots;
    [Inject] readonly RequestChannel<UnitSpawnRequest> spawnRequests;
    [Inject] readonly LocationsModel locations;

    public override void OnAwake()
    {
        var location = locations.Current!;
        // The remaining count is read again for each spot, as drawing a kind may lower it.
        foreach (var entity in World.Filter.With<StealthMissionSpawnSpotComponent>().Build())
            if (location.RemainingUnits > 0)
                Spawn(location, entity, spots.Get(entity));
    }

    public override void OnUpdate(float deltaTime) { }

    void Spawn(LocationModel location, Entity entity, in StealthMissionSpawnSpotComponent spot)
    {
        var kind = spot.randomEnemyFromSpawns ? World.Execute(new SelectUnitCommand(location.Key), default(string)) : spot.specificUnit;
        // No shoot spot is given. The spot's entity goes last, and by it UnitsSpawnSystem finds
        // the patrol and sight.
        if (kind != null)
            spawnRequests.Publish(new(kind, spot.root.Position, spot.root.Forward.ToRotation(), Entity.Invalid, spot.grounded, entity));
    }
}
