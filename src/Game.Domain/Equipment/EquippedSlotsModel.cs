namespace Game.Domain.Equipment;

/// <summary>Where equipment is worn.</summary>
public sealed class EquippedSlotsModel(Lifetime lifetime, LookupCollection<EquippedSlotDef> defs, GameData gameData)
    : KeyedSingleInstanceModel<EquippedSlotDef, EquippedSlotData, EquippedSlotModel>(lifetime, defs, gameData.EquippedSlots.Lookup)
{
    /// <summary>Whether the player has something better for any slot than what is worn there.</summary>
    public bool AnyCanFastEquip => Values.Any(static slot => slot.CanFastEquip);

    /// <summary>The mean level of what is worn. An empty slot counts as one of level 1.</summary>
    public float AverageItemsLevel => Values.Count == 0 ? 0 : (float)Values.Average(static slot => slot.IsEmpty ? 1 : slot.Level);
}
