namespace Velmora.SafeArea;

/// <summary>Nothing in this game uses it. Where a banner advertisement covers the screen.</summary>
public enum BannerPlacementType
{
    /// <summary>There is none.</summary>
    None,

    /// <summary>At the upper edge.</summary>
    Top,

    /// <summary>At the lower edge.</summary>
    Bottom,
}
