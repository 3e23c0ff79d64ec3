/*
 * Holds a loot box type whose text equals the key in LootBoxKeys.
 */
namespace Game.Domain;

public static partial class CoreConstants
{
    public static class LootBoxTypes
    {
        public const string StorePurchase = "StorePurchase";
    }
}
