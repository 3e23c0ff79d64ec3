namespace Velmora;

/// <summary>An update failed and left the player nowhere. Other failures are logged and the game goes on; this one ends it with the error dialog.</summary>
public sealed class DeadEndException(string message, Exception cause) : Exception(message, cause);
