using Velmora.Install;

namespace Velmora.Notifications;

/// <summary>For games that never send a notification.</summary>
public sealed class GameNotificationsDummyPlatformModule : ScriptableModule
{
    /// <inheritdoc/>
    public override void Setup(ModuleSetup module) => module.Provides<IGameNotificationsPlatformFactory>();

    /// <inheritdoc/>
    public override Task Install(Resolver resolver)
    {
        resolver.Register<IGameNotificationsPlatformFactory>().To(new DummyNotificationPlatformFactory());
        return Task.CompletedTask;
    }
}
