using Game.Domain.Abilities;

namespace Game.ECS.Components.Abilities;

/// <summary>One ability of one hero or enemy. All enemies of a kind share the model.</summary>
public struct AbilityComponent
{
    public Entity selfEntity;
    public Entity ownerEntity;
    public AbilityModel model;
    public string? heroOwnerGuid;

    /// <summary>How often it has brought somebody back.</summary>
    public int revivesCount;

    /// <summary>The owner's bounces when the ability last looked.</summary>
    public int lastBounceCount;

    // Whom the ability last reacted to, for the selectors with a special target.
    public Entity targetHeroBarricadeDestroyed;
    public Entity targetHeroBarricadeRepaired;
    public Entity targetUnitLastDamageDealer;

    public readonly bool isHeroOwner => model.IsHeroOwner;
    public readonly bool isUnitOwner => model.IsUnitOwner;
}
