/*
 * Traces a destroyed projectile back to the entity it came from, and rolls for a cast of that
 * entity's marked abilities.
 */
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Projectiles;
using Game.ECS.Events.Destructibles;

namespace Game.ECS.Systems.Abilities;

/// <summary>Abilities that answer when a projectile of their owner is shot out of the air.</summary>
public sealed class AbilityReactOnProjectileDestroyedSystem : AbilityReactionSystem<AbilityReact.OnProjectileDestroyed, DestructibleDestroyedEvent>
{
    [Inject] readonly ComponentStore<ProjectileComponent> projectiles;

    /// <summary>
    /// If the source is no longer live, the base class drops the event and nothing reacts.
    /// </summary>
    protected override Entity GetSubject(in DestructibleDestroyedEvent destroyed) => projectiles.Get(destroyed.EntityId).sourceId;

    /// <summary>
    /// Stricter than the default: abilities of others stay out even when ConditionReactOnOwnerOnly
    /// is off.
    /// </summary>
    protected override bool TakesPart(in AbilityComponent ability, Entity subject) => ability.ownerEntity == subject;

    protected override void React(ref AbilityComponent ability, in DestructibleDestroyedEvent destroyed)
    {
        if (RandomUtils.Roll(ability.model.ReactOnProjectileDestroyedChance))
            TryCast(ability);
    }
}
