/*
 * Saves one wish slot of a summon: its order and the guid of its hero, null when empty.
 */
using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class SummonWishSlotData : UdObject
{
    public SummonWishSlotData(UdArgs args) : base(args)
    {
        Order = Child("order");
        HeroGuid = Child("hero_guid");
    }

    public UdValue<int> Order { get; }
    public UdValue<string?> HeroGuid { get; }
}
