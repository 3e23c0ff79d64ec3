/*
 * Checks the journal of service calls, a file with one JSON object on each line. Write takes a
 * call, and Flush or the hiding of the game brings it to disk. When the file grows too large, it
 * becomes the old one and a new file begins. The journal needs only the data folder, clock and
 * lifecycle of the host, so the application is opened but never started.
 */
using System.Text.Json;

namespace Velmora.Foundation.Tests.Services;

public sealed class ServiceJournalTests : IDisposable
{
    const int MostBytes = 512 * 1024;

    readonly TestApplication app = new();
    readonly ServiceJournal journal;

    public ServiceJournalTests() => journal = new(app.Host.Data, app.Host.Clock, app.Host.Lifecycle);

    /// <summary>
    /// Inside this class the name hides System.IO.Path.
    /// </summary>
    string Path => app.Host.Data.File("journal.jsonl");

    string OldPath => app.Host.Data.File("journal.old.jsonl");

    public void Dispose() => app.Dispose();

    [Fact]
    public void Each_call_is_a_line_of_json_and_nothing_is_missing_when_the_game_is_put_away()
    {
        journal.Write("social", "ActivateApp");
        journal.Write("analytics", "ReportEvent", new Dictionary<string, object?> { ["event"] = "\"quoted\"\nМарта" });
        // Nobody calls Flush here: hiding the game has to write the first two calls, and the
        // third, made while hidden, has to reach the file without another frame.
        app.Screen.IsHidden = true;
        app.Host.Frame();
        journal.Write("notifications", "Send");

        var lines = File.ReadAllLines(Path).Select(static line => JsonDocument.Parse(line).RootElement).ToArray();
        Assert.Equal(["ActivateApp", "ReportEvent", "Send"], lines.Select(static line => line.GetProperty("call").GetString()));
        Assert.Contains("Марта", File.ReadAllText(Path)); // for whoever opens the file
        // The line break in the value is escaped in the file, or ReadAllLines would have cut the
        // object in two.
        Assert.Equal("\"quoted\"\nМарта", lines[1].GetProperty("with").GetProperty("event").GetString());
        Assert.True(lines[0].GetProperty("time").TryGetDateTime(out _));
    }

    [Fact]
    public void It_never_outgrows_its_bound()
    {
        // The repeated text alone is 20,000 * 37 = 740,000 bytes, more than the 524,288 of one
        // file, so the journal has to change files at least once.
        for (var i = 0; i < 20_000; i++)
            journal.Write("analytics", "ReportEvent", "\"something that happens all the time\"");
        journal.Flush();
        Assert.InRange(new FileInfo(Path).Length, 1, MostBytes);
        // The lower bound shows that a file is put aside only when it is at least half full.
        Assert.InRange(new FileInfo(OldPath).Length, MostBytes / 2, MostBytes);
    }

    [Fact]
    public void A_disk_that_takes_nothing_disturbs_nobody()
    {
        // A folder in the place of the file makes each attempt to write fail. The second round
        // shows that the journal can still be used after the first failure.
        Directory.CreateDirectory(Path);
        journal.Write("social", "ActivateApp");
        journal.Flush();
        journal.Write("social", "ActivateApp");
        journal.Flush();
        Assert.Empty(app.Errors);
    }
}
