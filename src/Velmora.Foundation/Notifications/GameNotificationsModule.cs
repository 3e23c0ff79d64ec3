/*
 * Connects the notification table, the texts and the platform factory to the
 * GameNotificationsManager in the scene. Installing first starts the manager with the channels,
 * then registers IGameNotifications on top of it. After that it adds a cheat button and lets the
 * player's setting switch the manager's sending on and off.
 */
using Engine.Hosting;
using Engine.Reactive;
using Velmora.Cheats;
using Velmora.Collections;
using Velmora.GameProperties;
using Velmora.Install;

namespace Velmora.Notifications;

/// <summary>Provides notifications that remind the player of the game while they do something else.</summary>
public sealed class GameNotificationsModule(GameHost host) : ScriptableModule
{
    /// <inheritdoc/>
    public override void Setup(ModuleSetup module) => module.Provides<IGameNotifications>();

    /// <inheritdoc/>
    public override async Task Install(Resolver resolver)
    {
        var lifetime = await resolver.Get<Lifetime>();
        var properties = await resolver.Get<GamePropertiesModel>();
        if (host.Scenes.Root.GetInChildren<GameNotificationsManager>() is not { } manager)
        {
            // Without a manager installing ends here, so IGameNotifications stays unregistered.
            Log.Error("No GameNotificationsManager object found in scene. Please check GameNotifications integration");
            return;
        }

        var texts = new GameNotificationsLocalizationProvider();
        var factory = await resolver.Get<IGameNotificationsPlatformFactory>();
        var definitions = await resolver.Get<LookupCollection<GameNotificationDef>>();
        // Several definitions may share a channel; Distinct leaves one entry for each.
        var channels = definitions.Items.Select(static def => def.channel).Distinct()
            .Select(key => new GameNotificationChannel(key, texts.LocalizeChannelName(key), texts.LocalizeChannelDescription(key)));
        // Must run before anything uses the manager's platform, whose getter throws until then; a
        // second call throws too.
        manager.Initialize(host, factory, [.. channels]);

        var notifications = new GameNotifications(manager, definitions, texts);
        resolver.Register<IGameNotifications>().To(notifications);
        (await resolver.Get<ICheatButtonsRegistry>()).RegisterAction("Schedule All Notifications", () => ScheduleAllNotifications(notifications));
        Reaction.OnChange(lifetime, () => properties.Get(SettingsGameProperties.PushNotifications), isOn => manager.NotificationsEnabled = isOn);
    }

    // One a minute, for testers who want to see them all.
    void ScheduleAllNotifications(GameNotifications notifications)
    {
        // Local time, because the manager compares delivery times with its local clock. The first
        // key is due now, the second a minute later, the third after two.
        var deliveryTime = host.Clock.UtcNow.ToLocalTime();
        foreach (var key in notifications.EnumerateAllNotifications(includeDisabled: false))
        {
            notifications.CancelNotification(key);
            notifications.ScheduleNotification(key, deliveryTime);
            deliveryTime = deliveryTime.AddMinutes(1);
        }
    }
}
