/*
 * Holds the keys of the store's categories. These values carry no KeyOf mark, so nothing here ties
 * them to a definition type, and a misspelt one would still compile.
 */
namespace Game.Domain;

public static partial class CoreConstants
{
    public static class StoreCategories
    {
        public const string GEMS = "Gems";
        public const string BUCKS = "Bucks";
        public const string MEMORY_CARD = "Memory_Card";
        public const string PASS_CARD = "Pass_Card";
        public const string REPAIR_KIT = "Repair_Kit";
        public const string PROTEIN = "Protein";
        public const string STEROIDS = "Steroids";
        public const string MASTER_COINS = "Master_Coins";
        public const string BOOSTERS = "Boosters";
    }
}
