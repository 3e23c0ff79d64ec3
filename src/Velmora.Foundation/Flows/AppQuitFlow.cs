namespace Velmora;

/// <summary>The player pressed back where nothing is left to close.</summary>
public readonly record struct AppQuitFlow : IFlow;
