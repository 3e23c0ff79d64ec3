/*
 * Adds a cheat button that only sets a flag on the selector object given to this module. Pressing
 * it shows nothing by itself, and Install waits for the button registry before adding it.
 */
using Velmora.Cheats;
using Velmora.Install;
using Velmora.UserData;

namespace Velmora.Modules.UserData;

/// <summary>Lets testers ask for the list of prepared games.</summary>
public sealed class UserDataCheatModule(UserDataUI selector) : IScriptableModule
{
    /// <inheritdoc/>
    public string Name => "UserData Cheat";

    /// <inheritdoc/>
    public void Setup(ModuleSetup module) { }

    /// <inheritdoc/>
    public async Task Install(Resolver resolver)
    {
        var cheats = await resolver.Get<ICheatButtonsRegistry>();
        cheats.RegisterAction("Show UserData Selector After Restart", () => selector.ShowUserDataSelectorOnce = true);
    }
}
