namespace Velmora.UserData;

/// <summary>The place of a node in the saved game: the node above it and its key there.</summary>
public readonly record struct UdArgs(UdBranch Parent, string Key);
