namespace Game.ECS.Requests.Abilities;

/// <summary>Of all enemies that have a skill, this one is to cast it.</summary>
public readonly record struct SkillActivateByOwnerRequest(Entity OwnerEntityId, string SkillGuid);
