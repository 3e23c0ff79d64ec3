/*
 * Has the same members as QuestRestartType but is a separate type.
 */
namespace Game.Domain.Definitions;

public enum RewardsRestartType
{
    None,
    Daily,
    Weekly,
}
