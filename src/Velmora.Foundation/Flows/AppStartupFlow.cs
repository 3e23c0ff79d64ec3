namespace Velmora;

/// <summary>Takes the player from the loading screen into the game.</summary>
public readonly record struct AppStartupFlow(string? Deeplink) : IFlow;
