/*
 * Gives code one spelling for the currencies it mentions by key; KeyOf ties the strings to
 * CurrencyDef.
 */
namespace Game.Domain;

public static partial class CoreConstants
{
    [KeyOf(typeof(CurrencyDef))]
    public static class Currencies
    {
        public const string BUCKS = "Bucks";
        public const string BOOSTERS = "Boosters";
        public const string REPAIR_KIT = "Repair_Kit";
        public const string MEMORY_CARD = "Memory_Card";
        public const string PASS_CARD = "Pass_Card";
        public const string PROTEIN = "Protein";
        /// <summary>
        /// The constant is singular but the key is plural, so the key can't be guessed from the
        /// constant's name.
        /// </summary>
        public const string STEROID = "Steroids";
        public const string GEMS = "Gems";
        public const string BOSS_TICKET = "Boss_Ticket";
        public const string MASTER_COINS = "Master_Coins";
    }
}
