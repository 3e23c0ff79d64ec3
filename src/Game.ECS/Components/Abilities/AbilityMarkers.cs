using Game.Domain.Abilities;

namespace Game.ECS.Components.Abilities;

/// <summary>On an ability whose owner decides when to use it.</summary>
public struct AbilityActivatableMarker;

/// <summary>On an ability of an enemy.</summary>
public struct UnitAbilityMarker;

/// <summary>On an ability that cools down or has no uses left.</summary>
public struct AbilityCooldownMarker;

/// <summary>On an ability from its cast until it takes effect.</summary>
public struct AbilityCastMarker
{
    public Entity targetEntity;
    public Vector3 aimPosition;
}

/// <summary>On an ability that has taken effect, until the last of its projectiles is gone.</summary>
public struct AbilityExecutingTimeMarker;

/// <summary>On a hero or an enemy that is busy with a skill.</summary>
public struct AbilityOwnerCastMarker
{
    /// <summary>The abilities of the skill that have yet to take effect.</summary>
    public List<Entity> castingAbilities;

    /// <summary>The ability whose animation or aim the owner shows, if any.</summary>
    public Entity ownerCastAbility;
}

/// <summary>On a hero or an enemy while the animation of a cast holds all their abilities back.</summary>
public struct AbilityAnimationTimeMarker
{
    public float time;
}

/// <summary>On a projectile that an ability sent.</summary>
public struct AbilityProjectileMarker
{
    public AbilityModel model;
}
