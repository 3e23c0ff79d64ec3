namespace Game.ECS.Requests.Buffs;

/// <summary>Gives a hero or an enemy a buff, or more stacks of one that they have. The owner is the hero whose ability it is; those of enemies have none.</summary>
public readonly record struct ApplyBuffRequest(Entity TargetId, Entity CasterId, string BuffKey, string? OwnerGuid, int InitialStacks);
