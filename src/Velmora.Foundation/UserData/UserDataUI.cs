using Engine.Assets;
using Engine.Hosting;
using Engine.Reactive;
using Engine.Widgets;
using Engine.Widgets.Routes;
using Velmora.Collections;
using Velmora.UI.Routes;
using Velmora.UI.Widgets;

namespace Velmora.UserData;

/// <summary>Lets developers put a prepared game in the place of the saved one. It changes only files, so it belongs before the module that loads them.</summary>
public sealed class UserDataUI(Preferences preferences, AssetStore assets, DataFolder data)
{
    const string PreferenceKey = "Velmora_ShowUserDataSelectorOnce";

    readonly SaveFiles files = new(data.File(SaveFiles.FolderName));

    /// <summary>Whether the next start should show the list. A fresh install says so too.</summary>
    public bool ShowUserDataSelectorOnce
    {
        get => preferences.GetInt(PreferenceKey, 1) != 0;
        set => preferences.SetInt(PreferenceKey, value ? 1 : 0);
    }

    /// <summary>Shows the prepared games and ends when the list is closed.</summary>
    public async Task ShowUserDataSelectorUI()
    {
        var presets = new AddressableCache<TextAsset>(assets);
        await presets.Preload("UserDataPresets", loadOnDemand: false);
        var lastSelectedPath = new Atom<string?>(null);
        var route = new SlideDownRoute(new RouteSettings("user_data_selector", ModalType.Popup), (_, _, _) => BuildList(presets, lastSelectedPath));
        route.PopOnBack();
        await App.Current.GetNavigator(AppNavigatorType.System).Push(route).PopTask;
    }

    DebugListWidget BuildList(AddressableCache<TextAsset> presets, Atom<string?> lastSelectedPath)
    {
        var selected = lastSelectedPath.Value; // a choice builds the list again
        var list = new DebugListWidget("User Data") { CollapsedHeight = 600 };
        list.Items.Add(BuildRow("Clean install (no data)", !files.Exists, () =>
        {
            files.DeleteAll();
            lastSelectedPath.Value = "";
        }));
        foreach (var path in presets.EnumeratePaths())
            list.Items.Add(BuildRow(path, path == selected, () =>
            {
                files.Replace(presets.Get(path).Bytes);
                lastSelectedPath.Value = path;
            }));
        return list;
    }

    static Widget BuildRow(string text, bool isSelected, Action select) =>
        new DebugListItemWidget { PrimaryText = text, SecondaryText = isSelected ? "+" : "", OnClick = select };
}
