using System.Reflection;
using Velmora.Install;

namespace Velmora.Modules.CommandHandlers;

/// <summary>Finds every command handler and flow runner of the game's assemblies, creates each once and registers it. Nothing lists them by hand.</summary>
public sealed class HandlersModule(IReadOnlyList<Assembly> assemblies) : IScriptableModule, IScriptableModuleWithPriority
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
            await BindAllCommandHandlersInAssembly(resolver, assembly);
            await BindAllFlowRunnersInAssembly(resolver, assembly);
        }
    }

    static Task BindAllCommandHandlersInAssembly(Resolver resolver, Assembly assembly) => Bind<ICommandHandlerBase>(
        resolver, assembly, typeof(ICommandHandler<>), typeof(ICommandHandler<,>),
        App.Current.RegisterCommandHandler, App.Current.RegisterCommandHandler);

    static Task BindAllFlowRunnersInAssembly(Resolver resolver, Assembly assembly) => Bind<IFlowRunnerBase>(
        resolver, assembly, typeof(IFlowRunner<>), typeof(IFlowRunner<,>),
        App.Current.RegisterFlowRunner, App.Current.RegisterFlowRunner);

    // A class that serves several types gets an object for each of them.
    static async Task Bind<TBase>(
        Resolver resolver, Assembly assembly, Type plain, Type answering, Action<Type, TBase> register, Action<Type, Type, TBase> registerAnswering)
        where TBase : class
    {
        foreach (var type in assembly.GetTypes())
        {
            if (!type.IsClass || type.IsAbstract || !type.IsAssignableTo(typeof(TBase)) || resolver.ShouldSkip(type))
                continue;
            foreach (var served in type.GetInterfaces().Where(served => served.IsGenericType))
            {
                var arguments = served.GetGenericArguments();
                if (served.GetGenericTypeDefinition() == plain)
                    register(arguments[0], (TBase)await resolver.CreateInstanceInternalAsync(type, lazyInject: false));
                else if (served.GetGenericTypeDefinition() == answering)
                    registerAnswering(arguments[0], arguments[1], (TBase)await resolver.CreateInstanceInternalAsync(type, lazyInject: false));
            }
        }
    }
}
