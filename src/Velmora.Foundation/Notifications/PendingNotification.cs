namespace Velmora.Notifications;

/// A notification that waits for its time.
sealed class PendingNotification(IGameNotification notification)
{
    public IGameNotification Notification { get; } = notification ?? throw new ArgumentNullException(nameof(notification));
}
