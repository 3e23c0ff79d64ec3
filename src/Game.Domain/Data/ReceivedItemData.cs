/*
 * Saves one received item with its rarity, its slot and a repo of stats, each built as StatData
 * from its own place.
 */
using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class ReceivedItemData : UdObject
{
    public ReceivedItemData(UdArgs args) : base(args)
    {
        Key = Child("key");
        Rarity = Child("rarity");
        EquippedSlotKey = Child("equipped_slot_key");
        Stats = new(Child("stats"), static place => new StatData(place));
    }

    public string Guid => MyKey;
    public UdValue<string> Key { get; }
    public UdValue<string> Rarity { get; }
    /// <summary>
    /// Nullable, unlike Key and Rarity: an item may be in no slot.
    /// </summary>
    public UdValue<string?> EquippedSlotKey { get; }
    public UdRepo<StatData> Stats { get; }
}
