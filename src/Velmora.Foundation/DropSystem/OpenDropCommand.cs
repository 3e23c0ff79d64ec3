namespace Velmora.DropSystem;

/// <summary>Takes a reward out of the queue and hands over what is in it. The game has the handler.</summary>
public readonly record struct OpenDropCommand(string DropGuid) : ICommand;
