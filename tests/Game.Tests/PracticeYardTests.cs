/*
 * Plays short scripts in a headless game and judges them by what is logged or thrown. The
 * constructor hooks the log before a game starts, Play returns when the script is over, and only
 * then does Places read the walker's positions out of the collected entries. Each test has a data
 * folder of its own, which Dispose deletes.
 */
using System.Globalization;
using System.Numerics;
using Engine.Hosting;
using Engine.Hosting.Playing;
using Xunit;

namespace Game.Tests;

public sealed class PracticeYardTests : IDisposable
{
    readonly string data = Directory.CreateTempSubdirectory("hold-the-street").FullName;
    readonly List<LogEntry> log = [];

    public PracticeYardTests() => Log.Written += log.Add;

    public void Dispose()
    {
        // The event is static and outlives the test, so a handler left on it would go on filling
        // this list.
        Log.Written -= log.Add;
        Directory.Delete(data, recursive: true);
    }

    [Fact]
    public void Somebody_walks_round_the_crates_to_the_tapped_place()
    {
        Play("""
            where Walker
            tap "Far Corner"
            wait 8
            where Walker
            """);

        // One place for each "where", in the order of the script: the start, and the end after 8
        // seconds. The numbers are compared without tolerance.
        Assert.Equal([new Vector3(0, 0, -2.5f), new Vector3(2.5f, 0, 4.9f)], Places("Walker"));
        Assert.DoesNotContain(log, entry => entry.Level == LogLevel.Error);
    }

    [Fact]
    public void A_new_tap_on_the_way_changes_the_destination()
    {
        Play("""
            tap "Far Corner"
            wait 1
            tap 540,1500
            tap 540,1500
            wait 8
            where Walker
            """);

        // The walker starts at z = -2.5 and the far corner is at 4.9, so a negative Z shows that
        // the later tap won. Single also fails if "where" logged nothing.
        Assert.True(Places("Walker").Single().Z < 0, "the walker should have turned back");
    }

    /// <summary>
    /// EndsWith leaves open what stands before the line number in the message.
    /// </summary>
    [Theory]
    [InlineData("tap Nobody", "(1): there is no 'Nobody' on the screen")]
    [InlineData("wait 0.1\njump 3", "(2): 'jump' is none of tap, hold, drag, back, wait, see, shot, where")]
    [InlineData("hold Walker", "(1): 'hold' wants TARGET SECONDS")]
    public void A_wrong_script_ends_with_the_line_that_is_wrong(string script, string message)
    {
        var failure = Assert.ThrowsAny<Exception>(() => Play(script));
        Assert.IsNotType<NullReferenceException>(failure);
        Assert.EndsWith(message, failure.Message);
    }

    [Fact]
    public void A_second_game_on_the_same_data_says_so()
    {
        // Stands in for the first game by holding the folder while the second one starts.
        using var first = DataFolder.Open(data);
        var failure = Assert.Throws<StartFailedException>(() => Play("wait 1"));
        Assert.Contains("already running", failure.Message);
    }

    void Play(string script)
    {
        var path = Path.Combine(data, "test.play");
        File.WriteAllText(path, script);
        GameProgram.Play(GameOptions.Read(["--headless", "--data", data, "--seed", "1", "--play", path]));
    }

    /// <summary>
    /// Takes the last three words as X, Y and Z, so "Walker is at 0 0 -2.5" gives (0, 0, -2.5).
    /// Counting from the end lets a name contain spaces, but nothing may follow the numbers. The
    /// invariant culture keeps the point a decimal point on every machine.
    /// </summary>
    List<Vector3> Places(string name) =>
    [
        .. log
            .Where(entry => entry.Message.StartsWith($"{name} is at "))
            .Select(entry => entry.Message.Split(' ')[^3..].Select(number => float.Parse(number, CultureInfo.InvariantCulture)).ToArray())
            .Select(place => new Vector3(place)),
    ];
}
