using System.Reflection;
using Engine.Widgets.Layout;
using Engine.Widgets.Routes;
using Game.Domain.MainTabs;
using Game.UI.Routes;

namespace Game.UI.Widgets.HubMenu;

/// <summary>The pages of the hub's tabs, by the tabs' keys. They are found by their <see cref="HubPageAttribute"/>.</summary>
public sealed class HubPages
{
    readonly Dictionary<string, Func<Route>> routes = [];
    readonly HashSet<string> onBlue = [];

    public HubPages()
    {
        Add(new HubPageAttribute(CoreConstants.MainPages.EMPTY), static () => new Empty());
        foreach (var type in typeof(HubPages).Assembly.GetTypes())
            if (type.IsAssignableTo(typeof(Widget)) && type.GetCustomAttribute<HubPageAttribute>() is { } page)
                Add(page, () => (Widget)Activator.CreateInstance(type)!);
    }

    public IReadOnlyDictionary<string, Func<Route>> Routes => routes;

    public void Add(HubPageAttribute page, Func<Widget> build)
    {
        // A page has faded out with the whole hub before another one replaces it.
        routes.Add(page.TabKey, () =>
            new TabOverlayRoute(ViewOf(page.Ground), new RouteSettings(page.TabKey, ModalType.Fullscreen), (_, _, _) => build(), page.Seconds, reverseTransitionSeconds: 0));
        if (page.Ground == HubPageGround.Blue)
            onBlue.Add(page.TabKey);
    }

    public bool Has(MainTabModel tab) => routes.ContainsKey(tab.Key);

    public bool IsOnBlue(MainTabModel tab) => onBlue.Contains(tab.Key);

    /// <summary>Whether a tab has a page, is unlocked, and the player has been told so.</summary>
    public bool CanShow(MainTabModel tab) => Has(tab) && tab is { IsUnlocked: true, ShowUnlock: false };

    static WidgetViewReference ViewOf(HubPageGround ground) => ground switch
    {
        HubPageGround.Black => UiConstants.Views.BlackOverlay,
        HubPageGround.Blue => UiConstants.Views.BlueOverlay,
        _ => UiConstants.Views.TransparentOverlay,
    };
}
