using Engine.Drawing;

namespace Velmora;

/// <summary>The part of the system that shows messages of programs that are in the background.</summary>
public interface INotificationCenter
{
    /// <summary>A notification came due while the game runs. The call may come on any thread.</summary>
    event Action<DeliveredNotification>? Received;

    /// <summary>The notification with which the player opened the game, if they did.</summary>
    DeliveredNotification? LastOpened { get; }

    /// <summary>Makes a kind of notifications that the player can switch off by itself.</summary>
    void RegisterChannel(DeviceNotificationChannel channel);

    /// <summary>Shows a notification at its time. The result is its id, which is the given one if there is one.</summary>
    int Send(DeviceNotification notification, string channel, int? id = null);

    /// <summary>Takes back a notification that was not shown yet, or all of them.</summary>
    void CancelScheduled(int? id = null);

    /// <summary>Removes a notification from the screen, or all of them.</summary>
    void CancelDisplayed(int? id = null);

    /// <summary>Asks the player whether they want notifications at all.</summary>
    INotificationPermissionRequest RequestPermission();
}

/// <summary>Nothing in this game uses it. A question that the system asks the player.</summary>
public interface INotificationPermissionRequest
{
    /// <summary>The answer so far.</summary>
    NotificationPermission State { get; }
}

/// <summary>Nothing in this game uses it. What the player says to notifications.</summary>
public enum NotificationPermission
{
#pragma warning disable CS1591 // the names say it
    NotRequested,
    Allowed,
    Denied,
    DeniedDontAskAgain,
    RequestPending,
    NotificationsBlockedForApp,
#pragma warning restore CS1591
}

/// <summary>A notification as the system knows it.</summary>
public sealed record DeviceNotification
{
    /// <summary>The line above.</summary>
    public string Title { get; set; } = "";

    /// <summary>What it says.</summary>
    public string Text { get; set; } = "";

    /// <summary>What the game gets back when it is opened with this notification.</summary>
    public string IntentData { get; set; } = "";

    /// <summary>The number on the game's icon; -1 is none.</summary>
    public int Number { get; set; } = -1;

    /// <summary>Whether it goes when the player taps it.</summary>
    public bool ShouldAutoCancel { get; set; }

    /// <summary>When it is due, in the time of this place. Without a time it comes at once.</summary>
    public DateTime? FireTime { get; set; }

    /// <summary>A picture in the line of the system.</summary>
    public string SmallIcon { get; set; } = "";

    /// <summary>A picture beside the text.</summary>
    public string LargeIcon { get; set; } = "";

    /// <summary>The accent of the system's own picture.</summary>
    public Colour? Color { get; set; }
}

/// <summary>A notification with its number, on its channel.</summary>
public sealed record DeliveredNotification(int Id, string Channel, DeviceNotification Notification);

/// <summary>A kind of notifications, as the system knows it.</summary>
public sealed record DeviceNotificationChannel(
    string Id,
    string Name,
    string Description,
    int Importance,
    bool CanShowBadge,
    bool EnableLights,
    bool EnableVibration,
    int LockScreenVisibility,
    long[]? VibrationPattern,
    bool CanBypassDnd);
