namespace Game.ECS.Systems.Effects;

public sealed class TimedRayEffectsSystem : SystemBase
{
    public override void OnAwake() { }

    public override void OnUpdate(float deltaTime) { }

    public void Spawn(Entity start, Entity end, string address, float lifetime) { }
}
