/*
 * Saves who stands in one team slot and the slot's order; a null HeroGuid means it is empty.
 */
using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class TeamSlotData : UdObject
{
    public TeamSlotData(UdArgs args) : base(args)
    {
        HeroGuid = Child("hero_guid");
        Order = Child("order");
    }

    public UdValue<string?> HeroGuid { get; }
    public UdValue<int> Order { get; }
}
