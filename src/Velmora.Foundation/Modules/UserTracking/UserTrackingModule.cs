using Velmora.Install;

namespace Velmora.Modules.UserTracking;

/// <summary>Says when the player has been asked about tracking. Where no system demands that question, that is at once.</summary>
public sealed class UserTrackingModule : IScriptableModule, IScriptableModuleWithPriority
{
    /// <inheritdoc/>
    public string Name => "UserTracking";

    /// <inheritdoc/>
    public int Priority => -200;

    /// <inheritdoc/>
    public void Setup(ModuleSetup module) => module.Provides<IUserTrackingService>();

    /// <inheritdoc/>
    public Task Install(Resolver resolver)
    {
        resolver.Register<IUserTrackingService>().To(new UserTrackingService());
        return Task.CompletedTask;
    }

    sealed class UserTrackingService : IUserTrackingService;
}
