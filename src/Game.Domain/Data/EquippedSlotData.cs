/*
 * Saved level of one equipped slot, kept as a protected integer.
 */
using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class EquippedSlotData : UdObject
{
    public EquippedSlotData(UdArgs args) : base(args) => Level = Child("level");

    public UdValue<ProtectedInt> Level { get; }
}
