namespace Engine.Hosting;

/// <summary>The game can't start on this machine. The message is one sentence for the player.</summary>
public sealed class StartFailedException(string message) : Exception(message)
{
    /// <summary>Whether the player has read it already.</summary>
    public bool WasShown { get; init; }
}
