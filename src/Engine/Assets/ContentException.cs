namespace Engine.Assets;

/// <summary>Something authored is wrong or missing. The message names the file and what was expected.</summary>
public sealed class ContentException(string message) : Exception(message);
