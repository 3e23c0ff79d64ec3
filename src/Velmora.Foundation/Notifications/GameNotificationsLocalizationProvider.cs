/*
 * Turns channel names and notification keys into texts by putting a fixed prefix before them and
 * asking LocalizationService. GameNotificationsModule fetches the channel texts while installing
 * and hands the same object on to GameNotifications.
 */
using Velmora.Localization;

namespace Velmora.Notifications;

/// <summary>Finds the texts of notifications and their channels.</summary>
interface IGameNotificationsLocalizationProvider
{
    string LocalizeChannelName(string channel);

    string LocalizeChannelDescription(string channel);

    string LocalizeNotificationTitle(string key);

    string LocalizeNotificationBody(string key);
}

/// <summary>
/// Keys are appended unchanged, case included: channel "daily" looks up
/// NOTIFICATION_CHANNEL_NAME_daily.
/// </summary>
sealed class GameNotificationsLocalizationProvider : IGameNotificationsLocalizationProvider
{
    public string LocalizeChannelName(string channel) => LocalizationService.Localize("NOTIFICATION_CHANNEL_NAME_" + channel);

    public string LocalizeChannelDescription(string channel) => LocalizationService.Localize("NOTIFICATION_CHANNEL_DESC_" + channel);

    public string LocalizeNotificationTitle(string key) => LocalizationService.Localize("NOTIFICATION_TITLE_" + key);

    public string LocalizeNotificationBody(string key) => LocalizationService.Localize("NOTIFICATION_BODY_" + key);
}
