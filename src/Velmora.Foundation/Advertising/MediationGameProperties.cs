using Velmora.GameProperties;

namespace Velmora.Advertising;

static class MediationGameProperties
{
    /// <summary>Lets testers open offers for which there is nothing to watch.</summary>
    public static readonly BoolGamePropertyName RewardedAlwaysAvailable = "mediation_rewarded_always_available";
}
