using Engine.Hosting;
using Engine.Tasks;
using Velmora.Install;
using Velmora.Modules.UserTracking;

namespace Velmora.Modules.SocialSdk;

/// <summary>Lets the social SDK know when the game is played, and what the player has said about advertisers.</summary>
public sealed class SocialSdkModule(Sdks sdks, GameHost host) : ScriptableModule, IScriptableModuleWithPriority
{
    /// <inheritdoc/>
    public int Priority => ScriptableModulePriority.Early;

    /// <inheritdoc/>
    public override void Setup(ModuleSetup module) { }

    /// <inheritdoc/>
    public override async Task Install(Resolver resolver)
    {
        await resolver.Get<IUserTrackingService>();
        var start = Start();
        start.Forget();
        await Wait.Until(() => start.IsCompleted, Sdks.MostSecondsAtStart);
    }

    async Task Start()
    {
        await SocialSdkEvents.ActivateAsync(sdks.Social, host);
        var isAuthorized = sdks.IsTrackingAuthorized;
        sdks.Social.SetAdvertiserTracking(isAuthorized);
        sdks.Social.SetAdvertiserIdCollection(isAuthorized);
        Log.Info("SocialSdk.SetAdvertiserTracking");
    }
}
