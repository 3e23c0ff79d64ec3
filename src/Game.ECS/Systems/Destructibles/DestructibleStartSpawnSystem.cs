/*
 * Does all its work once, on awake: it picks random free spawn points of the location and
 * publishes a spawn request for each, at most as many as the current location asks for.
 * DestructibleSpawnSystem turns these requests into objects.
 */
using Engine.Hosting;
using Game.Domain.Locations;
using Game.ECS.Components.Locations;
using Game.ECS.Requests.Destructibles;
using Game.ECS.Scripts;

namespace Game.ECS.Systems.Destructibles;

/// <summary>Picks the places of a mission's barrels, others each time.</summary>
public sealed class DestructibleStartSpawnSystem : SystemBase
{
    const DestructibleType Explosive = DestructibleType.DestructibleExplosive;

    [Inject] readonly LocationsModel locations;
    [Inject] readonly ComponentStore<LocationComponent> scenes;
    [Inject] readonly RequestChannel<DestructibleSpawnRequest> spawns;

    public override void OnAwake()
    {
        var points = scenes.Get(World.Filter.With<LocationComponent>().Build().First()).destructibleSpawnPoints;
        for (var i = 0; i < locations.Current!.DestructibleExplosives; i++)
        {
            // Searched anew in each round, because a point marked as spawned below must not be
            // picked twice. Of 3 free points, the second pick has 2 left.
            var free = Array.FindAll(points, point => point is { destructibleType: Explosive, spawned: false, Object.ActiveInHierarchy: true });
            if (free.Length == 0)
            {
                // Running short ends the search, but barrels requested before this still come.
                Log.Error($"not enough destructible spawn point by type {Explosive}");
                return;
            }
            var picked = RandomUtils.GetRandomElement(free);
            if (string.IsNullOrEmpty(picked.key))
                continue;
            spawns.Publish(new DestructibleSpawnRequest(picked.key, picked.Transform.Position, picked.Transform.Rotation));
            picked.spawned = true;
        }
    }

    public override void OnUpdate(float deltaTime) { }
}
