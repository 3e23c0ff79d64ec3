namespace Game.Domain;

public static partial class CoreConstants
{
    public static class DropTypes
    {
        public const string CURRENCY = "currency";
        public const string LOOTBOX = "lootbox";
        public const string HERO = "hero";
        public const string ITEM = "item";

        /// <summary>Whether the player can be given such a reward. Boxes are replaced by their contents before.</summary>
        public static bool CanBeGiven(string type) => type is CURRENCY or HERO or ITEM;
    }
}
