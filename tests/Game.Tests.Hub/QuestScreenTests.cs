/*
 * Plays through the quests screen: finishing quests, collecting the row of rewards, daily and
 * weekly restarts, changed content and idling. Every test starts without daily or weekly stars, so
 * balances can be compared with plain numbers. Finishing a quest or collecting a reward brings up
 * a window that TakeReward has to close before the next step. Dispose fails the test if the game
 * recorded any error.
 */
using Engine.Canvas.Pictures;
using Game.Domain;
using Game.Domain.Definitions;
using Game.Domain.Quests;
using Game.Domain.RewardsPasses;
using Game.UI.Flows.Screens;
using Velmora;
using Velmora.GameProperties;
using static Game.Domain.GameProperties;

namespace Game.Tests.Hub;

public sealed class QuestScreenTests : IDisposable
{
    const string Stars = "Daily_Stars";
    const string DailyPass = CoreConstants.RewardsPass.DAILY_QUESTS_REWARDS;

    readonly WholeGame game = new(preset: "late");

    public QuestScreenTests()
    {
        game.Have(Stars, 0);
        game.Have("Weekly_Stars", 0);
        game.Run(1);
    }

    RewardsPassModel Pass => game.Get<RewardsPassesModel>().Get(DailyPass);

    public void Dispose()
    {
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Five_quests_and_their_row_pay_once_however_fast_the_player_clicks()
    {
        ReachAllGoals();
        Open();
        for (var quest = 0; quest < 5; quest++)
        {
            // The button is looked up once and clicked four times, so the later clicks meet a
            // quest that is already being finished.
            var button = game.Host.FindOnScreen("finish")!.Value;
            for (var click = 0; click < 4; click++)
                game.Click(button);
            TakeReward();
            // The surplus clicks must not have closed the screen as well.
            Assert.False(HubScreens.IsHubFree);
        }
        // One of them is a fight beside the road, which pays twice as much.
        Assert.Equal((140, 5), (game.Balance(Stars), Count(Ints.DailyQuestsCompletedCount)));

        // Read before the clicks, so that the check below sees the gain alone: 10 gems and one
        // completion for four clicks.
        var gems = game.Balance("Gems");
        var collect = game.Host.FindOnScreen("collect_all")!.Value;
        for (var click = 0; click < 4; click++)
            game.Click(collect);
        TakeReward();
        Assert.Equal((gems + 10, 1), (game.Balance("Gems"), Pass.Data.CompletedTimes.Value));
        Assert.False(game.Sees("collect_all"));

        game.Back();
        game.Run(0.5f);
        Assert.True(HubScreens.IsHubFree);
    }

    [Fact]
    public void Quests_and_rows_begin_anew_every_day_and_every_week()
    {
        var boosters = game.Balance("Boosters");
        // Weekly quests are finished just once, so their stars can only stay or be reset during
        // the days that follow.
        FinishAll(QuestRestartType.Weekly);
        for (var day = 1; day <= 8; day++)
        {
            FinishAll(QuestRestartType.Daily);
            // Before day 8 seven sleeps have passed, 7 * 24.1 = 168.7 hours, just over the 168 of
            // a week, so the weekly stars are gone.
            Assert.Equal((200, day < 8 ? 200 : 0), (game.Balance(Stars), game.Balance("Weekly_Stars")));
            Open();
            game.Tap("collect_all");
            TakeReward();
            game.Back();
            game.Sleep(hours: 24.1f);
            Assert.Equal(0, game.Balance(Stars));
        }
        // Eight daily quests on each of eight days make 64, and each day's row adds 3 boosters.
        Assert.Equal((8, 64, boosters + 8 * 3), (Pass.Data.CompletedTimes.Value, Count(Ints.DailyQuestsCompletedCount), game.Balance("Boosters")));
        Assert.All(game.Get<QuestsModel>().Values, quest => Assert.True(quest.IsActive));
    }

    [Fact]
    public void A_row_begins_anew_while_the_player_watches_its_countdown()
    {
        game.Have(Stars, 20);
        Open();
        game.Tap("reward");
        TakeReward();
        Assert.True(Pass.Rewards[0].IsGranted);
        // 0.0005 hours are 1.8 seconds: the sleep ends just before the restart, and the five
        // seconds below carry the open screen across it.
        game.Sleep(Pass.SecondsUntilNextRestart / 3600f - 0.0005f);
        Assert.Equal(20, game.Balance(Stars));
        game.Run(5);
        Assert.Equal((0, false), (game.Balance(Stars), Pass.Rewards[0].IsGranted));
    }

    [Fact]
    public void A_quest_can_ask_for_savings_and_quests_and_rows_can_pay_equipment()
    {
        game.ChangeContent(
            "Configs/main/quests.txt",
            """
            key: "Daily_Campaigns_Missions"
            property_goals: {campaign_missions_completed: 3}
            drops: [{type: "currency", currency: "Daily_Stars", amount: 20}]
            """,
            """
            key: "Daily_Savings"
            currency_goals: {Gems: 50}
            drops: [{type: "item", item: "any_legs"}]
            """);
        game.ChangeContent("Configs/main/reward_passes.txt", """{type: "currency", currency: "Boosters", amount: 1}""", """{type: "item", item: "any_shoes"}""");
        // The savings goal counts from these 100 gems. A balance of 80 is below them and shows 0,
        // while 130 shows 30. Both content changes and this balance must be in place before the
        // restart.
        game.Have("Gems", 100);
        game.Restart();
        Open();
        Assert.All(["Legs", "Shoes"], picture => Assert.Contains(game.Shown().OfType<Picture>(), shown => shown.Art?.Name == picture));
        Assert.True(game.Sees("Save up 50 [i:Gems]"));

        foreach (var (gems, progress) in new[] { (80, "0 / 50"), (130, "30 / 50") })
        {
            game.Have("Gems", gems);
            game.RunFrames(2);
            Assert.True(game.Sees(progress), progress);
        }
    }

    [Fact]
    public void The_screen_with_its_running_timer_costs_nothing()
    {
        game.Have(Stars, 50);
        Open();
        game.Run(3);
        var root = App.Current.UserDataService.Root;
        // Read after the screen has had time to settle, so a different version at the end means
        // that idling wrote user data.
        var version = root.TransactionVersion;
        Assert.True(game.CalmsDown(200));
        Assert.Equal(version, root.TransactionVersion);
    }

    int Count(IntGamePropertyName counter) => game.Get<GamePropertiesModel>().Get(counter);

    void ReachAllGoals() => game.Execute(new CompleteAllQuestsCheatCommand());

    void FinishAll(QuestRestartType type)
    {
        // Goals have to be reached before the finish commands. This reaches those of all quests,
        // but only quests of the given type are finished.
        ReachAllGoals();
        foreach (var quest in game.Get<QuestsModel>().Values.Where(quest => quest.RestartType == type))
        {
            game.Execute(new FinishQuestCommand(quest.Key));
            TakeReward();
        }
    }

    void Open()
    {
        game.World.InitiateFlow(new OpenQuestsMenuFlow());
        game.Run(1);
    }

    void TakeReward()
    {
        game.Tap("button");
        game.Run(0.5f);
    }
}
