using Engine.Drawing;
using Engine.Hosting;
using Engine.Widgets.Routes;
using Velmora.UI.Routes;
using Velmora.UI.Widgets;

namespace Velmora.FeatureToggles;

/// <summary>Lets developers choose the variants of features by hand.</summary>
public sealed class FeaturesUI(Features features, Preferences preferences)
{
    const string PreferenceKey = "Velmora_ShowFeaturesSelectorOnce";

    static readonly Colour Black = new(0, 0, 0);
    static readonly Colour Red = new(255, 0, 0);
    static readonly Colour LightGrey = new(230, 230, 230);

    /// <summary>Whether the next start should show the list. A fresh install says so too.</summary>
    public bool ShowFeaturesSelectorOnce
    {
        get => preferences.GetInt(PreferenceKey, 1) != 0;
        set => preferences.SetInt(PreferenceKey, value ? 1 : 0);
    }

    /// <summary>Shows the features that have variants and ends when the list is closed.</summary>
    public async Task ShowFeaturesOverrideUI()
    {
        var route = new SlideDownRoute(new RouteSettings("features_selector", ModalType.Popup), (_, _, _) => BuildList());
        route.PopOnBack();
        await App.Current.GetNavigator(AppNavigatorType.System).Push(route).PopTask;
    }

    // Reads the player's variants, so a choice builds the list again.
    DebugListWidget BuildList()
    {
        var list = new DebugListWidget("Features");
        foreach (var feature in features.EnumerateFeatures())
            if (features.EnumerateVariantsForFeature(feature) is { Count: > 0 } variants)
                list.Items.Add(BuildRow(feature, [.. variants]));
        return list;
    }

    DebugListItemWidget BuildRow(string feature, string[] variants)
    {
        var hasVariant = features.TryGetFeatureVariant(feature, out var variant);
        return new DebugListItemWidget
        {
            PrimaryText = $"[{string.Concat(variants)}] {feature}",
            PrimaryTextColor = hasVariant ? Red : Black,
            SecondaryText = variant ?? "Default",
            SecondaryTextColor = hasVariant ? Black : LightGrey,
            OnClick = () => features.OverrideFeatureVariant(feature, variants.ElementAtOrDefault(Array.IndexOf(variants, variant) + 1)),
        };
    }
}
