namespace Game.ECS.Requests.Abilities;

/// <summary>A hero is to cast all abilities of a skill, if all of them can be cast.</summary>
public readonly record struct SkillActivateRequest(string SkillGuid);
