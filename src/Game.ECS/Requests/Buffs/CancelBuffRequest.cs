/*
 * Asks to end one buff by guid; CancelBuffsAllRequest goes by key.
 */
namespace Game.ECS.Requests.Buffs;

public readonly record struct CancelBuffRequest(string BuffGuid);
