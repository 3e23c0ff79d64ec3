/*
 * Puts each later hideout in the place of an early mission and lets a Bot play it twice: once
 * unseen, once after an alarm. SneakInto prepares both, and a separate test checks which hero is
 * lent for the real missions.
 */
namespace Game.Tests.Campaign;

/// <summary>The places where a hero sneaks alone in later chapters. They are tried with the first one's mission, so that only the place differs.</summary>
public sealed class HideoutTests : IDisposable
{
    readonly WholeGame game = new(preset: "hub");

    public static TheoryData<string> Places => ["Backstage", "Cistern", "Crane Yard", "Furnace Hall", "Signal Station"];

    public void Dispose()
    {
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    [Theory]
    [MemberData(nameof(Places))]
    public void A_patient_hand_clears_it_unseen(string place)
    {
        var bot = SneakInto(place);

        // Stops at either outcome, so a raised alarm fails the test at once instead of after 90
        // seconds.
        bot.FightUntil(() => game.Location.IsCleared || game.Location.AlarmRaised, longestSeconds: 90);

        Assert.Equal((true, false), (game.Location.IsCleared, game.Location.AlarmRaised));
    }

    [Theory]
    [MemberData(nameof(Places))]
    public void An_alarm_makes_it_a_hard_fight_that_is_won(string place)
    {
        var bot = SneakInto(place);
        bot.FightUntil(() => game.Location.CurrentKillCount > 0);
        // The first kill is what should raise the alarm, within five seconds. Only then does the
        // open fight begin.
        game.RunUntil(() => game.Location.AlarmRaised, seconds: 5);

        Assert.True(bot.Fight());
    }

    [Theory]
    [InlineData("Mission_3_7", "Hero_Sefu")]
    [InlineData("Mission_5_8", "Hero_Pilot")]
    public void Who_knows_the_place_is_lent_to_players_who_have_yet_to_call_them(string mission, string expected)
    {
        game.EnterMission(mission);

        var hero = Assert.Single(game.Heroes.CurrentSessionPlayerTeam);
        Assert.Equal((expected, false), (hero.Key, hero.IsUnlocked));
    }

    Bot SneakInto(string place)
    {
        // The config text must change before the restart, which loads it anew, and the mission is
        // entered last.
        game.ChangeContent("Configs/main/locations.txt", "Tax Yard", place);
        game.Restart();
        game.EnterMission("Mission_1_4");
        return new Bot(game);
    }
}
