/*
 * Checks that no two notifications share an id and that the texts for each of them and its channel
 * exist.
 */
using Game.Domain.Definitions;
using Game.Domain.Tests.Definitions;

namespace Game.Domain.Tests.Notifications;

[Trait("Checks", "Content")]
public class NotificationTablesTests
{
    [Fact]
    public void Every_notification_has_its_texts_and_a_number_of_its_own()
    {
        using var game = new PlayedGame();
        var notifications = game.Get<GameDef>().Notifications.Items;
        AuthoredRows.CheckAll("notifications", notifications, notification =>
            Assert.False(notifications.Exists(other => other != notification && other.id == notification.id), $"shares the id {notification.id} with another"));
        // The channel's texts hang on the channel and not on the notification, so notifications of
        // one channel share them, and a new channel needs two texts of its own.
        AuthoredRows.CheckTexts("notifications", notifications, static notification =>
        [
            "NOTIFICATION_TITLE_" + notification.key,
            "NOTIFICATION_BODY_" + notification.key,
            "NOTIFICATION_CHANNEL_NAME_" + notification.channel,
            "NOTIFICATION_CHANNEL_DESC_" + notification.channel,
        ]);
    }
}
