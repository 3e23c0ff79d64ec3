/*
 * Reads the options, then prints the help or plays the game, and returns 0, or 1 after telling the
 * user of an expected failure. Exceptions of other types are not caught here.
 */
using System.Runtime;
using Engine.Assets;
using Engine.Desktop;
using Engine.Hosting;
using Engine.Hosting.Playing;
using Game;

// Information goes to standard output and every other level to standard error.
Log.Written += static entry => (entry.Level == LogLevel.Info ? Console.Out : Console.Error).WriteLine(entry);
FailedStart.Title = GameProgram.Title;
try
{
    var options = GameOptions.Read(args);
    (FailedStart.DataFolder, FailedStart.IsAttended) = (options.DataFolder, options.IsAttended);
    // Set before the game starts, so that its start is already logged at this level.
    if (!options.ShowsLog)
        Log.Level = LogLevel.Error;
    if (options.ShowHelp)
        Console.WriteLine(GameOptions.Help);
    else
    {
        // What can't be compiled ahead is noted in one run, and compiled on another core while the next one starts.
        ProfileOptimization.SetProfileRoot(options.DataFolder);
        ProfileOptimization.StartProfile("start.profile");
        GameProgram.Play(options);
    }
    return 0;
}
catch (Exception exception) when (exception is StartFailedException or ContentException or FormatException or PlayFailedException)
{
    FailedStart.Tell(exception.Message, wasShown: exception is StartFailedException { WasShown: true });
    return 1;
}
