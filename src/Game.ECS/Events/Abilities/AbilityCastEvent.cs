namespace Game.ECS.Events.Abilities;

/// A cast has begun: an active one on request, any other as a reaction. Skill guid and skill entity are those of the ability.
public readonly record struct AbilityCastEvent(bool ActiveCast, string SkillGuid, string? HeroCasterGuid, Entity SkillEntityId);
