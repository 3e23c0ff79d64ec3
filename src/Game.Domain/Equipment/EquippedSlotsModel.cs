namespace Game.Domain.Equipment;

/// Where equipment is worn.
public sealed class EquippedSlotsModel(Lifetime lifetime, LookupCollection<EquippedSlotDef> defs, GameData gameData)
    : KeyedSingleInstanceModel<EquippedSlotDef, EquippedSlotData, EquippedSlotModel>(lifetime, defs, gameData.EquippedSlots.Lookup)
{
    /// Whether the player has something better for any slot than what is worn there.
    public bool AnyCanFastEquip => Values.Any(static slot => slot.CanFastEquip);

    /// The mean level of what is worn. An empty slot counts as one of level 1.
    public float AverageItemsLevel => Values.Count == 0 ? 0 : (float)Values.Average(static slot => slot.IsEmpty ? 1 : slot.Level);
}
