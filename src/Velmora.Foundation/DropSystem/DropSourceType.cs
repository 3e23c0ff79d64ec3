namespace Velmora.DropSystem;

/// <summary>How a player came by a reward.</summary>
public enum DropSourceType
{
    /// <summary>By playing.</summary>
    InGame = 1,

    /// <summary>By watching an advertisement.</summary>
    Ads = 2,

    /// <summary>By paying.</summary>
    Iap = 3,
}
