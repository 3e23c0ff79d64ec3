namespace Game.ECS.Systems.Effects;

/// Shows an effect for a while: at a place, or on somebody. Who shows nothing gets <see cref="Entity.Invalid"/>.
public sealed class TimedEffectsSystem : SystemBase
{
    public override void OnAwake() { }

    public override void OnUpdate(float deltaTime) { }

    public Entity Spawn(Vector3 position, Quaternion rotation, string address, float lifetime, Entity targetEntity = default, Transform? parent = null, bool useProvider = false) => Entity.Invalid;

    public Entity SpawnAtTransform(string? address, Entity targetEntity, float time) => Entity.Invalid;

    public Entity SpawnAtSkin<TKey>(string? address, Entity targetEntity, float time, bool useProvider = false) where TKey : struct => Entity.Invalid;

    public Entity SpawnAtTargetBody(string? address, Entity targetEntity, float time, bool useProvider = false) => Entity.Invalid;

    public void Destroy(Entity effectEntity) { }
}
