using System.Diagnostics.CodeAnalysis;

namespace Velmora.FeatureToggles;

/// <summary>Says which variants of a feature are being tried out.</summary>
public interface IFeatureVariantProvider
{
    /// <summary>Names the variants among which a player gets one, as in "A,B".</summary>
    /// <remarks>They are for new players. A "+" in front adds old players who have none yet, a "*" draws again at every start.</remarks>
    bool TryGetVariantsString(string feature, [NotNullWhen(true)] out string? variantsString);
}
