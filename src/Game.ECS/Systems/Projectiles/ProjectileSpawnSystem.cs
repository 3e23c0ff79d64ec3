using Game.ECS.Components.Projectiles;

namespace Game.ECS.Systems.Projectiles;

public sealed class ProjectileSpawnSystem : SystemBase
{
    public override void OnAwake() { }

    public override void OnUpdate(float deltaTime) { }

    public Entity Spawn(string key, Entity sourceId, Vector3 startPosition, Vector3 targetPosition, int index = 0, int round = 0) => World.CreateEntity();

    /// Gives a projectile an empty list of whom it hurts.
    public List<HitData> AddHits(Entity projectile, Entity closestEntityId) => [];
}
