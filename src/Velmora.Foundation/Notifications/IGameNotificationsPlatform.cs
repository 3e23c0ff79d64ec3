namespace Velmora.Notifications;

/// <summary>The notifications of the system on which the game runs.</summary>
interface IGameNotificationsPlatform
{
    /// <summary>A notification came while the game runs.</summary>
    event Action<IGameNotification>? NotificationReceived;

    IGameNotification CreateNotification();

    void ScheduleNotification(IGameNotification gameNotification);

    /// <summary>Takes back a notification that was not shown yet.</summary>
    void CancelNotification(int id);

    /// <summary>Removes a notification from the screen.</summary>
    void DismissNotification(int id);

    void CancelAllScheduledNotifications();

    void DismissAllDisplayedNotifications();

    /// <summary>The notification with which the player opened the game, if they did.</summary>
    IGameNotification? GetLastNotification();

    void OnForeground();

    void OnBackground();
}

/// <summary>A platform that can only send notifications of its own making.</summary>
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

/// <summary>Makes the platform for the notifications of this build.</summary>
interface IGameNotificationsPlatformFactory
{
    IGameNotificationsPlatform? Create(IReadOnlyList<GameNotificationChannel> channels);

    /// <summary>Asks the player whether they want notifications, where the system leaves that question to the game.</summary>
    INotificationPermissionRequest? RequestPermission();
}
