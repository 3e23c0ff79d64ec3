namespace Game.ECS.Systems.Weapons;

public sealed class WeaponMuzzleEffectSystem : SystemBase
{
    public override void OnAwake() { }

    public override void OnUpdate(float deltaTime) { }

    public void PlayMuzzle(Entity entity) { }

    public void PlaySpecialMuzzle(Entity entity, string muzzlePrefab) { }
}
