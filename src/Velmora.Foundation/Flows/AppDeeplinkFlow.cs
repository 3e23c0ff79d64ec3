namespace Velmora;

/// <summary>Follows a link that was opened while the game runs.</summary>
public readonly record struct AppDeeplinkFlow(string Deeplink) : IFlow;
