namespace Game.ECS.Requests.Abilities;

/// A hero is to cast all abilities of a skill, if all of them can be cast.
public readonly record struct SkillActivateRequest(string SkillGuid);
