namespace Velmora.Notifications;

/// <summary>Reminds the player of the game while they do something else.</summary>
public interface IGameNotifications
{
    /// <summary>Sends a notification at a time of this place, if the game is put away then.</summary>
    void ScheduleNotification(string key, DateTime deliveryTime);

    /// <summary>Takes a notification back that was not sent yet.</summary>
    void CancelNotification(string key);

    /// <summary>The keys of all notifications, in the order of their table.</summary>
    IEnumerable<string> EnumerateAllNotifications(bool includeDisabled);
}
