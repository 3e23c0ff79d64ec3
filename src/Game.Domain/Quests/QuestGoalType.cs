/*
 * Tells whether a goal reads a currency or a game property.
 */
namespace Game.Domain.Quests;

public enum QuestGoalType
{
    Currency,
    GameplayProperty,
}
