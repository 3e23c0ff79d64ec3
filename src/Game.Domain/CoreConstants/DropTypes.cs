namespace Game.Domain;

public static partial class CoreConstants
{
    public static class DropTypes
    {
        public const string CURRENCY = "currency";
        public const string LOOTBOX = "lootbox";
        public const string HERO = "hero";
        public const string ITEM = "item";
    }
}
