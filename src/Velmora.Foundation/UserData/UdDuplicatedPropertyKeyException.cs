namespace Velmora.UserData;

/// <summary>Two fields of a saved record have the same key.</summary>
public sealed class UdDuplicatedPropertyKeyException(string message) : Exception(message);
