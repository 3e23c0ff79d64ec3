namespace Velmora.Notifications;

/// The notifications of the system on which the game runs.
interface IGameNotificationsPlatform
{
    /// A notification came while the game runs.
    event Action<IGameNotification>? NotificationReceived;

    IGameNotification CreateNotification();

    void ScheduleNotification(IGameNotification gameNotification);

    /// Takes back a notification that was not shown yet.
    void CancelNotification(int id);

    /// Removes a notification from the screen.
    void DismissNotification(int id);

    void CancelAllScheduledNotifications();

    void DismissAllDisplayedNotifications();

    /// The notification with which the player opened the game, if he did.
    IGameNotification? GetLastNotification();

    void OnForeground();

    void OnBackground();
}

/// A platform that can only send notifications of its own making.
interface IGameNotificationsPlatform<T> : IGameNotificationsPlatform where T : class, IGameNotification
{
    new T CreateNotification();

    void ScheduleNotification(T gameNotification);

    new T? GetLastNotification();

    IGameNotification IGameNotificationsPlatform.CreateNotification() => CreateNotification();

    void IGameNotificationsPlatform.ScheduleNotification(IGameNotification gameNotification)
    {
        ArgumentNullException.ThrowIfNull(gameNotification);
        ScheduleNotification(gameNotification as T
            ?? throw new InvalidOperationException($"Notification provided to ScheduleNotification isn't an {typeof(T).Name}."));
    }

    IGameNotification? IGameNotificationsPlatform.GetLastNotification() => GetLastNotification();
}

/// Each build has one, and with it its platform.
interface IGameNotificationsPlatformFactory
{
    IGameNotificationsPlatform? Create(IReadOnlyList<GameNotificationChannel> channels);

    /// Asks the player whether he wants notifications, where the system leaves that question to the game.
    INotificationPermissionRequest? RequestPermission();
}
