using Velmora.UserData;

namespace Velmora.Purchasing;

/// <summary>Everything that the player ever began to buy for money.</summary>
public sealed class UdPurchasesRepo(UdArgs args) : UdRepo<UdPurchase>(args, static place => new UdPurchase(place))
{
    IEnumerable<UdPurchase> Completed => Lookup.Where(IsCompleted);

    /// <summary>Whether the player already has what they get for a payment, by the store's own number of it.</summary>
    public bool IsPaid(string transactionId) => Completed.Any(purchase => purchase.TransactionId.Value == transactionId);

    /// <summary>The purchase that a late payment belongs to: the newest one of the product that was never paid. Nobody pays twice for what they keep.</summary>
    public UdPurchase? FindUnpaid(PurchaseDef product)
    {
        var purchases = Lookup.Where(purchase => purchase.PurchaseKey.Value == product.key).ToArray();
        var isKept = product.type != PurchaseDef.ProductType.Consumable && Array.Exists(purchases, IsCompleted);
        return isKept ? null : Array.FindLast(purchases, static purchase => !IsCompleted(purchase));
    }

    /// <summary>How often the player paid.</summary>
    public long TotalPurchasesCount() => Completed.LongCount();

    /// <summary>How much the player paid, at the prices of the tables.</summary>
    public double TotalUsdSpent() => Completed.Sum(static purchase => purchase.Price.Value) / 100.0;

    /// <summary>How often the player paid for a product.</summary>
    public int GetPurchasesCountByPurchaseKey(string purchaseKey) => Completed.Count(purchase => purchase.PurchaseKey.Value == purchaseKey);

    /// <summary>How often the player paid for an offer.</summary>
    public int GetPurchasesCountByItemKey(string itemKey) => Completed.Count(purchase => purchase.ItemKey.Value == itemKey);

    static bool IsCompleted(UdPurchase purchase) => purchase.Status.Value == UdPurchaseStatus.COMPLETED;
}
