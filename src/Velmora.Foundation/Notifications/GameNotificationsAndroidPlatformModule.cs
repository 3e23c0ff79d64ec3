/*
 * Binds the notification factory for Android, built with the given SDKs. Installing makes only the
 * factory; the platform itself comes later, when the manager calls Create with the channels.
 */
using Velmora.Install;

namespace Velmora.Notifications;

/// <summary>Has notifications shown by the system.</summary>
public sealed class GameNotificationsAndroidPlatformModule(Sdks sdks) : ScriptableModule
{
    /// <inheritdoc/>
    public override void Setup(ModuleSetup module) => module.Provides<IGameNotificationsPlatformFactory>();

    /// <inheritdoc/>
    public override Task Install(Resolver resolver)
    {
        resolver.Register<IGameNotificationsPlatformFactory>().To(new AndroidNotificationPlatformFactory(sdks));
        return Task.CompletedTask;
    }
}
