using Velmora.Numerics;

namespace Game.ECS.Events.Heroes;

/// A shot of a hero's weapon has hit a unit.
public readonly record struct HeroShotHitEvent(bool IsCritical, bool IsHeroSelected, Entity HeroEntityId, Entity TargetEntityId, BigDouble DamageAmount);
