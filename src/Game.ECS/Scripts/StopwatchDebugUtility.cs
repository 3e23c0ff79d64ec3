using System.Diagnostics;
using Engine.Hosting;

namespace Game.ECS.Scripts;

/// <summary>Tells in the log how long the costly steps of loading take.</summary>
public static class StopwatchDebugUtility
{
    static readonly Stopwatch Stopwatch = new();

    public static void Start(string? message)
    {
        if (message != null)
            Log.Info(message);
        if (Stopwatch.IsRunning)
            Log.Error("Stopwatch is already running, previous result won't be saved.");
        Stopwatch.Restart();
    }

    /// <summary>Returns the seconds since the start. More than the threshold is told as an error.</summary>
    public static double Stop(string? message, double alertThreshold)
    {
        Stopwatch.Stop();
        var seconds = Stopwatch.Elapsed.TotalSeconds;
        if (message == null)
            return seconds;
        var result = $"{message} [{Math.Round(seconds, 2)}s]";
        if (seconds > alertThreshold)
            Log.Error(result);
        else
            Log.Info(result);
        return seconds;
    }

    public static void Perform(string? startMessage, string? finishMessage, Action action, double alertThreshold)
    {
        Start(startMessage);
        action();
        Stop(finishMessage, alertThreshold);
    }
}
