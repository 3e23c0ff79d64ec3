using Velmora.Purchasing;

namespace Velmora.Foundation.Tests.Purchasing;

/// <summary>A store that answers as a test wants it to.</summary>
sealed class TestStore : IBillingSdk
{
    public IReadOnlyList<StoreProduct> Products { get; set; } = [];

    public bool IsAsking => IsBroken ? throw new IOException("No network") : false;

    public (string Code, string? Message) LastError => ("42", "The card has expired");

    /// <summary>What it does when the player wants to pay.</summary>
    public Action<StoreProduct>? Answer { get; set; }

    public bool IsOpen { get; set; } = true;

    /// <summary>Whether the store fails even when it is asked what it is doing.</summary>
    public bool IsBroken { get; set; }

    public List<string> Confirmed { get; } = [];

    public IStoreListener Listener { get; private set; } = null!;

    public void Initialize(IReadOnlyList<PurchaseDef> products, IStoreListener listener)
    {
        Listener = listener;
        if (Products.Count == 0)
            Products = [.. products.Select(static def => new StoreProduct(def.key, "store." + def.key, def.type, true, "EUR", 4.5m, "4,50 €"))];
        if (IsOpen)
            listener.OnInitialized();
        else
            throw new IOException("No network");
    }

    public void InitiatePurchase(string id) => Answer?.Invoke(Products.Single(product => product.Id == id));

    public void Confirm(string id) => Confirmed.Add(id);

    public void Restore(Action<bool> done) => done(true);

    public bool IsSubscribed(string id) => true;
}
