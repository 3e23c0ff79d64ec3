/*
 * Gives code one spelling for the ad offers it asks for by key; KeyOf ties these strings to
 * AdOfferDef.
 */
namespace Game.Domain;

public static partial class CoreConstants
{
    [KeyOf(typeof(AdOfferDef))]
    public static class AdOffers
    {
        public const string RANDOM_CURRENCY = "RandomCurrency";
        public const string SPECIAL_ORDERS_ATTEMPTS = "SpecialOrdersAttempts";
        public const string WIN_SCREEN = "WinScreen";
        public const string IN_APP_BOOSTERS = "InAppBoosters";
        public const string TIME_REWARD = "TimeReward";
    }
}
