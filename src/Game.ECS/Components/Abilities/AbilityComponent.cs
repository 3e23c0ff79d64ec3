using Game.Domain.Abilities;

namespace Game.ECS.Components.Abilities;

/// One ability of one hero or enemy. All enemies of a kind share the model.
public struct AbilityComponent
{
    public Entity selfEntity;
    public Entity ownerEntity;
    public AbilityModel model;
    public string? heroOwnerGuid;

    /// How often it has brought somebody back.
    public int revivesCount;

    /// The owner's bounces when the ability last looked.
    public int lastBounceCount;

    // Whom the ability last reacted to, for the selectors with a special target.
    public Entity targetHeroBarricadeDestroyed;
    public Entity targetHeroBarricadeRepaired;
    public Entity targetUnitLastDamageDealer;

    public readonly bool isHeroOwner => model.IsHeroOwner;
    public readonly bool isUnitOwner => model.IsUnitOwner;
}
