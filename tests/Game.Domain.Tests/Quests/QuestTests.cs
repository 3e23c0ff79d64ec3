/*
 * Takes two made-up quests through their life: start, check of the goals, finish, reward and
 * restart. Starting fixes the point from which goals count, the check command records which are
 * achieved, and finishing is refused with a logged error until all of them are. A currency goal
 * and a counter measure what was gained since the start, while the hero tier goal also counts what
 * was reached before.
 */
using Game.Domain.Quests;
using Velmora.GameProperties;

namespace Game.Domain.Tests.Quests;

public sealed class QuestTests : IDisposable
{
    readonly PlayedGame game = new PlayedGame(("quests",
        """
        ---
        key: "Fights"
        property_goals: {campaign_missions_started: 3}
        drops: [{type: "currency", currency: "Gems", amount: 5}]
        restart_type: "Daily"
        ---
        key: "Savings"
        property_goals: {max_heroes_tier_reached: 6}
        currency_goals: {Bucks: 100}
        drops: [{type: "currency", currency: "Gems", amount: 1}]
        """)).Begin();

    readonly QuestsModel quests;
    readonly QuestsGoalsModel goals;

    public QuestTests()
    {
        quests = game.Get<QuestsModel>();
        goals = game.Get<QuestsGoalsModel>();
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_goal_counts_from_the_start_of_the_quest()
    {
        // These ten come before the start, so they don't help towards the three that are asked
        // for.
        Fight(10);
        Start("Fights");
        Fight(2);
        Check();
        // Only 2 of 3 fights count so far; the refusal goes to the log and throws nothing.
        game.Execute(new FinishQuestCommand("Fights"));
        Assert.Equal(["Quest goal - campaign_missions_started is not achieved"], game.Errors);

        Fight(1);
        Check();
        game.Execute(new FinishQuestCommand("Fights"));
        // The second attempt must log an error and queue no drop, which is why the balance is 5
        // and not 10.
        game.Execute(new FinishQuestCommand("Fights"));
        game.OpenDrops();
        Assert.Equal(5, game.Balance("Gems"));
        Assert.Equal("Quest was finished", game.Errors[^1]);
        Assert.Equal(1, game.Get<GamePropertiesModel>().Get(Domain.GameProperties.Ints.DailyQuestsCompletedCount));
    }

    [Fact]
    public void What_was_reached_once_may_be_spent_and_a_tier_counts_whenever_it_was_reached()
    {
        game.Earn("Bucks", 50);
        Start("Savings");
        // The tier was reached before the quest and is complete at once, while the 50 Bucks earned
        // earlier count as 0.
        Assert.Equal([(6, 6), (0, 100)], goals.Get("Savings").Goals.Select(goal => (goal.CurrentAmount, goal.TargetAmount)));

        game.Earn("Bucks", 100);
        Check();
        game.Change(() => game.Data.Currencies.Get("Bucks").RemoveAmount(120));
        Check();
        // Since the start 100 came in and 120 went out, hence -20. The goal stays achieved because
        // the check before the spending had recorded it.
        Assert.Equal(-20, goals.Get("Savings").Goals[1].CurrentAmount);
        Assert.Equal(["max_heroes_tier_reached", "Bucks"], quests.Get("Savings").Data.AchievedGoals);
        Assert.True(goals.Get("Savings").CanBeFinished);
    }

    [Fact]
    public void A_daily_quest_comes_again_a_day_after_its_start_but_not_before_it_is_finished()
    {
        var quest = quests.Get("Fights");
        // A quest that was never started counts as ready for a restart.
        Assert.True(quest.CanBeRestarted);
        Start("Fights");
        game.Wait(TimeSpan.FromHours(23));
        Assert.False(quest.CanBeRestarted);
        game.Wait(TimeSpan.FromHours(2));
        // After 25 hours the period is over, but the first round is unfinished, so the quest still
        // can't be started.
        Assert.Equal((true, false), (quest.CanBeRestarted, quest.CanBeStarted));

        // Meets the goals without playing; the quest still has to be finished by its own command
        // before it can start again.
        game.Execute(new CompleteAllQuestsCheatCommand());
        game.Execute(new FinishQuestCommand("Fights"));
        Start("Fights");
        // The new round begins with no goals achieved, or it could be finished at once.
        Assert.Equal((true, false), (quest.IsActive, goals.Get("Fights").CanBeFinished));
        // This row has no restart_type, so it never comes due and has no time for it.
        Assert.Equal((false, default), (quests.Get("Savings").CanBeRestarted, quests.Get("Savings").NextRestartTime));
    }

    void Start(string key) => game.Execute(new StartQuestCommand(key));

    void Check() => game.Execute(new CheckQuestGoalsCommand());

    /// <summary>
    /// Raises the counter behind campaign_missions_started directly; no battle takes place.
    /// </summary>
    void Fight(int times) => game.Execute(new IncrementGamePropertyIntCommand(Domain.GameProperties.Ints.CampaignMissionStartCount, times));
}
