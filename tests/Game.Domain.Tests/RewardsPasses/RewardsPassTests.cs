/*
 * Follows a daily pass with three places through earning, collecting and restarting, next to a
 * second pass that never restarts. The balance of a currency is the progress, and a collect
 * command grants each reward reached so far and queues its drops, which count as Gems only after
 * OpenDrops. Completion is counted once all places are taken, and formulas can read it.
 */
using Engine.Reactive;
using Game.Domain.RewardsPasses;
using Velmora.ExpressionParser;

namespace Game.Domain.Tests.RewardsPasses;

public sealed class RewardsPassTests : IDisposable
{
    const string Key = CoreConstants.RewardsPass.DAILY_QUESTS_REWARDS;

    /// <summary>
    /// Progress marks are totals, not steps: the last reward needs 30 stars in all. The middle
    /// place has no drop, so it can be taken but gives nothing.
    /// </summary>
    readonly PlayedGame game = new PlayedGame(("reward_passes",
        """
        ---
        key: "Daily_Quests_Rewards"
        currency: "Daily_Stars"
        rewards: [{progress: 10, drop: {type: "currency", currency: "Gems", amount: 1}}, {progress: 20}, {progress: 30, drop: {type: "currency", currency: "Gems", amount: 5}, is_special: true}]
        restart_type: "Daily"
        ---
        key: "Special_Quests_Rewards"
        currency: "Pass_Card"
        rewards: [{progress: 5}]
        restart_type: "None"
        """)).Begin();

    readonly RewardsPassModel pass;

    public RewardsPassTests() => pass = game.Get<RewardsPassesModel>().Get(Key);

    public void Dispose() => game.Dispose();

    [Fact]
    public void Rewards_are_taken_as_far_as_the_player_has_come_and_counted_when_all_are()
    {
        // The name in the formula is made from the key of the pass, so tables can ask whether it
        // was ever completed.
        var condition = new FormulaPredicate($"{Key}_completed_once");
        var context = new FormulaContext<int>(Lifetime.Eternal, game.Get<AppSharedFormulaContext>());
        Assert.False(condition.Calc(context));

        game.Earn("Daily_Stars", 25);
        // 25 stars reach the marks at 10 and 20 but not the one at 30.
        Assert.Equal([true, true, false], pass.Rewards.Select(reward => reward.CanBeGranted));
        Collect();
        // Two places were taken, yet only the first holds a Gem. One place is still open, so the
        // pass isn't complete.
        Assert.Equal((1, false, false), (game.Balance("Gems"), pass.HasRewardsToCollect, pass.CompletedOnce));

        game.Earn("Daily_Stars", 5);
        Collect();
        // 25 + 5 reaches 30, and its 5 Gems join the 1 from before.
        Assert.Equal((6, true), (game.Balance("Gems"), pass.CompletedOnce));
        Assert.True(condition.Calc(context));
    }

    [Fact]
    public void A_new_day_takes_what_was_gathered_and_offers_the_rewards_again()
    {
        game.Earn("Daily_Stars", 30);
        Collect();
        game.Wait(TimeSpan.FromHours(23));
        // One hour of the day is left, which is 3600 seconds.
        Assert.Equal((false, 3600), (pass.CanBeRestarted, pass.SecondsUntilNextRestart));
        game.Wait(TimeSpan.FromHours(2));
        Assert.True(pass.CanBeRestarted);

        game.Execute(new RestartRewardsPassCommand(Key));
        // The restart empties the progress but keeps the memory of having been completed.
        Assert.Equal((0, false, true), (pass.Progress, pass.CanBeRestarted, pass.CompletedOnce));
        game.Earn("Daily_Stars", 10);
        Assert.True(pass.Rewards[0].CanBeGranted);
        // Its restart_type is "None", so the time that has passed makes no difference.
        Assert.False(game.Get<RewardsPassesModel>().Get("Special_Quests_Rewards").CanBeRestarted);
    }

    [Fact]
    public void What_was_taken_is_neither_given_nor_counted_again()
    {
        game.Earn("Daily_Stars", 30);
        for (var click = 0; click < 2; click++)
            game.Execute(new CollectRewardPassCommand(Key));
        game.Execute(new CollectAllRewardPassCommand(Key));
        // The drops stay unopened so that the queue can be counted: the rewards of 1 and 5 Gems
        // share a single entry, and the later commands add none.
        Assert.Equal((1, 1), (pass.Data.CompletedTimes.Value, game.Data.Drops.Dict.Count));

        // A place without a reward fills no box.
        game.Earn("Pass_Card", 5);
        game.Execute(new CollectRewardPassCommand("Special_Quests_Rewards"));
        Assert.Equal((true, 1), (game.Get<RewardsPassesModel>().Get("Special_Quests_Rewards").CompletedOnce, game.Data.Drops.Dict.Count));
    }

    void Collect()
    {
        game.Execute(new CollectRewardPassCommand(Key));
        game.OpenDrops();
    }
}
