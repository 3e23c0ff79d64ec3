namespace Game.ECS.Requests.Buffs;

/// Ends a kind of buff on everyone who has it.
public readonly record struct CancelBuffsAllRequest(string BuffKey);
