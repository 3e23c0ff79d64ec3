namespace Engine.Hosting;

/// <summary>The game can't start on this machine. The message is one sentence for the player.</summary>
public sealed class StartFailedException(string message) : Exception(message);
