namespace Game.ECS.Requests.Abilities;

/// Of all enemies that have a skill, this one is to cast it.
public readonly record struct SkillActivateByOwnerRequest(Entity OwnerEntityId, string SkillGuid);
