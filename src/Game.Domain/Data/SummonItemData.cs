/*
 * Saves the number of drops of one summon item, under drops_count.
 */
using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class SummonItemData : UdObject
{
    public SummonItemData(UdArgs args) : base(args) => DropsCount = Child("drops_count");

    public UdValue<int> DropsCount { get; }
}
