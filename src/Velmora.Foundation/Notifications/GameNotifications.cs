/*
 * Turns the keys of notification definitions into calls to the manager. Scheduling looks up the
 * definition, fills a notification that the manager creates with its id, channel, icons and
 * localized texts, and hands it back to the manager. Cancelling needs only the id.
 */
using Engine.Hosting;
using Velmora.Collections;

namespace Velmora.Notifications;

sealed class GameNotifications(
    GameNotificationsManager manager, LookupCollection<GameNotificationDef> notificationsDef, IGameNotificationsLocalizationProvider localizationProvider) : IGameNotifications
{
    public void ScheduleNotification(string key, DateTime deliveryTime)
    {
        if (!notificationsDef.TryGet(key, out var def))
        {
            Log.Error($"Failed to schedule {key} notification: def not found");
            return;
        }
        // A disabled definition ends here before a notification is created. Both cases return
        // silently, while an unknown key is logged.
        if (!def.enabled || manager.CreateNotification() is not { } notification)
            return;
        notification.Id = def.id;
        notification.Group = def.channel;
        notification.Title = localizationProvider.LocalizeNotificationTitle(key);
        notification.Body = localizationProvider.LocalizeNotificationBody(key);
        notification.DeliveryTime = deliveryTime;
        notification.ShouldAutoCancel = true;
        notification.SmallIcon = def.smallIcon;
        notification.LargeIcon = def.largeIcon;
        manager.ScheduleNotification(notification);
    }

    /// <summary>
    /// Does not look at whether the definition is enabled, so a disabled one can be cancelled too.
    /// </summary>
    public void CancelNotification(string key)
    {
        if (notificationsDef.TryGet(key, out var def))
            manager.CancelNotification(def.id);
        else
            Log.Error($"Failed to cancel {key} notification: def not found");
    }

    /// <summary>
    /// Evaluated lazily: the definitions are filtered anew whenever the result is enumerated.
    /// </summary>
    public IEnumerable<string> EnumerateAllNotifications(bool includeDisabled) =>
        notificationsDef.Items.Where(def => def.enabled || includeDisabled).Select(static def => def.key);
}
