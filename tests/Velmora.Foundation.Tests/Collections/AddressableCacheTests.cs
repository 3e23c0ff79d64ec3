/*
 * Checks when prefabs are read, from which folders, and what a broken or missing one leads to. The
 * tests share a small set of in-memory files, one of them with an unclosed element. Some go
 * through the installed modules, others use an AddressableCache directly to see which paths it
 * knows and which it has already loaded.
 */
using Engine.Assets;
using Engine.Scenes;
using Velmora.Collections;
using Velmora.Modules.Prefabs;

namespace Velmora.Foundation.Tests.Collections;

public sealed class AddressableCacheTests : IDisposable
{
    readonly TestApplication app = new(("prefabs/Broken.xml", "<Prefab>"), ("prefabs/Crate.xml", "<Prefab />"), ("trial/Crate.xml", "<Prefab />"),
        ("trial/Configs/main/heroes.txt", "---\nkey: \"ines\"\n"));

    public void Dispose() => app.Dispose();

    [Fact]
    public void A_prefab_is_read_at_its_first_use()
    {
        app.Install(new PrefabCacheModule(app.Host.Assets));
        var prefabs = app.Get<PrefabCache>();
        Assert.Same(prefabs.Get("prefabs/Crate"), prefabs.Get("prefabs/Crate"));
        // A broken prefab is replaced by one without components, and that replacement is kept:
        // three requests return without throwing and leave a single error. A path without a file
        // throws instead.
        Assert.Same(prefabs.Get("prefabs/Broken"), prefabs.Get("prefabs/Broken"));
        Assert.Empty(prefabs.Get("prefabs/Broken").Instantiate().Components);
        Assert.Matches(@"^content/prefabs/Broken.xml\(1\): .* \(so 'prefabs/Broken' shows nothing\)$", Assert.Single(app.Errors));
        var error = Assert.Throws<InvalidOperationException>(() => prefabs.Get("prefabs/Barrel"));
        Assert.Equal("Asset 'prefabs/Barrel' not preloaded", error.Message);
    }

    [Fact]
    public void A_game_may_keep_its_content_in_other_folders()
    {
        app.Install(
            new PrefabCacheModule(app.Host.Assets) { PrefabsAddressableGroup = "trial", LoadOnDemand = true },
            new TestGameDefModule(app.Host.Assets) { ConfigsAddressableGroup = "trial" });
        Assert.NotNull(app.Get<PrefabCache>().Get("trial/Crate"));
        Assert.Equal(["ines"], app.Get<LookupCollection<HeroDef>>().Items.Select(hero => hero.key));
    }

    [Fact]
    public void What_is_loaded_on_demand_joins_the_loaded_paths_at_its_first_use()
    {
        var cache = new AddressableCache<Prefab>(app.Host.Assets);
        app.Finish(cache.Preload("prefabs", loadOnDemand: true));
        Assert.Empty(cache.EnumerateCachedPaths());
        cache.Get("prefabs/Crate");
        // Only what was asked for counts as cached, while EnumeratePaths also lists Broken, which
        // nobody has read yet.
        Assert.Equal(["prefabs/Crate"], cache.EnumerateCachedPaths());
        Assert.Equal(["prefabs/Broken", "prefabs/Crate"], cache.EnumeratePaths());
    }

    [Fact]
    public void A_group_that_is_loaded_at_once_fails_at_once()
    {
        var cache = new AddressableCache<Prefab>(app.Host.Assets);
        // The fault comes out of the preload itself, before anyone calls Get.
        Assert.Throws<ContentException>(() => app.Finish(cache.Preload("Prefabs", loadOnDemand: false)));
    }
}
