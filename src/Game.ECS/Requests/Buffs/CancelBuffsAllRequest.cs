namespace Game.ECS.Requests.Buffs;

/// <summary>Ends a kind of buff on everyone who has it.</summary>
public readonly record struct CancelBuffsAllRequest(string BuffKey);
