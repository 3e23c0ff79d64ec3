namespace Game.ECS.Requests.Abilities;

/// <summary>Gives a hero or an enemy one of their abilities. The skill guid is that of the ability.</summary>
public readonly record struct AbilitySpawnRequest(Entity OwnerId, string SkillGuid, string? HeroGuid, string? UnitGuid);
