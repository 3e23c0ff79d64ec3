using Velmora.Purchasing;

namespace Velmora;

sealed class LocalBillingSdk : IBillingSdk
{
    public IReadOnlyList<StoreProduct> Products => [];

    public (string Code, string? Message) LastError => ("", null);

    public void Initialize(IReadOnlyList<PurchaseDef> products, IStoreListener listener) { }

    public void InitiatePurchase(string id) { }

    public void Confirm(string id) { }

    public void Restore(Action<bool> done) { }

    public bool IsSubscribed(string id) => false;
}
