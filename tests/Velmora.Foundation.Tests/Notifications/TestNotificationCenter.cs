/*
 * Keeps what it is sent in a list that tests read, and answers permission requests itself through
 * State, which a test sets. Nothing is ever delivered: an entry whose time has passed stays until
 * it is cancelled or replaced.
 */
namespace Velmora.Foundation.Tests.Notifications;

/// <summary>A system that keeps what it should show later, also while the game is closed.</summary>
sealed class TestNotificationCenter : INotificationCenter, INotificationPermissionRequest
{
    /// <summary>
    /// Handlers are accepted and forgotten.
    /// </summary>
    public event Action<DeliveredNotification>? Received { add { } remove { } }

    public List<DeliveredNotification> Scheduled { get; } = [];

    public List<string> Channels { get; } = [];

    public IEnumerable<int> Ids => Scheduled.Select(static notification => notification.Id).Order();

    public NotificationPermission State { get; set; } = NotificationPermission.RequestPending;

    public DeliveredNotification? LastOpened => null;

    public bool IsBroken { get; set; }

    public void RegisterChannel(DeviceNotificationChannel channel)
    {
        ThrowIfBroken();
        Channels.Add(channel.Id);
    }

    public int Send(DeviceNotification notification, string channel, int? id = null)
    {
        ThrowIfBroken();
        // A known id replaces its earlier entry. A null id equals none, so such entries pile up
        // under id 0.
        Scheduled.RemoveAll(earlier => earlier.Id == id);
        // The copy keeps the entry as it was when sent.
        Scheduled.Add(new DeliveredNotification(id ?? 0, channel, notification with { }));
        return id ?? 0;
    }

    public void CancelScheduled(int? id = null)
    {
        ThrowIfBroken();
        // Null removes everything.
        Scheduled.RemoveAll(notification => id == null || notification.Id == id);
    }

    public void CancelDisplayed(int? id = null) { }

    public INotificationPermissionRequest RequestPermission() => this;

    void ThrowIfBroken()
    {
        // Callers check this before they touch a list, so a failure leaves the lists unchanged.
        if (IsBroken)
            throw new IOException("The system is busy");
    }
}
