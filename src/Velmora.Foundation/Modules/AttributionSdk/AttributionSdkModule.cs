using Engine.Hosting;
using Velmora.Install;
using Velmora.Modules.UserTracking;

namespace Velmora.Modules.AttributionSdk;

/// <summary>Says when the attribution SDK may be used: after the player was asked about tracking.</summary>
public sealed class AttributionSdkModule(Sdks sdks) : ScriptableModule, IScriptableModuleWithPriority
{
    /// <inheritdoc/>
    public int Priority => ScriptableModulePriority.Early;

    /// <inheritdoc/>
    public override void Setup(ModuleSetup module) => module.Provides<SdkInitializationMarkers.AttributionSdk>();

    /// <inheritdoc/>
    public override async Task Install(Resolver resolver)
    {
        await resolver.Get<IUserTrackingService>();
        if (sdks.Device == DeviceKind.IPhone)
        {
            Log.Info("AttributionSdk.CheckForNewTrackingStatus");
            Sdks.Try(sdks.Attribution.CheckForNewTrackingStatus);
        }
        resolver.Register<SdkInitializationMarkers.AttributionSdk>().To(new());
    }
}
