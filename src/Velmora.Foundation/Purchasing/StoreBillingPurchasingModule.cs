using Velmora.Install;

namespace Velmora.Purchasing;

/// <summary>Provides the store of the device. The start does not wait until it is open.</summary>
public sealed class StoreBillingPurchasingModule(Sdks sdks) : ScriptableModule
{
    /// <inheritdoc/>
    public override void Setup(ModuleSetup module) => module.Provides<IPurchasing>();

    /// <inheritdoc/>
    public override async Task Install(Resolver resolver)
    {
        var purchasing = await resolver.Register<IPurchasing>().ToAsync<StoreBillingPurchasing, Sdks>(sdks);
        purchasing.Initialize();
    }
}
