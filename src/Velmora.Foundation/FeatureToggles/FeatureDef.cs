using Velmora.DirtyDataEditor;

namespace Velmora.FeatureToggles;

/// <summary>A feature of the game that can differ by platform and by player.</summary>
[DDEObject]
public sealed class FeatureDef
{
    /// <summary>Its name.</summary>
    [DDE("key")] public string key = null!;

    /// <summary>What it is where nothing else is said.</summary>
    [DDE("default", null)] public FeatureValueDef? defaults;

    /// <summary>What it is on a platform.</summary>
    [DDE("platform", DDE.Empty)] public Dictionary<string, FeatureValueDef> platforms = null!;

    /// <summary>What it is for the players who were given a variant.</summary>
    [DDE("variant", DDE.Empty)] public Dictionary<string, FeatureValueDef> variants = null!;
}
