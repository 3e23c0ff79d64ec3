using Engine.Widgets;
using Engine.Widgets.Routes;
using Velmora.Install;

namespace Velmora;

/// <summary>The application: its services, its commands, its flows and its navigators. There is one at a time.</summary>
public sealed partial class App(string platform, GlobalKey<NavigatorState> rootNavigatorKey, GlobalKey<NavigatorState> systemNavigatorKey)
{
    static App? current;

    readonly SlotTable slots = new();
    string? pendingDeeplink;

    /// <summary>The running application. The start-up sets it and clears it at the end.</summary>
    public static App Current
    {
        get => current ?? throw new InvalidOperationException("No application is running");
        set => current = value;
    }

    /// <summary>What kind of build runs.</summary>
    public string Platform { get; } = platform;

    /// <summary>Under this key the navigator stands that shows the game's screens.</summary>
    public GlobalKey<NavigatorState> RootNavigatorKey { get; } = rootNavigatorKey;

    /// <summary>Under this key the navigator stands that shows what lies over all screens.</summary>
    public GlobalKey<NavigatorState> SystemNavigatorKey { get; } = systemNavigatorKey;

    /// <summary>One object for each type of service.</summary>
    public ServicesContainer Container { get; } = new();

    /// <summary>The saved game, once its module is installed.</summary>
    public IUserDataService UserDataService { get; private set; } = null!;

    /// <summary>Whether the tables have every row that was written. It decides whether <see cref="IWholeTablesCommandHandler"/> commands run.</summary>
    public bool AreTablesWhole { get; set; } = true;

    /// <summary>Ends an application that is still the running one.</summary>
    public static void Clear(App ended)
    {
        if (current == ended)
            current = null;
    }

    /// <summary>One of the two navigators. They are there as soon as the interface is.</summary>
    public NavigatorState GetNavigator(AppNavigatorType type)
    {
        var key = type switch
        {
            AppNavigatorType.Root => RootNavigatorKey,
            AppNavigatorType.System => SystemNavigatorKey,
            _ => throw new ArgumentOutOfRangeException(nameof(type), type, "There is no such navigator"),
        };
        return key.CurrentState ?? throw new InvalidOperationException($"The {type} navigator is not on the screen");
    }

    /// <summary>Whether no other screen stands over the main one.</summary>
    public bool IsRootNavigatorOnMainScreen() => GetNavigator(AppNavigatorType.Root).RouteCount == 1;

    /// <summary>Hands over the saved game.</summary>
    public void SetUserDataService(IUserDataService service) => UserDataService = service;

    /// <summary>Keeps a link until the game can follow it; the newest one counts.</summary>
    public void QueueDeeplink(string? link) => pendingDeeplink = link;

    /// <summary>Takes the link that waits, if there is one.</summary>
    public bool TryConsumeDeeplink(out string link)
    {
        link = pendingDeeplink ?? "";
        pendingDeeplink = null;
        return link.Length > 0;
    }
}
