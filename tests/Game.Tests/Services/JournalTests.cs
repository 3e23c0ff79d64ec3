/*
 * Plays a little and then reads the journal file to see which events the game reported and with
 * what parameters. ReadEvents restarts the game and groups the journal's lines by event name, so
 * the tests call it after their actions are done.
 */
using System.Text.Json.Nodes;
using Game.Domain.Skills;
using Game.UI.Flows.Heroes;
using Velmora;

namespace Game.Tests.Services;

public sealed class JournalTests : IDisposable
{
    readonly WholeGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_mission_can_be_read_in_the_journal()
    {
        // Read before the battle, since the event must carry the power the team went in with. The
        // fraction is cut off.
        var power = (long)game.Heroes.SessionTeamPowerRating.ToDoubleUnsafe();
        game.WinBattle();
        game.Tap("leave");
        game.Run(1);
        var events = ReadEvents();
        Assert.EndsWith(""","installer":"","playtime":0}""", events["boot_time"].First());
        Assert.Equal("""{"campaign_level_number":1,"playtime":0}""", Assert.Single(events["mission_start_1"]));
        Assert.Equal($$"""{"result":"yes","campaign_level_number":1,"team_power":{{power}},"playtime":0}""", Assert.Single(events["mission_win"]));
        Assert.Equal("""{"playtime":0}""", Assert.Single(events["campaign_1"]));
        Assert.Contains("""{"command":"CompleteLocationCommand"}""", events["command"]);
        Assert.NotEmpty(events["route"]);
        Assert.Empty(events["flow_initiate_failed"]);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_link_that_is_opened_while_the_game_runs_is_followed_once()
    {
        game.Host.Lifecycle.OpenLink("game://hub");
        game.Run(1);
        // Single fails on a link that was lost as well as on one that was followed twice.
        Assert.Equal("""{"url":"game://hub","playtime":0}""", Assert.Single(ReadEvents()["deeplink"]));
    }

    [Fact]
    public void What_a_player_reads_about_skills_is_nobodys_business()
    {
        game.EnterHub();
        var skill = game.Get<SkillsModel>().Values.First(static skill => skill.Key == "LongBurst"); // its text reads a buff
        game.World.InitiateFlow(new OpenSkillIMenuFlow(skill.Guid, skill.Hero!.Guid));
        game.Run(1);
        Assert.True(game.Reads("SKILL_NAME_LongBurst"));
        // The text has been shown by now, so any command used to work out its numbers has run.
        // None with "Preview" in its name may have been reported.
        Assert.DoesNotContain(ReadEvents()["command"], static command => command.Contains("Preview"));
    }

    // What the game reported until now. It is written when the game ends.
    ILookup<string, string> ReadEvents()
    {
        // The path is taken before the restart, from the host that is still running.
        var path = game.Host.Data.File("journal.jsonl");
        game.Restart();
        // Lines with other calls are left out. A lookup gives an empty sequence for an event that
        // never came, so a test can ask for its absence without a check for the key.
        return File.ReadLines(path)
            .Select(static line => JsonNode.Parse(line)!)
            .Where(static line => (string?)line["call"] == "ReportEvent")
            .Select(static line => line["with"]!)
            .ToLookup(static report => (string)report["event"]!, static report => report["parameters"]!.ToJsonString());
    }
}
