/*
 * Names how a quest restarts; None is zero and the default.
 */
namespace Game.Domain.Definitions;

public enum QuestRestartType
{
    None,
    Daily,
    Weekly,
}
