using Game.ECS.Components.MapUnits;

namespace Game.ECS.Systems.MapUnits;

/// <summary>No enemy outlasts the map. Their objects are used again.</summary>
public sealed class MapUnitsCleanupSystem : SystemBase
{
    [Inject] readonly MapUnitsSpawnSystem spawning;

    public override void OnUpdate(float deltaTime) { }

    public override void Dispose()
    {
        foreach (var unit in World.Filter.With<MapUnitComponent>().Build())
            spawning.Remove(unit);
    }
}
