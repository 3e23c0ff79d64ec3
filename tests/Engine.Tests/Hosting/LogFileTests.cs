/*
 * Plays whole runs of a game in a temporary folder and reads the log files they leave. Run holds
 * the data folder and a log while its action writes through the static Log. The next run moves the
 * file to log.old.txt.
 */
using Engine.Hosting;

namespace Engine.Tests.Hosting;

public sealed class LogFileTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("log").FullName;

    string Newer => File.ReadAllText(Path.Combine(folder, "log.txt"));

    string Older => File.ReadAllText(Path.Combine(folder, "log.old.txt"));

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Each_run_keeps_its_errors_and_those_of_the_run_before()
    {
        Run(static () => Log.Exception(new InvalidOperationException("The cause"), "The first run failed"));
        Run(static () => Log.Info("All is well"));

        // Without (?s) a dot matches no line break, so sentence, exception and cause must share a
        // line.
        Assert.Matches("The first run failed.*InvalidOperationException.*The cause", Older);
        Assert.StartsWith("Game on ", Newer[20..]);
        Assert.DoesNotContain("All is well", Newer);
    }

    [Fact]
    public void A_second_start_adds_its_sentence_and_moves_nothing()
    {
        Run(() =>
        {
            // Run still holds the folder here, so opening it again throws, and that message is
            // appended to the log of the running game.
            Log.Error("The first game has a fault");
            LogFile.AppendTo(folder, Assert.Throws<StartFailedException>(() => DataFolder.Open(folder)).Message);
        });

        Assert.Matches("(?s)has a fault.*already running", Newer);
        Assert.False(File.Exists(Path.Combine(folder, "log.old.txt")));
    }

    [Fact]
    public void A_flood_of_errors_stays_bounded_and_keeps_its_cause_and_its_end()
    {
        var filler = new string('x', 10_000);
        Run(() =>
        {
            Log.Error("The cause");
            // Ten million characters go in, but both files together may hold 2.2 million.
            for (var i = 0; i < 1000; i++)
                Log.Error(filler);
            Log.Error("The end");
        });

        Assert.Contains("The cause", Older);
        Assert.Contains("The end", Newer);
        Assert.InRange(Newer.Length + Older.Length, 0, 2_200_000);
    }

    [Fact]
    public void A_log_that_cannot_be_written_costs_nothing_else()
    {
        // A directory with something in it takes the place of each file, so neither can be
        // written.
        Directory.CreateDirectory(Path.Combine(folder, "log.txt", "taken"));
        Directory.CreateDirectory(Path.Combine(folder, "log.old.txt", "taken"));
        Run(static () => Log.Error("Nobody reads this"));
    }

    void Run(Action play)
    {
        // Disposed in reverse order: the log closes before the folder is released.
        using var data = DataFolder.Open(folder);
        using var log = new LogFile(data, "Game");
        play();
    }
}
