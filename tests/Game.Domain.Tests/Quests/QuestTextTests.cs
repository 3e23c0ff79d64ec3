/*
 * Builds two text keys from each goal constant and reports those that the localizations lack.
 */
using Game.Domain.Tests.Definitions;

namespace Game.Domain.Tests.Quests;

[Trait("Checks", "Content")]
public class QuestTextTests
{
    // Every hero has a tier from the start.
    const string NeverAskedFor = "QUEST_GOAL_ONCE_max_heroes_tier_reached";

    [Fact]
    public void Whatever_a_quest_can_ask_for_has_a_text_for_once_and_for_more()
    {
        // Reflection finds the goals, so a new constant is covered without a change here. Each
        // public field must be a constant, or GetRawConstantValue throws.
        var goals = typeof(CoreConstants.QuestGoalProperties).GetFields().Select(static goal => goal.GetRawConstantValue());
        var texts = goals.SelectMany(static goal => new[] { $"QUEST_GOAL_{goal}", $"QUEST_GOAL_ONCE_{goal}" });
        Faults.AssertNone(texts.Except(AuthoredRows.Texts).Where(static text => text != NeverAskedFor).Select(static text => $"There is no text '{text}' in content/Localizations"));
    }
}
