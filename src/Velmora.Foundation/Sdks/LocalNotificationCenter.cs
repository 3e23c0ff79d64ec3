using Engine.Hosting;

namespace Velmora;

/// <summary>Notifications on the player's own machine. They come as long as the game runs, also while it is minimised and no frame runs; those that are due later never come.</summary>
sealed class LocalNotificationCenter : INotificationCenter
{
    const string Service = "notifications";

    // Waiting for the very moment would go wrong when the machine sleeps meanwhile, or the player sets its clock.
    static readonly TimeSpan BetweenLooks = TimeSpan.FromSeconds(1);

    readonly ServiceJournal journal;
    readonly GameHost host;
    readonly ITimer timer;

    // Locked, because the timer has a thread of its own.
    readonly List<DeliveredNotification> scheduled = [];

    // Counts down, so it never meets the ids of the game.
    int lastOwnId;

    public LocalNotificationCenter(ServiceJournal journal, GameHost host)
    {
        (this.journal, this.host) = (journal, host);
        timer = host.Time.CreateTimer(_ => ShowDue(), null, Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
        host.Lifecycle.Quitting += timer.Dispose;
    }

    public event Action<DeliveredNotification>? Received;

    // The tool can't tell the game that the player touched a notification.
    public DeliveredNotification? LastOpened => null;

    public void RegisterChannel(DeviceNotificationChannel channel) =>
        journal.Write(Service, nameof(RegisterChannel), new Dictionary<string, object?> { ["id"] = channel.Id, ["name"] = channel.Name });

    public int Send(DeviceNotification notification, string channel, int? id = null)
    {
        var sent = new DeliveredNotification(id ?? --lastOwnId, channel, notification with { }); // the sender may change its own
        Note(nameof(Send), sent);
        lock (scheduled)
        {
            scheduled.RemoveAll(earlier => earlier.Id == sent.Id);
            scheduled.Add(sent);
            timer.Change(TimeSpan.Zero, BetweenLooks);
        }
        return sent.Id;
    }

    public void CancelScheduled(int? id = null)
    {
        journal.Write(Service, nameof(CancelScheduled), new Dictionary<string, object?> { ["id"] = id });
        lock (scheduled)
            scheduled.RemoveAll(notification => id == null || notification.Id == id);
    }

    public void CancelDisplayed(int? id = null) => journal.Write(Service, nameof(CancelDisplayed), new Dictionary<string, object?> { ["id"] = id });

    public INotificationPermissionRequest RequestPermission() => new Permission();

    void ShowDue()
    {
        foreach (var notification in TakeDue())
        {
            Note(nameof(Received), notification);
            // Where the clock counts frames, a notification is due only in the game.
            if (host is { IsAttended: true, IsRepeatable: false })
                NotificationTool.Show(notification.Notification.Title, notification.Notification.Text);
            host.Tasks.Post(_ => Received?.Invoke(notification), null);
        }
    }

    List<DeliveredNotification> TakeDue()
    {
        lock (scheduled)
        {
            var now = host.Time.GetLocalNow().DateTime;
            var due = scheduled.FindAll(notification => !(notification.Notification.FireTime > now));
            scheduled.RemoveAll(due.Contains);
            if (scheduled.Count == 0)
                timer.Change(Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
            return due;
        }
    }

    void Note(string call, DeliveredNotification notification) => journal.Write(Service, call, new Dictionary<string, object?>
    {
        ["id"] = notification.Id,
        ["channel"] = notification.Channel,
        ["title"] = notification.Notification.Title,
        ["text"] = notification.Notification.Text,
        ["number"] = notification.Notification.Number,
        ["time"] = notification.Notification.FireTime?.ToString("s"),
    });

    // The player answers in the settings of their system.
    sealed class Permission : INotificationPermissionRequest
    {
        public NotificationPermission State => NotificationPermission.Allowed;
    }
}
