using System.Reflection;
using Engine.Widgets;
using Velmora.Install;

namespace Velmora.Modules.CommandHandlers;

/// <summary>Finds every command handler, flow runner and widget state of the game's assemblies and registers it. Nothing lists them by hand.</summary>
public sealed class HandlersModule(IReadOnlyList<Assembly> assemblies, StateProvider stateProvider) : IScriptableModule, IScriptableModuleWithPriority
{
    /// <inheritdoc/>
    public string Name => "Handlers";

    /// <inheritdoc/>
    public int Priority => ScriptableModulePriority.Late;

    /// <inheritdoc/>
    public void Setup(ModuleSetup module) { }

    /// <inheritdoc/>
    public async Task Install(Resolver resolver)
    {
        foreach (var assembly in assemblies)
        {
            await resolver.BindAllCommandHandlersInAssembly(assembly);
            await resolver.BindAllFlowRunnersInAssembly(assembly);
            await resolver.BindAllWidgetStatesInAssembly(assembly, stateProvider);
        }
    }
}
