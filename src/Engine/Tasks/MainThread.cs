namespace Engine.Tasks;

/// <summary>Brings calls that come on another thread back to the game's.</summary>
public static class MainThread
{
    /// <summary>Makes a call on the thread of the game's tasks: at once if it is this one, and otherwise in a coming frame.</summary>
    public static void Run(this SynchronizationContext tasks, Action call)
    {
        if (SynchronizationContext.Current == tasks)
            call();
        else
            tasks.Post(static call => ((Action)call!)(), call);
    }
}
