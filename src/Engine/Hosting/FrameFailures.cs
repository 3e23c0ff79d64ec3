namespace Engine.Hosting;

/// <summary>Tells what fails while frames go by. Most of it fails again in the next frame, which is not said again.</summary>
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
