using Velmora.Install;

namespace Velmora;

/// <summary>The application: its services, its commands and its flows. There is one at a time.</summary>
public sealed partial class App(string platform)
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

    /// <summary>One object for each type of service.</summary>
    public ServicesContainer Container { get; } = new();

    /// <summary>The saved game, once its module is installed.</summary>
    public IUserDataService UserDataService { get; private set; } = null!;

    /// <summary>Ends an application that is still the running one.</summary>
    public static void Clear(App ended)
    {
        if (current == ended)
            current = null;
    }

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
