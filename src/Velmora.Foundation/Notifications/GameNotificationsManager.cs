using Engine.Hosting;
using Engine.Scenes;

namespace Velmora.Notifications;

/// <summary>Keeps the notifications that wait for their time. The system has them only while the game is put away: whoever plays needs no reminder.</summary>
sealed class GameNotificationsManager : Component, ILateFrameUpdate
{
    const string DefaultFilename = "notifications2.bin";

    // Nobody needs a reminder of what they have just left.
    static readonly TimeSpan MinimumNotificationTime = TimeSpan.FromSeconds(2);

    GameHost host = null!;
    int nextOwnId = 1_000_000; // far above those of the table

    /// <summary>The system has shown a notification, and the player is there.</summary>
    public event Action<PendingNotification>? LocalNotificationDelivered;

    /// <summary>The time of a notification passed while the player was there, so it never came.</summary>
    public event Action<PendingNotification>? LocalNotificationExpired;

    /// <summary>Whether the game's icon counts the notifications, if they bring no numbers of their own.</summary>
    public bool AutoBadging { get; set; }

    /// <summary>Whether the player wants notifications.</summary>
    public bool NotificationsEnabled { get; set; } = true;

    public bool Initialized { get; private set; }

    public IGameNotificationsPlatform? Platform
    {
        get => Initialized ? field : throw new InvalidOperationException("Must call Initialize() first.");
        private set;
    }

    /// <summary>In the order in which they were scheduled.</summary>
    public List<PendingNotification> PendingNotifications { get; private set; } = [];

    public IPendingNotificationsSerializer? Serializer { get; set; }

    DateTime Now => host.Clock.UtcNow.ToLocalTime();

    public void Initialize(GameHost host, IGameNotificationsPlatformFactory platformFactory, IReadOnlyList<GameNotificationChannel> channels)
    {
        if (Initialized)
            throw new InvalidOperationException("NotificationsManager already initialized.");
        Initialized = true;
        this.host = host;
        Platform = platformFactory.Create(channels);
        if (Platform == null)
            return;
        Platform.NotificationReceived += OnNotificationReceived;
        host.Lifecycle.PauseChanged += OnPauseChanged;
        host.Lifecycle.Quitting += OnBackgrounding;
        Serializer ??= new DefaultSerializer(host.Data, DefaultFilename);
        OnForegrounding();
    }

    public IGameNotification? CreateNotification() => Platform?.CreateNotification();

    /// <summary>Has a notification wait for its time. One without a time comes at once.</summary>
    public PendingNotification? ScheduleNotification(IGameNotification? notification)
    {
        if (Platform == null || notification == null)
            return null;
        if (notification.DeliveryTime != null)
            notification.Id ??= TakeOwnId();
        else if (NotificationsEnabled)
            Platform.ScheduleNotification(notification);
        var pending = new PendingNotification(notification);
        PendingNotifications.Add(pending);
        return pending;
    }

    /// <summary>The platform has nothing to take back: it gets notifications only when the player goes.</summary>
    public void CancelNotification(int id)
    {
        if (Platform != null && Find(id) is { } pending)
            PendingNotifications.Remove(pending);
    }

    public void CancelAllNotifications()
    {
        if (Platform != null)
            PendingNotifications.Clear();
    }

    public void DismissNotification(int id) => Platform?.DismissNotification(id);

    public void DismissAllNotifications() => Platform?.DismissAllDisplayedNotifications();

    public IGameNotification? GetLastNotification() => Platform?.GetLastNotification();

    /// <summary>Late updates go on while play is paused, and so does the time outside.</summary>
    public void OnLateUpdate(float deltaTime)
    {
        for (var i = PendingNotifications.Count - 1; i >= 0; i--)
        {
            var pending = PendingNotifications[i];
            if (!(pending.Notification.DeliveryTime <= Now))
                continue;
            PendingNotifications.RemoveAt(i);
            LocalNotificationExpired?.Invoke(pending);
        }
    }

    protected override void OnDestroy()
    {
        if (!Initialized || Platform == null)
            return;
        host.Lifecycle.PauseChanged -= OnPauseChanged;
        host.Lifecycle.Quitting -= OnBackgrounding;
        Platform.NotificationReceived -= OnNotificationReceived;
        (Platform as IDisposable)?.Dispose();
    }

    void OnPauseChanged(bool isPaused)
    {
        if (isPaused)
            OnBackgrounding();
        else
            host.Tasks.Post(_ => OnForegrounding(), null); // after the events of notifications that came meanwhile
    }

    void OnForegrounding()
    {
        PendingNotifications.Clear();
        Platform!.OnForeground();
        var saved = Serializer!.Deserialize(Platform);
        Platform.CancelAllScheduledNotifications();
        foreach (var notification in saved)
            if (notification.DeliveryTime > Now)
                ScheduleNotification(notification);
    }

    void OnBackgrounding()
    {
        Platform!.OnBackground();
        var soonest = Now + MinimumNotificationTime;
        PendingNotifications.RemoveAll(pending => !pending.Notification.Scheduled && pending.Notification.DeliveryTime < soonest);

        var isNumbering = AutoBadging && PendingNotifications.TrueForAll(static pending => pending.Notification.BadgeNumber == null);
        if (isNumbering)
            NumberBadges();
        // The last one first: of two with one id the system keeps what it is given later.
        for (var i = PendingNotifications.Count - 1; i >= 0 && NotificationsEnabled; i--)
            if (!PendingNotifications[i].Notification.Scheduled)
                Platform.ScheduleNotification(PendingNotifications[i].Notification);
        if (isNumbering)
            foreach (var pending in PendingNotifications)
                if (pending.Notification.DeliveryTime != null)
                    pending.Notification.BadgeNumber = null;

        Serializer!.Serialize([.. PendingNotifications.Where(static pending => pending.Notification is { Scheduled: true, DeliveryTime: not null })]);
    }

    // Each number counts the notifications that have come by then.
    void NumberBadges()
    {
        PendingNotifications = [.. PendingNotifications.OrderBy(static pending => pending.Notification.DeliveryTime ?? DateTime.MaxValue)];
        var number = 0;
        foreach (var pending in PendingNotifications)
            if (pending.Notification is { Scheduled: false, DeliveryTime: not null })
                pending.Notification.BadgeNumber = ++number;
    }

    void OnNotificationReceived(IGameNotification received)
    {
        if (host.Lifecycle.IsPaused || received.Id is not { } id || Find(id) is not { } pending)
            return;
        LocalNotificationDelivered?.Invoke(pending);
        PendingNotifications.Remove(pending);
    }

    // Restored notifications may have taken some ids.
    int TakeOwnId()
    {
        while (Find(nextOwnId) != null)
            nextOwnId++;
        return nextOwnId++;
    }

    PendingNotification? Find(int id) => PendingNotifications.Find(pending => pending.Notification.Id == id);
}
