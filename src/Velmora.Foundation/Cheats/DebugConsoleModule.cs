/*
 * Makes the console that it is given available to other modules, and binds both registry
 * interfaces to adapters that pass buttons and values on to that console.
 */
using Velmora.Install;

namespace Velmora.Cheats;

/// <summary>Provides the debug console, and the registries through which other modules fill it.</summary>
public sealed class DebugConsoleModule(DebugConsole console) : IScriptableModule
{
    /// <inheritdoc/>
    public string Name => "Debug Console";

    /// <inheritdoc/>
    public void Setup(ModuleSetup module)
    {
        module.Provides<DebugConsole>();
        module.Provides<ICheatButtonsRegistry>();
        module.Provides<ICheatGamePropertiesRegistry>();
    }

    /// <inheritdoc/>
    public async Task Install(Resolver resolver)
    {
        // Both registries take a DebugConsole in their constructors, so it is registered before
        // them.
        resolver.Register<DebugConsole>().To(console);
        await resolver.Register<ICheatButtonsRegistry>().ToAsync<DebugConsoleCheatButtonsRegistry>();
        await resolver.Register<ICheatGamePropertiesRegistry>().ToAsync<DebugConsoleCheatGamePropertiesRegistry>();
    }
}
