/*
 * Holds the key of the loot box for store purchases.
 */
namespace Game.Domain;

public static partial class CoreConstants
{
    public static class LootBoxKeys
    {
        public const string StorePurchase = "StorePurchase";
    }
}
