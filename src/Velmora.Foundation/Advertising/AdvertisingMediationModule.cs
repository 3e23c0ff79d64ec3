/*
 * Installs advertising on top of the SDKs it is given. Install waits for the services it needs,
 * lets two feature toggles replace the unit for rewarded advertisements, registers the SDK and
 * then builds MediationAdvertising from the resulting configuration. The service starts up in the
 * background, so IAdvertising can be had before it is ready and reports nothing as available until
 * then.
 */
using Engine.Hosting;
using Engine.Tasks;
using Velmora.Cheats;
using Velmora.FeatureToggles;
using Velmora.Install;
using Velmora.Modules.UserTracking;

namespace Velmora.Advertising;

/// <summary>Provides the advertisements of a mediation service.</summary>
public sealed class AdvertisingMediationModule(Sdks sdks) : ScriptableModule
{
    /// <summary>How the game is known to the service.</summary>
    public MediationAdConfiguration AdConfiguration { get; init; } = new("", "", "");

    /// <inheritdoc/>
    public override void Setup(ModuleSetup module)
    {
        module.Provides<IMediationSdk>();
        module.Provides<IAdvertising>();
    }

    /// <inheritdoc/>
    public override async Task Install(Resolver resolver)
    {
        await resolver.Get<IUserTrackingService>(); // by now the player has been asked
        var buttons = await resolver.Get<ICheatButtonsRegistry>();
        var properties = await resolver.Get<ICheatGamePropertiesRegistry>();
        var features = await resolver.Get<Features>();
        properties.Register(AdGameProperties.AdNoRewarded);
        properties.Register(MediationGameProperties.RewardedAlwaysAvailable);

        var configuration = SetupRotatedAdUnitTest(AdConfiguration, features, MediationFeatureToggles.RotatedRewardedAdUnitsAndroid);
        // Starts from the result of the first call, so if both toggles list units, the iOS list
        // wins.
        configuration = SetupRotatedAdUnitTest(configuration, features, MediationFeatureToggles.RotatedRewardedAdUnitsIOS);
        resolver.Register<IMediationSdk>().To(sdks.Ads);
        var advertising = await resolver.Register<IAdvertising>().ToAsync<MediationAdvertising, MediationAdConfiguration>(configuration);
        // Not awaited, because it ends only once the SDK is initialized or the lifetime is over,
        // and would hold up the install until then.
        advertising.InitializeAsync(sdks.IsTrackingAuthorized).Forget();
        buttons.RegisterAction("Mediation - Open Ad Debugger", advertising.ShowDebugger);
    }

    /// <summary>
    /// A missing toggle or a list without units leaves the configuration as it was. A text of "a |
    /// b||" gives the units a and b.
    /// </summary>
    static MediationAdConfiguration SetupRotatedAdUnitTest(MediationAdConfiguration configuration, Features features, FeatureToggleName toggle)
    {
        if (!features.IsFeatureExist(toggle))
            return configuration;
        var text = features.GetText(toggle);
        var adUnits = text.Split('|', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        // The rotation takes its index modulo the number of units, so it must have at least one.
        if (adUnits.Length == 0)
            return configuration;
        Log.Info($"Advertisements with a reward come from these units in turn: {text}");
        return configuration with { RewardedAdUnitOverride = new MediationRotatedAdUnitOverride(adUnits) };
    }
}
