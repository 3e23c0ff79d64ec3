using Engine.Hosting;

namespace Game.Tests;

public sealed class PlayScriptTests : IDisposable
{
    readonly string data = Directory.CreateTempSubdirectory("hold-the-street").FullName;
    readonly List<LogEntry> log = [];

    public PlayScriptTests() => Log.Written += log.Add;

    public void Dispose()
    {
        Log.Written -= log.Add;
        Directory.Delete(data, recursive: true);
    }

    [Theory]
    [InlineData("tap Nobody", "(1): there is no 'Nobody' on the screen")]
    [InlineData("wait 0.1\njump 3", "(2): 'jump' is none of tap, hold, drag, press, move, release, back, wait, see, await, shot, where")]
    [InlineData("hold Pause", "(1): 'hold' wants TARGET SECONDS")]
    public void A_wrong_script_ends_with_the_line_that_is_wrong(string script, string message)
    {
        var failure = Assert.ThrowsAny<Exception>(() => Play(script));
        Assert.IsNotType<NullReferenceException>(failure);
        Assert.EndsWith(message, failure.Message);
    }

    [Fact]
    public void A_second_game_on_the_same_data_says_so()
    {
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
}
