/*
 * Checks that saved times survive a clock that was set back. The first test stamps several
 * cooldowns 100 days ahead, turns the clock back, begins the game again and expects ordinary
 * waiting times. The second walks the whole saved data by reflection, puts each time it finds into
 * the future, and expects one RevalidateTimesCommand to bring them all back. A newly added time is
 * therefore covered without a change here.
 */
using Game.Domain.Definitions;
using Game.Domain.Quests;
using Game.Domain.RewardsPasses;
using Game.Domain.Store;
using Game.Domain.TimeRewards;
using Velmora;
using Velmora.Numerics;
using Velmora.Purchasing;
using Velmora.UserData;

namespace Game.Domain.Tests.TimeRewards;

public class ClockTests
{
    [Fact]
    public void A_clock_that_was_set_back_keeps_nobody_waiting_for_longer_than_usual()
    {
        using var game = new PlayedGame().Begin();
        var gift = game.Get<StoreGiftsModel>().Get("Gems_Gift");
        var income = game.Get<TimeRewardsModel>().Get("Bucks");
        var quest = game.Get<QuestsModel>().Values.First(quest => quest.RestartType == QuestRestartType.Daily);
        var pass = game.Get<RewardsPassesModel>().Get(CoreConstants.RewardsPass.DAILY_QUESTS_REWARDS);

        var (stats, time) = (game.Data.UserStats, game.Get<ITimeService>());

        game.Wait(TimeSpan.FromDays(100));
        game.Execute(new CollectStoreGiftCommand(gift.Key));
        game.Execute(new CollectTimeRewardsCommand());
        game.Execute(new StartQuestCommand(quest.Key));
        game.Execute(new RestartRewardsPassCommand(pass.Key));
        // These two dates are written directly, so that they too carry the later clock.
        game.Change(() => stats.FirstOpenTime.Value = stats.LastPlayedDaysCountUpdateDate.Value = time.Now);
        game.Wait(TimeSpan.FromDays(-100));
        // Begin runs a second time because the game must now start with saved times that lie 100
        // days ahead of its clock.
        game.Begin();
        Assert.Equal((false, false, false, false), Ready());
        Assert.Equal((0, 0), Age());

        // 25 hours is just over a day: daily waits have run out, and 25 / 24 cut to a whole number
        // gives an age of 1. Times left 100 days ahead would still block all four.
        game.Wait(TimeSpan.FromHours(25));
        Assert.Equal((true, true, true, true), Ready());
        Assert.Equal((1, 1), Age());

        (bool, bool, bool, bool) Ready() => (gift.IsReady, income.CanCollect, quest.CanBeRestarted, pass.CanBeRestarted);

        // Days since the game was first opened, and since a day of play was last counted.
        (int, int) Age() => ((int)(time.Now - stats.FirstOpenTime.Value).TotalDays, (int)(time.Now - stats.LastPlayedDaysCountUpdateDate.Value).TotalDays);
    }

    [Fact]
    public void No_saved_time_stays_in_the_future()
    {
        using var game = new PlayedGame().Begin();
        var times = new List<(string Name, UdValue<GameTime> Time)>();
        // The search runs inside Change because it may create records, not only because the times
        // are written.
        game.Change(() =>
        {
            FindTimes(game.Data, "", times);
            foreach (var (_, time) in times)
                time.Value = game.Get<ITimeService>().Now.Add(TimeSpan.FromDays(100));
        });
        game.Execute(new RevalidateTimesCommand());
        // Records of one collection share a path without their key, so Distinct names each
        // forgotten property once.
        var forgotten = times.Where(time => game.Get<ITimeService>().InFuture(time.Time.Value)).Select(static time => time.Name).Distinct().ToArray();
        Assert.True(forgotten.Length == 0, $"RevalidateTimesCommand forgets {string.Join(", ", forgotten)}");
    }

    // Empty collections get a record, so that its times are seen too.
    static void FindTimes(object record, string path, List<(string, UdValue<GameTime>)> times)
    {
        // MyParent is left out because it leads back up to the holder, and the recursion would not
        // end.
        foreach (var property in record.GetType().GetProperties().Where(static property => property.Name != nameof(UdObjectBase.MyParent)))
            switch (property.GetValue(record))
            {
                // Cases are tried from the top, so this exemption has to stand before the general
                // ones for objects and collections.
                case UdPurchasesRepo: // the date on a receipt keeps nobody waiting
                    break;
                case UdValue<GameTime> time:
                    times.Add((path + property.Name, time));
                    break;
                case UdObject child:
                    FindTimes(child, $"{path}{property.Name}.", times);
                    break;
                case UdBranch collection:
                    // The type of the records is known only at run time, so Count, Create and the
                    // enumeration are bound dynamically.
                    dynamic records = collection;
                    if (records.Count == 0)
                        records.Create("x");
                    foreach (var one in records)
                        FindTimes(one, $"{path}{property.Name}.", times);
                    break;
            }
    }
}
