namespace Velmora.Notifications;

/// <summary>A notification that waits for its time.</summary>
sealed class PendingNotification(IGameNotification notification)
{
    public IGameNotification Notification { get; } = notification ?? throw new ArgumentNullException(nameof(notification));
}
