/*
 * Fulfils the notification interfaces without a system behind them. The factory ignores the
 * channels and returns a platform whose notifications can be filled in and read back, but
 * scheduling one drops it. Callers can therefore take the same path as with a real platform, and
 * get null for the last notification and for the permission request.
 */
namespace Velmora.Notifications;

/// <summary>Takes every notification and shows none.</summary>
sealed class DummyNotificationsPlatform : IGameNotificationsPlatform
{
    /// <summary>
    /// The accessors keep no handler, since nothing here raises the event.
    /// </summary>
    public event Action<IGameNotification>? NotificationReceived { add { } remove { } }

    public IGameNotification CreateNotification() => new DummyNotification();

    public void ScheduleNotification(IGameNotification gameNotification) { }

    public void CancelNotification(int id) { }

    public void DismissNotification(int id) { }

    public void CancelAllScheduledNotifications() { }

    public void DismissAllDisplayedNotifications() { }

    public IGameNotification? GetLastNotification() => null;

    public void OnForeground() { }

    public void OnBackground() { }
}

sealed class DummyNotification : IGameNotification
{
    public int? Id { get; set; }

    public string Title { get; set; } = "";

    public string Body { get; set; } = "";

    public string Subtitle { get; set; } = "";

    public string Data { get; set; } = "";

    public string Group { get; set; } = "";

    public int? BadgeNumber { get; set; }

    public bool ShouldAutoCancel { get; set; }

    public DateTime? DeliveryTime { get; set; }

    /// <summary>
    /// Stays false even after ScheduleNotification, so a caller can tell that nothing was
    /// scheduled.
    /// </summary>
    public bool Scheduled => false;

    public string SmallIcon { get; set; } = "";

    public string LargeIcon { get; set; } = "";
}

sealed class DummyNotificationPlatformFactory : IGameNotificationsPlatformFactory
{
    public IGameNotificationsPlatform Create(IReadOnlyList<GameNotificationChannel> channels) => new DummyNotificationsPlatform();

    public INotificationPermissionRequest? RequestPermission() => null;
}
