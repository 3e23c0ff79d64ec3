namespace Game.ECS.Systems.Abilities;

/// Abilities that step in just before a hero falls.
public sealed class AbilityReactOnLethalDamageSystem : SystemBase
{
    public override void OnAwake() { }

    public override void OnUpdate(float deltaTime) { }

    public void React(Entity damagedEntity, out bool preventDamage) => preventDamage = false;
}
