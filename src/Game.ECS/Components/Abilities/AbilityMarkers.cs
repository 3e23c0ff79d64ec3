using Game.Domain.Abilities;

namespace Game.ECS.Components.Abilities;

/// On an ability whose owner decides when to use it.
public struct AbilityActivatableMarker;

/// On an ability of an enemy.
public struct UnitAbilityMarker;

/// On an ability that cools down or has no uses left.
public struct AbilityCooldownMarker;

/// On an ability from its cast until it takes effect.
public struct AbilityCastMarker
{
    public Entity targetEntity;
    public Vector3 aimPosition;
}

/// On an ability that has taken effect, until the last of its projectiles is gone.
public struct AbilityExecutingTimeMarker;

/// On a hero or an enemy that is busy with a skill.
public struct AbilityOwnerCastMarker
{
    /// The abilities of the skill that have yet to take effect.
    public List<Entity> castingAbilities;

    /// The one whose animation or aim the owner shows, if any.
    public Entity ownerCastAbility;
}

/// On a hero or an enemy while the animation of a cast holds all its abilities back.
public struct AbilityAnimationTimeMarker
{
    public float time;
}

/// On a projectile that an ability sent.
public struct AbilityProjectileMarker
{
    public AbilityModel model;
}
