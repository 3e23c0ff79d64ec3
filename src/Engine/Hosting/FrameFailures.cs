namespace Engine.Hosting;

/// <summary>Logs what fails while frames go by, each failure once: most come again in every frame.</summary>
sealed class FrameFailures
{
    // Numbers stand for the failures, so that one whose text changes in every frame takes up no room.
    readonly HashSet<int> told = [];

    public void Tell(object culprit, Exception exception, string message)
    {
        if (told.Add(HashCode.Combine(culprit, exception.Message, exception.StackTrace)))
            Log.Exception(exception, message);
    }

    public void Forget() => told.Clear();
}
