/*
 * Saves how often one store currency item was purchased, as a plain count.
 */
using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class StoreCurrencyItemData : UdObject
{
    public StoreCurrencyItemData(UdArgs args) : base(args) => PurchasedCount = Child("purchased_count");

    public UdValue<int> PurchasedCount { get; }
}
