using Velmora.UserData;

namespace Velmora.FeatureToggles;

/// <summary>Which variants the player was given.</summary>
public sealed class UdFeaturesRepo : UdRepo<UdFeatureData>
{
    /// <summary>A player without variants.</summary>
    public UdFeaturesRepo(UdArgs args) : base(args, static place => new UdFeatureData(place)) => IsOldUser = Child("is_old_user");

    /// <summary>Whether the player has played before. Most variants are for new players only.</summary>
    public UdValue<bool> IsOldUser { get; }
}
