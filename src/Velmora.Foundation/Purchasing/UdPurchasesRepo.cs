using Velmora.UserData;

namespace Velmora.Purchasing;

/// <summary>Everything that the player ever began to buy for money.</summary>
public sealed class UdPurchasesRepo(UdArgs args) : UdRepo<UdPurchase>(args, static place => new UdPurchase(place))
{
    IEnumerable<UdPurchase> Completed => Lookup.Where(static purchase => purchase.Status.Value == UdPurchaseStatus.COMPLETED);

    /// <summary>How often the player paid.</summary>
    public long TotalPurchasesCount() => Completed.LongCount();

    /// <summary>How much the player paid, at the prices of the tables.</summary>
    public double TotalUsdSpent() => Completed.Sum(static purchase => purchase.Price.Value) / 100.0;

    /// <summary>How often the player paid for a product.</summary>
    public int GetPurchasesCountByPurchaseKey(string purchaseKey) => Completed.Count(purchase => purchase.PurchaseKey.Value == purchaseKey);

    /// <summary>How often the player paid for an offer.</summary>
    public int GetPurchasesCountByItemKey(string itemKey) => Completed.Count(purchase => purchase.ItemKey.Value == itemKey);
}
