using Engine.Assets;
using Engine.Canvas.Art;
using Engine.Canvas.Pictures;
using Engine.Hosting;
using Engine.ViewBinding;
using Game.ECS;
using Game.UI;
using Velmora.Collections;
using Velmora.Localization;

namespace Game;

/// <summary>Everything authored that came with the program, and how each kind of it is read.</summary>
public static class GameContent
{
    public static AssetStore Open(string? folder = null)
    {
        GameLayers.Define();
        var assets = new AssetStore(folder ?? AssetStore.FindContent());
        var pictures = new PictureBook(assets, PictureBook.IconFile);
        assets.Register(file => new Theme(file, pictures));
        assets.Register(file => new LocalizationPage(file));
        ViewAsset.RegisterWith(assets);
        _ = typeof(UiConstants).Assembly; // view files name classes of this assembly, also when the program itself uses none of them
        return assets;
    }

    /// <summary>Reads all texts for whatever runs without the game's own start. They go with the host.</summary>
    public static async Task LoadTexts(GameHost host)
    {
        var pages = new AddressableCache<LocalizationPage>(host.Assets);
        await pages.Preload("Localizations", loadOnDemand: false);
        LocalizationService.Configure(pages, host.Preferences, offerKeyLanguage: false);
        host.Lifecycle.Quitting += LocalizationService.Clear;
    }
}
