namespace Velmora.Boosts;

/// <summary>A word that boosts and their targets share, so that a boost counts only against some: "SMG", "Tank".</summary>
public readonly record struct BoostTag(string? Tag)
{
    /// <summary>No word.</summary>
    public static BoostTag None => default;

    /// <summary>Whether there is no word.</summary>
    public bool IsNone => Tag == null;

    /// <inheritdoc/>
    public override string ToString() => Tag ?? "";
}
