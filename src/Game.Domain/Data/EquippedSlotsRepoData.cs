using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class EquippedSlotsRepoData : UdObject
{
    public EquippedSlotsRepoData(UdArgs args) : base(args) => EquippedSlots = new(Child("equipped_slots_dict"), static place => new EquippedSlotData(place));

    public UdDict<EquippedSlotData> EquippedSlots { get; }
}
