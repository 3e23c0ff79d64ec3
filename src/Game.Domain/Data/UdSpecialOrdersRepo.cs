/*
 * Saves the special orders by key, each as a SpecialOrderData, with a single time of the last
 * refresh for the whole set instead of one per order.
 */
using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class UdSpecialOrdersRepo : UdObject
{
    public UdSpecialOrdersRepo(UdArgs args) : base(args)
    {
        SpecialOrderByKey = new(Child("special_orders"), static place => new SpecialOrderData(place));
        LastRefreshedSpecialOrdersTime = Child("last_refreshed_special_orders_time");
    }

    public UdDict<SpecialOrderData> SpecialOrderByKey { get; }
    public UdValue<GameTime> LastRefreshedSpecialOrdersTime { get; }
}
