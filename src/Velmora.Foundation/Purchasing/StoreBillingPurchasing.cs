using Engine.Hosting;
using Engine.Reactive;
using Engine.Tasks;
using Velmora.Analytics;
using Velmora.Collections;
using Velmora.Localization;

namespace Velmora.Purchasing;

/// <summary>Sells through the store of the device. Payments that nobody waits for any more are kept until somebody takes them.</summary>
sealed class StoreBillingPurchasing(Lifetime lifetime, LookupCollection<PurchaseDef> purchaseDefs, IAnalytics analytics, UdPurchasesRepo purchases, Sdks sdks)
    : IPurchasing, IStoreListener
{
    // The player still gets the goods if the store tells of the payment later.
    const double MostSecondsToAnswer = 60;

    readonly IBillingSdk store = sdks.Billing;
    readonly SynchronizationContext mainThread = SynchronizationContext.Current!;
    readonly Atom<PurchasingInitializationState> state = new(PurchasingInitializationState.Loading, lifetime);

    // The purchases that wait for the store, by product.
    readonly Dictionary<string, Completion<PurchaseResult>> purchaseCompletions = [];

    // The payments that the store has told of since the game began.
    readonly HashSet<string> heardTransactions = [];
    readonly Queue<PurchaseResult.PurchaseSucceed> latePayments = [];

    public PurchasingInitializationState InitializationState => state.Value;

    IReadOnlyList<StoreProduct> Products => Sdks.Ask(() => store.Products, []);

    public void Initialize()
    {
        if (state.Value != PurchasingInitializationState.Loading)
            throw new InvalidOperationException("Already initialized.");
        if (!Sdks.Try(() => store.Initialize(purchaseDefs.Items, this)))
            OnInitializeFailed(StoreFailure.PurchasingUnavailable, "unset");
    }

    public bool HasProduct(string purchaseKey) => purchaseDefs.TryGet(purchaseKey, out _) && TryGetProduct(purchaseKey) is { } product && IsOwned(product);

    public string GetLocalizedPriceString(string purchaseKey)
    {
        if (TryGetProduct(purchaseKey) is not { } product)
            return "...";
        var currency = product.IsoCurrencyCode.ToUpperInvariant();
        return currency == "USD" ? product.LocalizedPriceString : string.Create(LocalizationService.Numbers, $"{product.LocalizedPrice} {currency}");
    }

    public (string IsoCurrencyCode, decimal Amount) GetLocalizedPrice(string purchaseKey) =>
        TryGetProduct(purchaseKey) is { } product ? (product.IsoCurrencyCode, product.LocalizedPrice) : ("USD", 0);

    public string? GetPurchaseKeyByStoreSpecificId(string storeSpecificId)
    {
        var product = Products.FirstOrDefault(product => product.StoreSpecificId == storeSpecificId);
        if (product == null)
            Log.Error($"Purchase with store id {storeSpecificId} not exist");
        return product?.Id;
    }

    public async Task<PurchaseResult> Purchase(string purchaseKey)
    {
        if (state.Value != PurchasingInitializationState.Initialized)
            return PurchaseResult.Failed("Store not initialized");
        if (TryGetProduct(purchaseKey) is not { } product)
            return PurchaseResult.Failed("Product not found");
        if (!product.AvailableToPurchase)
            return PurchaseResult.Failed("Product not available");
        var completion = new Completion<PurchaseResult>();
        if (!purchaseCompletions.TryAdd(purchaseKey, completion))
            return PurchaseResult.Cancelled;

        Log.Info($"[BillingStore] Purchase initiated: {product.Id}");
        if (Sdks.Try(() => store.InitiatePurchase(product.Id)))
            do
                await Wait.Until(() => completion.IsCompleted, MostSecondsToAnswer);
            while (!completion.IsCompleted && Sdks.Ask(() => store.IsAsking, false));
        purchaseCompletions.Remove(purchaseKey);
        return completion.IsCompleted ? await completion : PurchaseResult.Failed("No answer");
    }

    public PurchaseResult.PurchaseSucceed? TakeLatePayment() => latePayments.TryDequeue(out var payment) ? payment : null;

    public async Task<PurchasesRestoreResult> RestorePurchases()
    {
        if (state.Value != PurchasingInitializationState.Initialized)
            return PurchasesRestoreResult.Failed("Store not initialized");
        // Only a phone knows what its owner bought on another one.
        return sdks.Device == DeviceKind.Desktop || await AskForEarlierPurchases()
            ? PurchasesRestoreResult.Restored(Products.Count(IsOwned))
            : PurchasesRestoreResult.Failed("Restore request failed");
    }

    public void OnInitialized() => mainThread.Run(() =>
    {
        state.Value = PurchasingInitializationState.Initialized;
        Log.Info("[BillingStore] Initialized");
        analytics.Send(new StoreBillingInitializationSucceed());
    });

    public void OnInitializeFailed(StoreFailure reason, string message) => mainThread.Run(() =>
    {
        state.Value = PurchasingInitializationState.InitializationFailed;
        Log.Info($"$[BillingStore] Initialization failed: {reason}: {message}");
        analytics.Send(new StoreBillingInitializationFailed(reason.ToString(), message));
    });

    public void OnPurchased(StoreProduct product, string transactionId) => mainThread.Run(() =>
    {
        if (!heardTransactions.Add(transactionId))
            return;
        // The game was killed after it had saved the goods and before the store heard of that.
        if (purchases.IsPaid(transactionId))
            Confirm(product);
        else
            HandlePurchase(product, transactionId);
    });

    public void OnPurchaseFailed(StoreProduct product, PurchaseFailure reason) => mainThread.Run(() =>
    {
        var isCancelled = reason == PurchaseFailure.UserCancelled;
        if (!isCancelled)
            Log.Error($"[BillingStore] Purchase failed: reason={reason}");
        if (!Answer(product, isCancelled ? PurchaseResult.Cancelled : PurchaseResult.Failed(reason.ToString())))
        {
            Log.Error($"[BillingStore] Purchase failed without completer: {product.Id}");
            return;
        }
        var (code, message) = Sdks.Ask(() => store.LastError, ("", ""));
        analytics.Send(new StoreBillingPurchaseFailed(product.Id, message, code, reason.ToString()));
    });

    void HandlePurchase(StoreProduct product, string transactionId)
    {
        if (!purchaseDefs.TryGet(product.Id, out var def))
        {
            // The payment isn't confirmed, so it comes again, and a later version of the tables may know the product.
            Log.Error("[BillingStore] Purchase not exist");
            Answer(product, PurchaseResult.Failed("Purchase not exist"));
            return;
        }
        Log.Info($"[BillingStore] Purchase completed: {product.Id}");
        var payment = new PurchaseResult.PurchaseSucceed(def, CreateDetails(def, product, transactionId));
        if (!Answer(product, payment))
        {
            latePayments.Enqueue(payment);
            App.Current.FlowContext.RequestAppUpdateFlow();
        }
        state.Invalidate(); // screens show what the player owns
    }

    PurchaseResult.SucceedPurchasePlatformDetails CreateDetails(PurchaseDef def, StoreProduct product, string transactionId) => sdks.Device switch
    {
        DeviceKind.Android => new GooglePlaySucceedPurchaseDetails(def, product, transactionId, Confirm),
        DeviceKind.IPhone => new AppStoreSucceedPurchaseDetails(def, product, transactionId, Confirm),
        _ => new StoreSucceedPurchaseDetails(def, product, transactionId, Confirm),
    };

    // False: nobody waits for it.
    bool Answer(StoreProduct product, PurchaseResult result) => purchaseCompletions.TryGetValue(product.Id, out var completion) && completion.TrySet(result);

    void Confirm(StoreProduct product) => Sdks.Try(() => store.Confirm(product.Id));

    async Task<bool> AskForEarlierPurchases()
    {
        bool? isRestored = null;
        if (Sdks.Try(() => store.Restore(done => isRestored = done)))
            await Wait.Until(() => isRestored != null, MostSecondsToAnswer);
        return isRestored == true;
    }

    StoreProduct? TryGetProduct(string productId) =>
        state.Value == PurchasingInitializationState.Initialized ? Products.FirstOrDefault(product => product.Id == productId) : null;

    bool IsOwned(StoreProduct product) => product.Receipt != null && product.Type switch
    {
        PurchaseDef.ProductType.NonConsumable => true,
        PurchaseDef.ProductType.Subscription => IsSubscribed(product.Id, Receipt.Read(product.Receipt)),
        _ => false,
    };

    bool IsSubscribed(string productId, Receipt receipt)
    {
        if (receipt.TellsOfSubscription())
            return Sdks.Ask(() => store.IsSubscribed(productId), false);
        Log.Warning($"The receipt of '{productId}' can't tell whether the player is subscribed");
        return false;
    }
}
