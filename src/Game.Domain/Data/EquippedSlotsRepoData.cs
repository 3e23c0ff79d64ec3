using Velmora.UserData;

namespace Game.Domain.Data;

/// <summary>Nothing in this game uses it. Saved slots for gear. Those of the game are in <see cref="GameData.EquippedSlots"/>.</summary>
public sealed class EquippedSlotsRepoData : UdObject
{
    public EquippedSlotsRepoData(UdArgs args) : base(args) => EquippedSlots = new(Child("equipped_slots_dict"), static place => new EquippedSlotData(place));

    public UdDict<EquippedSlotData> EquippedSlots { get; }
}
