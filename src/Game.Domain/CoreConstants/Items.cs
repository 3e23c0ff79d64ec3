/*
 * Holds one item key and four "any_" keys, for the same four body places that EquippedSlot names.
 */
namespace Game.Domain;

public static partial class CoreConstants
{
    [KeyOf(typeof(ItemDef))]
    public static class Items
    {
        public const string ITEM_1 = "Item1";
        public const string ANY_HEAD = "any_head";
        public const string ANY_BODY = "any_body";
        public const string ANY_LEGS = "any_legs";
        public const string ANY_SHOES = "any_shoes";
    }
}
