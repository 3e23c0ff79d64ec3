namespace Velmora.FeatureToggles;

/// <summary>Names a feature.</summary>
public readonly record struct FeatureToggleName(string Name)
{
    /// <summary>The feature with this key.</summary>
    public static implicit operator FeatureToggleName(string name) => new(name);
}
