/*
 * Connects the game's notifications to the system's notification center. The factory registers the
 * channels, then makes a platform that uses the first of them as its default. The platform sends
 * and cancels notifications and wraps those that the center hands back. Calls to the center go
 * through Sdks.Try or Sdks.Ask, and arrivals are moved to the main thread's context before
 * NotificationReceived is raised.
 */
using Engine.Drawing;
using Engine.Tasks;

namespace Velmora.Notifications;

/// <summary>Hands notifications to a system that knows channels.</summary>
sealed class AndroidNotificationsPlatform : IGameNotificationsPlatform<AndroidGameNotification>, IDisposable
{
    static readonly Colour Accent = Colour.Parse("#0DE054");

    readonly INotificationCenter center;
    /// <summary>
    /// Taken from the thread that builds the platform, so it must be built on the thread where
    /// NotificationReceived is to be raised.
    /// </summary>
    readonly SynchronizationContext mainThread = SynchronizationContext.Current!;

    public AndroidNotificationsPlatform(INotificationCenter center)
    {
        this.center = center;
        Sdks.Try(() => center.Received += Report);
    }

    public event Action<IGameNotification>? NotificationReceived;

    /// <summary>The channel of notifications that name none.</summary>
    public string DefaultChannelId { get; set; } = "";

    public AndroidGameNotification CreateNotification() => new(new DeviceNotification()) { DeliveredChannel = DefaultChannelId };

    public void ScheduleNotification(AndroidGameNotification gameNotification)
    {
        ArgumentNullException.ThrowIfNull(gameNotification);
        // Replaces whatever colour the caller has set.
        gameNotification.Color = Accent;
        // Send gets the id set so far, which may be null, and the id it returns takes its place.
        // If Send throws, the assignment is not reached and the old id stays.
        gameNotification.Scheduled = Sdks.Try(() =>
            gameNotification.Id = center.Send(gameNotification.InternalNotification, gameNotification.DeliveredChannel, gameNotification.Id));
    }

    public void CancelNotification(int id) => Sdks.Try(() => center.CancelScheduled(id));

    public void DismissNotification(int id) => Sdks.Try(() => center.CancelDisplayed(id));

    public void CancelAllScheduledNotifications() => Sdks.Try(() => center.CancelScheduled());

    public void DismissAllDisplayedNotifications() => Sdks.Try(() => center.CancelDisplayed());

    public AndroidGameNotification? GetLastNotification() => Sdks.Ask(() => center.LastOpened, null) is { } opened ? Wrap(opened) : null;

    public void OnForeground() { }

    public void OnBackground() { }

    /// <summary>
    /// Delegates to the same method of the same object are equal, so this takes off the handler
    /// that the constructor added without a stored reference.
    /// </summary>
    public void Dispose() => Sdks.Try(() => center.Received -= Report);

    void Report(DeliveredNotification delivered) => mainThread.Run(() => NotificationReceived?.Invoke(Wrap(delivered)));

    static AndroidGameNotification Wrap(DeliveredNotification delivered) =>
        new(delivered.Notification) { Id = delivered.Id, DeliveredChannel = delivered.Channel };
}

sealed class AndroidNotificationPlatformFactory(Sdks sdks) : IGameNotificationsPlatformFactory
{
    public IGameNotificationsPlatform Create(IReadOnlyList<GameNotificationChannel> channels)
    {
        // Channels are registered before the platform exists, so before anything can be sent
        // through it to one of them.
        foreach (var channel in channels)
            Sdks.Try(() => sdks.Notifications.RegisterChannel(Describe(channel)));
        var platform = new AndroidNotificationsPlatform(sdks.Notifications);
        // The order of the list matters: its first channel takes the notifications that name none.
        if (channels.Count > 0)
            platform.DefaultChannelId = channels[0].Id;
        return platform;
    }

    // This platform serves computers too, and those have settings for that.
    public INotificationPermissionRequest? RequestPermission() => sdks.Device == DeviceKind.Android ? Sdks.Ask(sdks.Notifications.RequestPermission, null) : null;

    /// <summary>
    /// The numbers of the style and privacy enums go to the system as they are, so they must not be
    /// renumbered: Popup goes out as 4, Secret as -1. A missing vibration pattern stays null.
    /// </summary>
    static DeviceNotificationChannel Describe(GameNotificationChannel channel) => new(
        channel.Id,
        channel.Name,
        channel.Description,
        Importance: (int)channel.Style,
        CanShowBadge: channel.ShowsBadge,
        EnableLights: channel.ShowLights,
        EnableVibration: channel.Vibrates,
        LockScreenVisibility: (int)channel.Privacy,
        VibrationPattern: channel.VibrationPattern is { } pattern ? Array.ConvertAll(pattern, static milliseconds => (long)milliseconds) : null,
        CanBypassDnd: channel.HighPriority);
}
