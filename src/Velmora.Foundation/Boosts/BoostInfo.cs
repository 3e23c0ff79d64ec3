namespace Velmora.Boosts;

/// <summary>Says where a boost comes from.</summary>
public readonly record struct BoostInfo(string Category, string LocalizationKey)
{
    /// <summary>Narrows the category down.</summary>
    public string Scope { get; init; } = "";

    /// <summary>The key of the source within its scope.</summary>
    public string ScopeKey { get; init; } = "";

    /// <summary>Whatever the game wants to know of the source when it filters boosts.</summary>
    public object? Tag { get; init; }
}
