/*
 * Saves the purchase count of one summon and its wish slots, each built as SummonWishSlotData from
 * its place.
 */
using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class SummonData : UdObject
{
    public SummonData(UdArgs args) : base(args)
    {
        PurchasedCount = Child("purchased_count");
        WishSlots = new(Child("wish_slots"), static place => new SummonWishSlotData(place));
    }

    public UdValue<ProtectedInt> PurchasedCount { get; }
    public UdRepo<SummonWishSlotData> WishSlots { get; }
}
