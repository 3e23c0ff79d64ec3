/*
 * Holds the key of the time reward that pays Bucks.
 */
namespace Game.Domain;

public static partial class CoreConstants
{
    [KeyOf(typeof(TimeRewardDef))]
    public static class TimeRewards
    {
        public const string CurrencyReward = "Bucks";
    }
}
