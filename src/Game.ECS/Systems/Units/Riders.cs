using Game.Domain.Units;
using Game.ECS.Components.Units;
using Game.ECS.Scripts;
using Velmora.Pools;

namespace Game.ECS.Systems.Units;

/// <summary>Shows the riders of an enemy outside of battles: on the map, and on the stage of the bosses.</summary>
static class Riders
{
    public static void Seat(SceneObject carrier, UnitModel model, UnitsModel units, PrefabCache prefabs)
    {
        var places = carrier.Get<UnitChildRootsProvider>()?.Value.roots;
        foreach (var (place, rider) in model.Def.childUnits)
            if (places?.GetValueOrDefault(place) is { } root)
                GameObjectPool.Instantiate(prefabs.Get(units.Get(rider).Prefab), root.Position, root.Rotation, root.Object);
    }

    /// <summary>Removes the riders, so that the carrier can go back to the pool.</summary>
    public static void Dismiss(SceneObject carrier)
    {
        if (carrier.Get<UnitChildRootsProvider>()?.Value.roots is not { } places)
            return;
        foreach (var root in places.Values)
            foreach (var rider in root.Object.Children.Where(static child => child.Get<UnitConfig>() != null).ToArray())
                GameObjectPool.Destroy(rider);
    }
}
