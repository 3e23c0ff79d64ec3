using Engine.Ecs;
using Velmora.Cheats;
using Velmora.Install;
using Velmora.Modules.UserTracking;

namespace Velmora.Advertising;

/// <summary>Lets the game do without advertisements.</summary>
public sealed class DummyAdvertisingModule : ScriptableModule
{
    /// <summary>Shows an advertisement without waiting for its end, unless the game is busy.</summary>
    public static void ShowRewarded(string placement) => World.Default.InitiateFlow(new ShowRewardedAdFlow(placement), default(bool));

    /// <inheritdoc/>
    public override void Setup(ModuleSetup module) => module.Provides<IAdvertising>();

    /// <inheritdoc/>
    public override async Task Install(Resolver resolver)
    {
        await resolver.Get<IUserTrackingService>();
        (await resolver.Get<ICheatGamePropertiesRegistry>()).Register(AdGameProperties.AdNoRewarded);
        await resolver.Register<IAdvertising>().ToAsync<DummyAdvertising>();
    }
}
