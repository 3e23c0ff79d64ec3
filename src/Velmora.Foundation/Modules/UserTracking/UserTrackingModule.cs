using Engine.Hosting;
using Engine.Tasks;
using Velmora.Install;

namespace Velmora.Modules.UserTracking;

/// <summary>Asks the player about tracking where the system demands that question, and says when it is over.</summary>
public sealed class UserTrackingModule(Sdks? sdks = null) : IScriptableModule, IScriptableModuleWithPriority
{
    // The only service that knows the system's answer, and only one system asks.
    readonly IAttributionSdk? asking = sdks is { Device: DeviceKind.IPhone } ? sdks.Attribution : null;

    /// <summary>What a player can have said about tracking.</summary>
    public enum ATTrackingAuthStatus
    {
#pragma warning disable CS1591 // the names say it
        Unknown = -1,
        NotDetermined = 0,
        Restricted = 1,
        Denied = 2,
        Authorized = 3,
#pragma warning restore CS1591
    }

    /// <inheritdoc/>
    public string Name => "UserTracking";

    /// <inheritdoc/>
    public int Priority => -200;

    /// <inheritdoc/>
    public void Setup(ModuleSetup module) => module.Provides<IUserTrackingService>();

    /// <inheritdoc/>
    public async Task Install(Resolver resolver)
    {
        if (asking != null)
            await AskPlayer(asking);
        resolver.Register<IUserTrackingService>().To(new UserTrackingService());
        Log.Info("UserTracking status was checked");
    }

    /// <inheritdoc/>
    public void PostInstall()
    {
        if (asking == null)
            return;
        var status = Sdks.Ask(() => (ATTrackingAuthStatus)asking.TrackingStatus, ATTrackingAuthStatus.Unknown).ToString();
        Log.Info($"ATT status = {status}");
        CoreAnalytics.ReportEvent("att_tracking", new Dictionary<string, object?> { ["status"] = status });
    }

    // Whoever takes longer has not agreed, and the game starts all the same.
    static async Task AskPlayer(IAttributionSdk attribution)
    {
        var isAnswered = false;
        if (Sdks.Try(() => attribution.RequestTrackingAuthorization(_ => isAnswered = true)))
            await Wait.Until(() => isAnswered, Sdks.MostSecondsAtStart);
    }

    sealed class UserTrackingService : IUserTrackingService;
}
