namespace Velmora;

/// <summary>Brings the application up to date after saved data changed.</summary>
public readonly record struct AppUpdateFlow(bool IsFirstRun) : IFlow;
