namespace Game.Domain;

public static partial class CoreConstants
{
    /// <summary>Nothing in this game uses it. The keys of the slots for gear.</summary>
    [KeyOf(typeof(EquippedSlotDef))]
    public static class EquippedSlot
    {
        public const string HEAD = "Slot_Head";
        public const string BODY = "Slot_Body";
        public const string LEGS = "Slot_Legs";
        public const string SHOES = "Slot_Shoes";
    }
}
