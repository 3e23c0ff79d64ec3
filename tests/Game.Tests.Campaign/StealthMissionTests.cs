/*
 * Plays one stealth mission with a single hero, unseen or after an alarm, and checks the result,
 * the payment, the music and the way back to the hub. The constructor readies the game so that
 * this mission is next, and gives the same game to an OrdinaryPlayer for the way through the hub
 * and to a Bot for the fighting. RaiseAlarm is the shared start for the tests in which the hero is
 * noticed.
 */
using Engine.Audio;
using Game.Domain.Definitions;
using Game.Domain.Locations;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Units;

namespace Game.Tests.Campaign;

/// <summary>John alone in the tax office's yard, as somebody meets it who has won three missions.</summary>
public sealed class StealthMissionTests : IDisposable
{
    const string Mission = "Mission_1_4";

    readonly WholeGame game = new(preset: "hub");
    readonly OrdinaryPlayer player;
    readonly Bot bot;

    public StealthMissionTests()
    {
        game.Execute(new CompleteLocationCommand("Mission_1_3"));
        player = new OrdinaryPlayer(game) { TrainsHeroes = false };
        bot = new Bot(game);
    }

    /// <summary>
    /// Looked up at every read, as the scene may have changed in between. If the source is missing,
    /// the test fails here with an exception.
    /// </summary>
    SoundSource Band => game.Host.Scenes.Find("Sound Track Source")!.Get<SoundSource>()!;

    /// <summary>
    /// True while at least one entity is in the patrol state.
    /// </summary>
    bool IsOnTheWay => !game.World.Filter.With<HeroStates.Patrol>().Build().IsEmpty;

    public void Dispose()
    {
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_patient_hand_wins_unseen_and_is_paid_as_the_result_shows()
    {
        player.ReturnToHub();
        player.SetOut();
        Assert.Equal((Mission, "HeroAssaultJohn"), (game.Location.Key, Assert.Single(game.Heroes.CurrentSessionPlayerTeam).Key));
        // What is expected is fixed before the fight: the present Bucks plus the reward, and one
        // more copy of the hero.
        var (bucks, copies) = (game.Balance("Bucks") + game.Location.CurrencyRewards["Bucks"], game.Balance("HeroAssaultJohn_Copy") + 1);

        // Stops at an alarm too, so that the next assertion reports it at once instead of after 90
        // seconds.
        bot.FightUntil(() => game.Location.IsCleared || game.Location.AlarmRaised, longestSeconds: 90);
        Assert.False(game.Location.AlarmRaised);
        Assert.Equal(0, Band.Extra);
        game.RunUntil(() => game.Sees("leave"));
        player.ReturnToHub();

        Assert.Equal((bucks, copies), (game.Balance("Bucks"), game.Balance("HeroAssaultJohn_Copy")));
        player.SetOut();
        Assert.Equal("Mission_1_5", game.Location.Key);
    }

    [Fact]
    public void An_alarm_makes_it_a_hard_fight_that_an_untrained_hero_still_wins()
    {
        RaiseAlarm();
        game.RunFrames(2);
        Assert.Equal(1, Band.Extra);

        Assert.True(bot.Fight());
        // The hero must keep between 10 and 80 percent health: less would be too hard a fight,
        // more too easy.
        Assert.InRange(game.Heroes.Selected!.HealthRatio.ToDoubleUnsafe(), 0.1, 0.8);
        game.RunUntil(() => game.Location.IsCompletedOnce);
    }

    [Fact]
    public void Who_falls_after_an_alarm_may_try_again_unseen()
    {
        RaiseAlarm();
        game.DefeatSquad();
        player.ReturnToHub();

        Assert.Equal((false, true), (game.Location.IsCompletedOnce, game.Location.DefeatedOnce));
        player.SetOut();
        // The second try starts fresh, with no alarm and with full health.
        Assert.Equal((Mission, false, 1), (game.Location.Key, game.Location.AlarmRaised, game.Heroes.Selected!.HealthRatio.ToDoubleUnsafe()));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_pauses_can_go_on_or_leave_wherever_the_hero_is(bool isOnTheWay)
    {
        game.EnterMission(Mission);
        // The second condition matters for the false case: before any unit exists nobody patrols
        // either, and the wait would end too soon.
        game.RunUntil(() => IsOnTheWay == isOnTheWay && !game.World.Filter.With<UnitComponent>().Build().IsEmpty);
        game.Tap("pause");
        game.Run(3);
        game.Back();
        game.RunUntil(() => !game.Host.Clock.IsPaused);
        // Three seconds of pause must not have moved the hero from one state to the other.
        Assert.Equal(isOnTheWay, IsOnTheWay);
        bot.FightUntil(() => game.Location.CurrentKillCount > 0);

        game.LeaveBattle();
        game.RunUntil(() => game.Scene == SceneType.Hub);
        // Leaving after a kill records neither a win nor a defeat, and time runs at its normal
        // speed again.
        Assert.Equal((false, false, 1f), (game.Location.IsCompletedOnce, game.Location.DefeatedOnce, game.Host.Clock.TimeScale));
    }

    // By the first shot that others notice.
    void RaiseAlarm()
    {
        game.EnterMission(Mission);
        // The kill comes first, and the alarm has to follow within five seconds.
        bot.FightUntil(() => game.Location.CurrentKillCount > 0);
        game.RunUntil(() => game.Location.AlarmRaised, seconds: 5);
    }
}
