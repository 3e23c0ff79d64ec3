/*
 * Starts the whole program headless on a temporary folder and checks that each way to fail ends in
 * an exception whose message tells the cause. The script tests go through Play, which writes the
 * script to a file and runs it; the others build their own options. xUnit makes a new instance for
 * each case, so no case sees another's folder.
 */
using Engine.Hosting;
using Engine.Hosting.Playing;

namespace Game.Tests;

public sealed class PlayScriptTests : IDisposable
{
    readonly string data = TemporaryFolder.Create();
    readonly List<LogEntry> log = [];

    public PlayScriptTests() => Log.Written += log.Add;

    public void Dispose()
    {
        // This is a new delegate, but it equals the one that was added, as both have the same list
        // and method.
        Log.Written -= log.Add;
        Directory.Delete(data, recursive: true);
    }

    /// <summary>
    /// The number in brackets is the script's line, counted from 1, so "jump" on the second line
    /// gives (2).
    /// </summary>
    [Theory]
    [InlineData("tap Nobody", "(1): there is no 'Nobody' on the screen")]
    [InlineData("wait 0.1\njump 3", "(2): 'jump' is none of tap, hold, drag, press, move, release, back, wait, see, await, shot, where")]
    [InlineData("hold Pause", "(1): 'hold' wants TARGET SECONDS")]
    public void A_wrong_script_ends_with_the_line_that_is_wrong(string script, string message)
    {
        var failure = Assert.ThrowsAny<Exception>(() => Play(script));
        // ThrowsAny accepts every exception, so a plain crash has to be ruled out by itself.
        Assert.IsNotType<NullReferenceException>(failure);
        Assert.EndsWith(message, failure.Message);
    }

    [Fact]
    public void A_second_game_on_the_same_data_says_so()
    {
        // Holds the folder until the test ends, and lets go before Dispose deletes it.
        using var first = DataFolder.Open(data);
        var failure = Assert.Throws<StartFailedException>(() => Play("wait 1"));
        Assert.Contains("already running", failure.Message);
    }

    [Theory]
    [InlineData("", "--mission=Nope", "There is no mission 'Nope'.")]
    [InlineData("ud_data_v2", "--seed=1", "The folder for saved games can't be made")]
    [InlineData("file", "--data={0}/file/below", "can't be the data folder")]
    [InlineData("", "--data=", "can't be the data folder")]
    public void A_start_that_fails_ends_in_its_true_reason(string fileInTheWay, string option, string sentence)
    {
        // An empty file takes the place where a folder is wanted. With "file" in the way,
        // "{0}/file/below" leads through a file and can't be made.
        if (fileInTheWay != "")
            File.WriteAllText(Path.Combine(data, fileInTheWay), "");
        // The option under test comes last, so a second --data has to win over the first. Format
        // leaves options without {0} as they are.
        var options = GameOptions.Read(["--headless", "--data", data, "--frames", "600", string.Format(option, data)]);
        Assert.Contains(sentence, Assert.Throws<StartFailedException>(() => GameProgram.Play(options)).Message);
    }

    [Fact]
    public void A_gallery_without_pictures_says_what_it_looked_for()
    {
        var options = GameOptions.Read(["--headless", "--data", data, "--gallery", Path.Combine(data, "pictures"), "--only", "Nobody"]);
        // The start itself succeeds here, hence another exception type than above.
        Assert.Contains("has 'Nobody' in its address", Assert.Throws<PlayFailedException>(() => GameProgram.Play(options)).Message);
    }

    void Play(string script)
    {
        var path = Path.Combine(data, "test.play");
        File.WriteAllText(path, script);
        GameProgram.Play(GameOptions.Read(["--headless", "--data", data, "--seed", "1", "--play", path]));
    }
}
