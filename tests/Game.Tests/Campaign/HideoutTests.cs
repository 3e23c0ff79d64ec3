/*
 * Tries each hideout twice, once unseen and once after an alarm, and checks who is lent for a
 * later mission. SneakInto puts the place into the first stealth mission and hands back a bot that
 * stands ready to fight there.
 */
namespace Game.Tests.Campaign;

/// The places where a hero sneaks alone in later chapters. They are tried with the first one's mission, so that only the place differs.
public sealed class HideoutTests : IDisposable
{
    readonly WholeGame game = new(preset: "hub");

    public void Dispose()
    {
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData("Backstage")]
    [InlineData("Cistern")]
    [InlineData("Crane Yard")]
    [InlineData("Furnace Hall")]
    [InlineData("Signal Station")]
    public void A_patient_hand_clears_it_unseen(string place)
    {
        var bot = SneakInto(place);

        // Stops at whichever comes first, so an alarm ends the attempt early and the assertion
        // tells the two apart.
        bot.FightUntil(() => game.Location.IsCleared || game.Location.AlarmRaised, longestSeconds: 90);

        Assert.Equal((true, false), (game.Location.IsCleared, game.Location.AlarmRaised));
    }

    [Theory]
    [InlineData("Backstage")]
    [InlineData("Cistern")]
    [InlineData("Crane Yard")]
    [InlineData("Furnace Hall")]
    [InlineData("Signal Station")]
    public void An_alarm_makes_it_a_hard_fight_that_is_won(string place)
    {
        var bot = SneakInto(place);
        // One kill is enough: the bot then stops acting, and the alarm has to come within 5 s.
        bot.FightUntil(() => game.Location.CurrentKillCount > 0);
        game.RunUntil(() => game.Location.AlarmRaised, seconds: 5);

        Assert.True(bot.Fight());
    }

    [Fact]
    public void Sefu_is_lent_to_whoever_has_yet_to_call_him()
    {
        game.EnterMission("Mission_3_7");

        var hero = Assert.Single(game.Heroes.CurrentSessionPlayerTeam);
        Assert.Equal(("Hero_Sefu", false), (hero.Key, hero.IsUnlocked));
    }

    Bot SneakInto(string place)
    {
        // The order matters: the content is changed first, the restart makes the game take it up,
        // and only then is the mission entered. The bot is made last, for the restarted game.
        game.ChangeContent("Configs/main/locations.txt", "Tax Yard", place);
        game.Restart();
        game.EnterMission("Mission_1_4");
        return new Bot(game);
    }
}
