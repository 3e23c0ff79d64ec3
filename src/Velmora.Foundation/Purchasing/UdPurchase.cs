using Velmora.DropSystem;
using Velmora.Numerics;
using Velmora.UserData;

namespace Velmora.Purchasing;

/// <summary>One purchase, as the store answered it.</summary>
public sealed class UdPurchase : UdObject
{
    /// <summary>A purchase that is about to begin.</summary>
    public UdPurchase(UdArgs args) : base(args)
    {
        PurchaseKey = Child("purchase_key");
        ItemKey = Child("item_key");
        Drops = Child("drops");
        Status = Child("status");
        Date = Child("date");
        Price = Child("price");
        IapCode = Child("iap_code");
        IapAmount = Child("iap_amount");
        TransactionId = Child("tid");
        FailMessage = Child("fail_message");
    }

    /// <summary>What tells this purchase from all others.</summary>
    public string Guid => MyKey;

    /// <summary>The product.</summary>
    public UdValue<string> PurchaseKey { get; }

    /// <summary>The offer through which it was bought.</summary>
    public UdValue<string> ItemKey { get; }

    /// <summary>What the player gets for it.</summary>
    public UdListValue<Drop> Drops { get; }

    /// <summary>How far it got.</summary>
    public UdValue<string> Status { get; }

    /// <summary>When it began.</summary>
    public UdValue<GameTime> Date { get; }

    /// <summary>Its price in cents of a US dollar.</summary>
    public UdValue<int> Price { get; }

    /// <summary>The currency in which the store asked for the money.</summary>
    public UdValue<string?> IapCode { get; }

    /// <summary>How much the store asked for.</summary>
    public UdValue<double> IapAmount { get; }

    /// <summary>The store's own number of the purchase, once it is complete.</summary>
    public UdValue<string?> TransactionId { get; }

    /// <summary>Why the store refused.</summary>
    public UdValue<string?> FailMessage { get; }
}
