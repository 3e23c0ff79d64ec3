using Engine.Assets;
using Engine.Scenes;
using Velmora.Collections;
using Velmora.Install;

namespace Velmora.Modules.Prefabs;

/// <summary>Provides the prefabs of the game.</summary>
public sealed class PrefabCacheModule(AssetStore assets) : ScriptableModule, IScriptableModuleWithPriority
{
    readonly AddressableCache<Prefab> cache = new(assets);
    Task preload = null!;

    /// <inheritdoc/>
    public int Priority => ScriptableModulePriority.Late;

    /// <summary>The top folder of the prefabs.</summary>
    public string PrefabsAddressableGroup { get; init; } = "Prefabs";

    /// <summary>Whether each prefab is read at its first use. Otherwise the start reads them all.</summary>
    public bool LoadOnDemand { get; init; } = true;

    /// <inheritdoc/>
    public override void Setup(ModuleSetup module) => module.Provides<PrefabCache>();

    /// <inheritdoc/>
    public override void PreInstall() => preload = cache.Preload(PrefabsAddressableGroup, LoadOnDemand);

    /// <inheritdoc/>
    public override async Task Install(Resolver resolver)
    {
        await preload;
        resolver.Register<PrefabCache>().To(new PrefabCache(cache));
    }
}
