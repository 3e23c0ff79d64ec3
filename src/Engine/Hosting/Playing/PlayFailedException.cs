namespace Engine.Hosting.Playing;

/// <summary>A script could not be played to its end. The message names the line and what was missing.</summary>
public sealed class PlayFailedException(string message) : Exception(message);
