using Velmora.Numerics;

namespace Game.ECS.Events.Heroes;

/// <summary>A shot of a hero's weapon has hit a unit.</summary>
public readonly record struct HeroShotHitEvent(bool IsCritical, bool IsHeroSelected, Entity HeroEntityId, Entity TargetEntityId, BigDouble DamageAmount);
