using Engine.Hosting;

namespace Engine.Tasks;

/// <summary>Tasks that go on without anyone waiting for them.</summary>
public static class UnawaitedTasks
{
    /// <summary>Lets a task go on by itself. Its failure is logged; being cancelled is none.</summary>
    public static void Forget(this Task task) => _ = LogFailure(task);

    static async Task LogFailure(Task task)
    {
        try
        {
            await task;
        }
        catch (OperationCanceledException) { }
        catch (Exception exception)
        {
            Log.Exception(exception, "A task that nobody awaits failed");
        }
    }
}
