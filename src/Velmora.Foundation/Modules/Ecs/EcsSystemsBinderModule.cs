/*
 * Searches the assemblies for concrete classes derived from SystemBase, non-public ones included,
 * and wraps each in a SystemInstallerModule. The outer module installs nothing itself; each inner
 * one creates its system, registers it with the resolver and then with the world.
 */
using System.Reflection;
using Engine.Ecs;
using Velmora.Ecs;
using Velmora.Install;

namespace Velmora.Modules.Ecs;

/// <summary>Finds every system class of the game's assemblies and brings a module for each, which creates the one object of its class.</summary>
public sealed class EcsSystemsBinderModule(IReadOnlyList<Assembly> assemblies, World world)
    : ISubModuleProvider, INonLoggedScriptableModule, IScriptableModuleWithPriority
{
    /// <inheritdoc/>
    public string Name => nameof(EcsSystemsBinderModule);

    /// <inheritdoc/>
    public int Priority => ScriptableModulePriority.Late;

    /// <inheritdoc/>
    public IReadOnlyList<IScriptableModule> BuildSubModules() =>
    [
        .. assemblies
            .SelectMany(assembly => assembly.GetTypes())
            .Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(SystemBase)))
            .Select(type => new SystemInstallerModule(world, type)),
    ];

    /// <inheritdoc/>
    public void Setup(ModuleSetup module) { }

    /// <inheritdoc/>
    public Task Install(Resolver resolver) => Task.CompletedTask;

    sealed class SystemInstallerModule(World world, Type systemType) : IScriptableModule, INonLoggedScriptableModule
    {
        /// <summary>
        /// Read once per class. Only classes with the attribute are put to the ShouldSkip questions
        /// below.
        /// </summary>
        readonly bool checkSkip = AppResolverExtensions.HasSkipAttribute(systemType);

        public string Name => systemType.Name;

        public void Setup(ModuleSetup module)
        {
            // Must decide as Install does. A type promised here but skipped there would leave its
            // requests without an object.
            if (!checkSkip || !module.ShouldSkip(systemType))
                module.Provides(systemType);
        }

        public async Task Install(Resolver resolver)
        {
            if (checkSkip && resolver.ShouldSkip(systemType))
                return;
            // The resolver builds the system, so constructor parameters such as those of
            // FrameRateJitterSystem can be supplied. The same object then goes to the resolver and
            // to the world.
            var system = (SystemBase)await resolver.CreateInstanceInternalAsync(systemType, lazyInject: false);
            resolver.RegisterInternal(systemType, system);
            world.RegisterSystem(system);
        }

        public override string ToString() => Name;
    }
}
