/*
 * Plays through time rewards with small tables of its own: a steady income of 5 Bucks a minute and
 * two random rewards, each limited to two hours. The tests move the clock with Wait, run commands
 * and then read the reward models or the queued drops. Random rewards are given only after their
 * check command has run, so a test that wants them executes it before collecting. xUnit builds the
 * class anew for each case, so no case sees another's clock or data.
 */
using Game.Domain.TimeRewards;
using Velmora;
using Velmora.DropSystem;
using Velmora.GameProperties;

namespace Game.Domain.Tests.TimeRewards;

public sealed class TimeRewardTests : IDisposable
{
    // At level 1 each draw of a random reward succeeds.
    readonly PlayedGame game = new PlayedGame(
        ("currencies",
            """
            ---
            key: "Bucks"
            gpm: "5"
            ---
            key: "Boosters"
            gpm: "0"
            """),
        ("time_rewards",
            """
            ---
            key: "Bucks"
            currency_key: "Bucks"
            max_reward_timer_hour: 2
            gpm_multiplier: "time_multiplier_minutes"
            min_required_amount: 1
            ---
            key: "Boosters"
            currency_key: "Boosters"
            max_reward_timer_hour: 2
            min_required_amount: 1
            is_random: true
            target_level: 1
            weight_modifier: 0.005
            ---
            key: "Items"
            reward_type: "Item"
            item_rarity: "Rare"
            max_reward_timer_hour: 2
            min_required_amount: 1
            is_random: true
            target_level: 1
            weight_modifier: 0.005
            """)).Begin();

    /// <summary>
    /// Set in the constructor, since a field initializer cannot read another instance field.
    /// </summary>
    readonly TimeRewardsModel rewards;

    public TimeRewardTests() => rewards = game.Get<TimeRewardsModel>();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// At 5 a minute, 5 minutes give 25 and 30 give 150. 300 minutes would give 1500, but the limit
    /// of two hours holds it at 120 * 5 = 600.
    /// </summary>
    [Theory]
    [InlineData(5, 25, false)]
    [InlineData(30, 150, true)]
    [InlineData(300, 600, true)]
    public void Income_gathers_up_to_a_limit_and_can_be_taken_after_ten_minutes(int minutes, double bucks, bool canCollect)
    {
        game.Wait(TimeSpan.FromMinutes(minutes));
        Assert.Equal(bucks, rewards.Get("Bucks").AlwaysDropValue.ToDoubleUnsafe(), 0.1);
        Assert.Equal(canCollect, rewards.AnyRewardCanBeCollected);
    }

    [Fact]
    public void Luck_is_tried_for_each_interval_that_began()
    {
        var boosters = rewards.Get("Boosters");
        Assert.True(boosters.RandomRewardInCooldown);
        game.Wait(TimeSpan.FromMinutes(25));
        Assert.False(boosters.RandomRewardInCooldown);
        game.Execute(new CheckRandomlyGeneratedTimeRewardsCommand("Boosters"));
        // With a draw every ten minutes, 25 minutes have begun three intervals, at 0, 10 and 20.
        // The next begins at 30, which leaves 5 minutes of cooldown.
        Assert.Equal(3, boosters.RandomGeneratedCurrencyAmount);
        Assert.Equal(5, boosters.RandomDropCheckCooldown.TotalMinutes, 0.01);

        // Three more hours go past the two-hour limit, and the reward counts as in cooldown
        // although the 5 minutes are long over.
        game.Wait(TimeSpan.FromHours(3));
        Assert.True(boosters.RandomRewardInCooldown);
    }

    [Fact]
    public void Everything_that_has_gathered_comes_in_one_box_and_begins_anew()
    {
        game.Wait(TimeSpan.FromMinutes(25));
        game.Execute(new CheckRandomlyGeneratedTimeRewardsCommand("Items"));
        game.Execute(new CollectTimeRewardsCommand());
        // There is nothing left for a second click.
        game.Execute(new CollectTimeRewardsCommand());

        var box = Assert.Single(game.QueuedDrops());
        // Boosters are missing because their check was not executed.
        Assert.Equal(["Bucks", "Items"], box.LootBoxDrops.Select(drop => drop.ItemKey));
        // The second drop is itself a box, and each of its three entries holds 3 items, in line
        // with three draws.
        Assert.Equal([3, 3, 3], box.LootBoxDrops[1].LootBoxDrops.Select(item => item.IntAmount));
        Assert.DoesNotContain(rewards.Values, reward => reward.HasReward);
        // The count stays at 1, so the second, empty collection is not counted.
        Assert.Equal(1, game.Get<GamePropertiesModel>().Get(Domain.GameProperties.Ints.TimeRewardsCollectedCount));
    }

    [Fact]
    public void The_bonus_is_worth_hours_and_is_free_once_a_day()
    {
        var drops = game.Host.World.Execute(new CalculateMultTimeRewardDropCommand(2), default(IReadOnlyList<Drop>)!);
        // Two hours of income are 2 * 60 * 5 = 600 Bucks, and 120 minutes hold 12 draws of
        // Boosters. The remaining 12 of the 14 drops match one item for each draw of Items.
        Assert.Equal([("Bucks", 600), ("Boosters", 12)], drops.Take(2).Select(drop => (drop.ItemKey, drop.BigDoubleAmount)));
        Assert.Equal(14, drops.Count);

        var bucks = rewards.Get("Bucks");
        Assert.True(bucks.CanFreeMultCollect);
        game.Execute(new UpdateFreeMultCollectTimerCommand());
        Assert.False(bucks.CanFreeMultCollect);
        game.Wait(TimeSpan.FromHours(24.1));
        Assert.True(bucks.CanFreeMultCollect);
    }
}
