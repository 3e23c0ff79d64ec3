using Velmora.Cheats;
using Velmora.Install;

namespace Velmora.Modules.Deeplinks;

/// <summary>Lets testers open a link while the game runs, as if from another program.</summary>
public sealed class DeeplinkEmulatorModule(string link) : ScriptableModule
{
    /// <inheritdoc/>
    public override void Setup(ModuleSetup module) { }

    /// <inheritdoc/>
    public override async Task Install(Resolver resolver) =>
        (await resolver.Get<ICheatButtonsRegistry>()).RegisterAction("Emulate deeplink", () => EmulateDeeplink(link));

    static void EmulateDeeplink(string link) => App.Current.QueueDeeplink(link);
}
