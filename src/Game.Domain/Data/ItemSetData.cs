using Velmora.UserData;

namespace Game.Domain.Data;

/// <summary>Nothing in this game uses it. A saved set of gear, slot by slot.</summary>
public sealed class ItemSetData : UdObject
{
    public ItemSetData(UdArgs args) : base(args) => EquippedSlots = new(Child("equipped_slots"), static place => new EquippedSlotData(place));

    public UdRepo<EquippedSlotData> EquippedSlots { get; }
}
