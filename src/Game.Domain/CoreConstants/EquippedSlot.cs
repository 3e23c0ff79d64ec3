namespace Game.Domain;

public static partial class CoreConstants
{
    [KeyOf(typeof(EquippedSlotDef))]
    public static class EquippedSlot
    {
        public const string HEAD = "Slot_Head";
        public const string BODY = "Slot_Body";
        public const string LEGS = "Slot_Legs";
        public const string SHOES = "Slot_Shoes";
    }
}
