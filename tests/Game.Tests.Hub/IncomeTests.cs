using Game.Domain.Definitions;
using Game.Domain.Items;
using Game.Domain.TimeRewards;
using Game.UI.Flows.Screens;
using Velmora;
using Velmora.GameProperties;
using Velmora.Numerics;
using static Game.Domain.GameProperties;

namespace Game.Tests.Hub;

public sealed class IncomeTests : IDisposable
{
    const float PosterSeconds = 5.5f;

    readonly WholeGame game = new(preset: "late");

    BigDouble Bucks => game.Balance("Bucks");

    TimeRewardModel Income => game.Get<TimeRewardsModel>().Get("Bucks");

    int Items => game.Get<ReceivedItemsModel>().Values.Count;

    public void Dispose()
    {
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void What_has_gathered_is_collected_once_however_often_the_button_is_clicked()
    {
        var before = Bucks;
        game.Sleep(hours: 3);
        var gathered = Income.AlwaysDropValue;
        Open();
        var button = game.Host.FindOnScreen("collect")!.Value;
        for (var i = 0; i < 6; i++)
            game.Click(button);
        TakeRewards();

        AssertClose(before + gathered, Bucks);
        Assert.Equal(1, Count(Ints.TimeRewardsCollectedCount));
        Assert.True(HubScreens.IsHubFree);

        Open();
        game.Click(button);
        game.Run(1);
        Assert.Equal((false, 1), (HubScreens.IsHubFree, Count(Ints.TimeRewardsCollectedCount)));
    }

    [Fact]
    public void The_screen_with_its_running_timers_costs_nothing()
    {
        game.Sleep(hours: 3);
        Open();
        game.Run(3);
        var root = App.Current.UserDataService.Root;
        var version = root.TransactionVersion;
        Assert.True(game.CalmsDown(200));
        Assert.Equal(version, root.TransactionVersion);
    }

    // Play time is recorded every minute, random rewards are drawn every ten minutes, and an offer comes and goes.
    [Fact]
    public void An_idle_hub_does_only_what_is_due()
    {
        const int Minutes = 12;
        game.Run(3);
        game.Hurry(10);
        var root = App.Current.UserDataService.Root;
        var version = root.TransactionVersion;
        game.Run(60 * Minutes);
        Assert.InRange(root.TransactionVersion - version, Minutes, Minutes + 12);
    }

    // Every morning the player collects and takes the free bonus, every evening they collect again, skip one advertisement and watch the next.
    [Fact]
    public void A_week_brings_what_the_limits_allow()
    {
        var (bucks, items) = (Bucks, Items);
        var minute = Income.Currency!.Gpm;
        for (var day = 0; day < 7; day++)
        {
            game.Sleep(hours: 13);
            Collect();
            Open();
            TakeBonus();
            Assert.False(Income.CanFreeMultCollect);
            Leave();

            game.Sleep(hours: 11.2f);
            Collect();
            if (day == 6)
                break;
            Open();
            WatchAndTake(seconds: 1);
            WatchAndTake(PosterSeconds);
            Leave();
        }

        AssertClose(bucks + minute * 60 * (14 * Income.MaxRewardTimerHour + 2 * 7 + 2 * 6), Bucks);
        Assert.Equal((14, 6), (Count(Ints.TimeRewardsCollectedCount), Count(Ints.AdWatchedCount)));
        // Random rewards are drawn every ten minutes until the limit, also for the hours of a bonus. What the last night brings is not collected yet.
        var tries = 6 * (13 * Income.MaxRewardTimerHour + 2 * 13);
        var expected = tries * game.Get<TimeRewardsModel>().Values.Where(reward => reward.RewardType == RewardTypes.Item).Sum(reward => reward.RandomDropChance);
        Assert.InRange(Items - items, expected * 0.7, expected * 1.3);
    }

    [Fact]
    public void Whoever_has_watched_for_a_bonus_waits_ten_minutes_for_the_next()
    {
        Open();
        TakeBonus();
        WatchAndTake(PosterSeconds);
        game.Sleep(hours: 9 / 60f);
        game.Click(game.Host.FindOnScreen("watch_ad_and_collect")!.Value);
        game.Run(0.5f);
        Assert.False(game.Host.Clock.IsPaused);

        game.Sleep(hours: 1 / 60f);
        WatchAndTake(PosterSeconds);
        Assert.Equal(2, Count(Ints.AdWatchedCount));
    }

    static void AssertClose(BigDouble expected, BigDouble actual) => Assert.Equal(1, (actual / expected).ToDoubleUnsafe(), 0.001);

    int Count(IntGamePropertyName counter) => game.Get<GamePropertiesModel>().Get(counter);

    void Open()
    {
        game.World.InitiateFlow(new OpenPassiveIncomeMenuFlow());
        game.Run(0.5f);
    }

    void Leave()
    {
        game.Back();
        game.Run(0.5f);
        Assert.True(HubScreens.IsHubFree);
    }

    void Collect()
    {
        Open();
        game.Tap("collect");
        TakeRewards();
    }

    void TakeBonus()
    {
        var button = game.Host.FindOnScreen("watch_ad_and_collect")!.Value;
        game.Click(button);
        game.Click(button);
        TakeRewards();
    }

    void WatchAndTake(float seconds)
    {
        game.Tap("watch_ad_and_collect");
        game.Run(seconds);
        game.Tap("close");
        game.Run(0.5f);
        if (seconds >= PosterSeconds)
            TakeRewards();
    }

    void TakeRewards()
    {
        game.Tap("button");
        game.Run(1);
    }
}
