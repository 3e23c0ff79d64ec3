namespace Game.ECS.Systems.Units;

/// Brings enemies into the world and takes them out again.
public sealed class UnitsSpawnSystem : SystemBase
{
    public override void OnAwake() { }

    public override void OnUpdate(float deltaTime) { }

    /// Builds the entity of an enemy whose record exists and is scaled. With a root it rides there, on its parent.
    public Entity Spawn(string unitGuid, Quaternion rotation, Vector3 position, bool grounded, Entity shootSpotEntity, Entity parentEntity, Transform? root) => default;
}
