using Velmora.FeatureToggles;

namespace Velmora.Advertising;

/// <summary>Features that list units for advertisements with a reward, separated by "|".</summary>
static class MediationFeatureToggles
{
    public static readonly FeatureToggleName RotatedRewardedAdUnitsAndroid = "MediationRotatedRewardedAdUnits_Android";

    public static readonly FeatureToggleName RotatedRewardedAdUnitsIOS = "MediationRotatedRewardedAdUnits_iOS";
}
