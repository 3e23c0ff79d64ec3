using Engine.Hosting;
using Engine.Scenes;
using Engine.Tasks;

namespace Velmora.Modules.AnalyticsSdk;

/// <summary>Hands every error of the log to the analytics SDK, with the place where it was logged.</summary>
public sealed class AnalyticsSdkErrorReporter : Component
{
    // The cloud SDK logs errors while nobody is signed in. They are no fault of the game.
    const string SignInComplaint = "[Authentication]";
    const string CloudClass = "CloudSdk.";

    SynchronizationContext? mainThread;

    /// <inheritdoc/>
    protected override void OnEnable()
    {
        mainThread = SynchronizationContext.Current;
        Log.Written += Report;
    }

    /// <inheritdoc/>
    protected override void OnDisable() => Log.Written -= Report;

    void Report(LogEntry entry)
    {
        if (entry is not { Level: LogLevel.Error, Exception: null } || CoreAnalytics.Sdk is not { } sdk)
            return;
        var stack = Environment.StackTrace;
        if (entry.Message.StartsWith(SignInComplaint) && stack.Contains(CloudClass))
            return;
        mainThread?.Run(() => Report(sdk, stack, entry.Message));
    }

    // Nothing may be logged in here, or this would be called again.
    static void Report(IAnalyticsSdk sdk, string stack, string message)
    {
        try
        {
            if (sdk.IsActivated)
                sdk.ReportError(stack, message);
        }
        catch
        {
            // There is nobody left to tell.
        }
    }
}
