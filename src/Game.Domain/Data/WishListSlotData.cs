/*
 * Saves the guid of the hero in one wish list slot, or null.
 */
using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class WishListSlotData : UdObject
{
    public WishListSlotData(UdArgs args) : base(args) => HeroGuid = Child("hero_guid");

    public UdValue<string?> HeroGuid { get; }
}
