using Engine.Hosting;
using Engine.Tasks;
using Velmora.Diagnostics;
using Velmora.Purchasing;

namespace Velmora;

/// <summary>A store that takes no money: whoever says yes has paid.</summary>
sealed class LocalBillingSdk(ServiceJournal journal, Preferences preferences) : IBillingSdk
{
    public const string StoreName = "local";

    const string Service = "billing";

    // A product's id follows. Under it stands the number of a payment, and once that is confirmed, whether the player keeps the product.
    const string PaymentPreference = "billing_";
    const string Kept = "kept";
    const string UsedUp = "";

    IReadOnlyList<PurchaseDef> defs = [];
    IStoreListener listener = null!;
    Task<bool> question = Task.FromResult(false);

    // Described anew whenever somebody asks, because prices follow the language.
    public IReadOnlyList<StoreProduct> Products => [.. defs.Select(Describe)];

    public bool IsAsking => !question.IsCompleted;

    public (string Code, string? Message) LastError => ("", null);

    public void Initialize(IReadOnlyList<PurchaseDef> products, IStoreListener listener)
    {
        (defs, this.listener) = (products, listener);
        journal.Write(Service, nameof(Initialize));
        listener.OnInitialized();
        foreach (var product in Products)
            if (PaymentOf(product.Id) is not (Kept or UsedUp) and var transactionId)
                listener.OnPurchased(product, transactionId);
    }

    public void InitiatePurchase(string id)
    {
        Write(nameof(InitiatePurchase), id);
        Sell(id).Forget();
    }

    public void Confirm(string id)
    {
        Write(nameof(Confirm), id);
        SetPayment(id, Find(id).Type == PurchaseDef.ProductType.Consumable ? UsedUp : Kept);
    }

    public void Restore(Action<bool> done) => done(true);

    public bool IsSubscribed(string id) => PaymentOf(id) != UsedUp;

    async Task Sell(string id)
    {
        var product = Find(id);
        question = PurchaseQuestion.Ask(product.LocalizedPriceString);
        if (!await question)
        {
            listener.OnPurchaseFailed(product, PurchaseFailure.UserCancelled);
            return;
        }
        var transactionId = Guid.NewGuid().ToString();
        SetPayment(id, transactionId);
        listener.OnPurchased(Find(id), transactionId);
    }

    StoreProduct Find(string id) => Products.First(product => product.Id == id);

    string PaymentOf(string id) => preferences.GetText(PaymentPreference + id, UsedUp);

    void SetPayment(string id, string payment) => preferences.SetText(PaymentPreference + id, payment);

    StoreProduct Describe(PurchaseDef def)
    {
        var isKept = def.type != PurchaseDef.ProductType.Consumable && PaymentOf(def.key) != UsedUp;
        var receipt = isKept ? JsonText.Write(new Dictionary<string, object?> { ["Store"] = StoreName, ["Payload"] = "" }) : null;
        return new StoreProduct(def.key, def.key, def.type, AvailableToPurchase: !isKept, "USD", def.PriceUsd, def.PriceText, receipt);
    }

    void Write(string call, string id) => journal.Write(Service, call, new Dictionary<string, object?> { ["product"] = id });
}
