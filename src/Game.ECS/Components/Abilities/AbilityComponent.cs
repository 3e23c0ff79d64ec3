using Game.Domain.Abilities;

namespace Game.ECS.Components.Abilities;

/// <summary>One ability of one hero or enemy. All enemies of a kind share the model.</summary>
public struct AbilityComponent
{
    public Entity selfEntity;
    public Entity ownerEntity;
    public AbilityModel model;
    public string? heroOwnerGuid;

    /// <summary>How many allies the ability has revived.</summary>
    public int revivesCount;

    /// <summary>The number of the owner's bounces at the ability's last check.</summary>
    public int lastBounceCount;

    // The heroes and units that the ability last reacted to, for selectors with a special target.
    public Entity targetHeroBarricadeDestroyed;
    public Entity targetHeroBarricadeRepaired;
    public Entity targetUnitLastDamageDealer;

    public readonly bool isHeroOwner => model.IsHeroOwner;
    public readonly bool isUnitOwner => model.IsUnitOwner;
}
