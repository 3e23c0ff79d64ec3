using Engine.Hosting;
using Velmora.Cheats;
using Velmora.Collections;
using Velmora.Install;

namespace Velmora.Purchasing;

/// <summary>Provides a store that takes no money, for games without a real one.</summary>
public sealed class DummyPurchasingModule(Preferences preferences) : ScriptableModule
{
    /// <summary>Whether the store stays closed, to see the game without one.</summary>
    public bool FailOnInitialization { get; init; }

    /// <inheritdoc/>
    public override void Setup(ModuleSetup module) => module.Provides<IPurchasing>();

    /// <inheritdoc/>
    public override async Task Install(Resolver resolver)
    {
        var cheats = await resolver.Get<ICheatButtonsRegistry>();
        var purchasing = new DummyPurchasing(await resolver.Get<LookupCollection<PurchaseDef>>(), preferences, FailOnInitialization);
        resolver.Register<IPurchasing>().To(purchasing);
        cheats.RegisterAction("Clear Purchases", purchasing.ClearPurchases);
    }
}
