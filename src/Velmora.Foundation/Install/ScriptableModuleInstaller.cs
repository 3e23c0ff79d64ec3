/*
 * Runs a start in fixed phases: all modules declare their types, all pre-install, each installs,
 * the queued lazy actions run, all post-install, and completable modules are awaited. Installation
 * is recursive: a Resolver that needs a type calls InstallModuleForProvideTypeAsync, which
 * installs the providing module in the middle of the requesting one. The declarations from Setup
 * drive this, so they must be complete before the first install. Whatever a module declared
 * exactly is checked against what it registered.
 */
using Engine.Hosting;
using Engine.Tasks;

namespace Velmora.Install;

/// <summary>Installs the modules of one start. A module that others need is installed before them; priorities only order the rest.</summary>
public sealed class ScriptableModuleInstaller
{
    readonly ServicesContainer container;
    readonly IProgress<float>? progress;
    readonly List<IScriptableModule> modules;
    /// <summary>
    /// A module moves from pending to installing to installed. If its install throws, it stays in
    /// installing and the exception ends the start.
    /// </summary>
    readonly List<IScriptableModule> pendingModules = [];
    readonly List<IScriptableModule> installingModules = [];
    readonly List<IScriptableModule> installedModules = [];
    readonly Dictionary<Type, IScriptableModule> providedTypeToModule = [];
    readonly Dictionary<IScriptableModule, List<Type>> moduleToProvidedType = [];
    readonly List<(Predicate<Type> Accepts, IScriptableModule Module)> dynamicTypeProviders = [];
    readonly HashSet<Type> registeredTypes = [];
    readonly List<Func<Task>> lazyActions = [];

    ScriptableModuleInstaller(List<IScriptableModule> modules, IProgress<float>? progress, ServicesContainer container)
    {
        this.modules = modules;
        this.progress = progress;
        this.container = container;
    }

    /// <summary>Collects the modules that belong to this kind of build, with the modules that they bring, in the order of their priorities.</summary>
    public static ScriptableModuleInstaller Create(IEnumerable<IScriptableModule> modules, string platform, IProgress<float>? progress, ServicesContainer container)
    {
        var collected = new List<IScriptableModule>();
        foreach (var module in modules)
            Collect(module, platform, collected);
        // OrderBy is stable, so modules of equal priority keep the collected order, with
        // sub-modules ahead of the module that brought them.
        return new ScriptableModuleInstaller([.. collected.OrderBy(ScriptableModulePriority.GetPriority)], progress, container);
    }

    /// <summary>Lets every module declare, then installs them all. The first error ends the start.</summary>
    public async Task SetupAndInstall()
    {
        if (installedModules.Count > 0)
            throw new ScriptableModuleInstallException("Install already started");
        if (modules.Count == 0)
        {
            progress?.Report(1);
            return;
        }

        Setup();
        await Wait.NextFrame();
        foreach (var module in modules)
            module.PreInstall();
        await InstallModules();
        // The actions run one at a time in the order they were queued. An action must not queue
        // another, because adding to the list during this loop throws.
        foreach (var action in lazyActions)
            await action();
        foreach (var module in modules)
            module.PostInstall();
        foreach (var module in installedModules)
            if (module is ICompletableModule completable)
                await completable.WaitForCompletionAsync();
    }

    internal void RegisterTypeProvider(Type type, IScriptableModule module)
    {
        if (providedTypeToModule.TryGetValue(type, out var other))
            throw new ScriptableModuleInstallException($"Type '{type.FullName}' cannot be provided by '{module}' because it already provided by '{other}'");
        providedTypeToModule.Add(type, module);
        // The module's list is made just before its Setup call; a module that Setup has not
        // reached yet has no entry here.
        moduleToProvidedType[module].Add(type);
    }

    internal void RegisterDynamicTypeProvider(Predicate<Type> filter, IScriptableModule module) => dynamicTypeProviders.Add((filter, module));

    /// <summary>
    /// Answers for exact declarations only; a type that just a dynamic filter accepts counts as
    /// having no provider.
    /// </summary>
    internal bool HasProviderFor(Type type) => providedTypeToModule.ContainsKey(type);

    internal void RegisterType(Type type, IScriptableModule module)
    {
        if (FindProvider(type) != module)
            throw new Exception($"Module '{module}' cannot register type '{type.FullName}' because module not declared as provider for that type");
        registeredTypes.Add(type);
    }

    internal void QueueLazyAction(Func<Task> action) => lazyActions.Add(action);

    /// <summary>Makes sure that a type can be taken from the container, installing its module first if need be.</summary>
    internal async Task InstallModuleForProvideTypeAsync(Type providedType, IScriptableModule resolverModule)
    {
        if (providedTypeToModule.TryGetValue(providedType, out var provider))
        {
            if (provider != resolverModule)
                await InstallModuleAsync(provider);
            // Catches cycles. If A asks for a type of B, and B while installing asks for a type of
            // A, then A is no longer pending and is not installed again. B gets A's type only if A
            // registered it before asking; otherwise this throws. A module that asks for its own
            // type must likewise have registered it first.
            if (!registeredTypes.Contains(providedType))
                throw new ScriptableModuleInstallException($"Type '{providedType.FullName}' not registered. Possible due to module circular dependency");
            return;
        }

        var dynamicProvider = FindProvider(providedType)
            ?? throw new ScriptableModuleInstallException($"No provider found for '{providedType.FullName}' in module '{resolverModule.Name}'");
        // No check of registeredTypes follows, since a dynamic provider may answer through a
        // builder in the container instead of registering each type.
        await InstallModuleAsync(dynamicProvider);
    }

    static void Collect(IScriptableModule module, string platform, List<IScriptableModule> collected)
    {
        // Leaving out a module also leaves out the modules it would bring, as they are not even
        // built.
        if (!module.IsPlatformSupported(platform))
            return;
        if (module is ISubModuleProvider provider)
            foreach (var subModule in provider.BuildSubModules())
                Collect(subModule, platform, collected);
        collected.Add(module);
    }

    void Setup()
    {
        foreach (var module in modules)
        {
            moduleToProvidedType.Add(module, []);
            module.Setup(new ModuleSetup(this, module));
        }
    }

    async Task InstallModules()
    {
        pendingModules.AddRange(modules);
        while (pendingModules.Count > 0)
        {
            // One pass can install several modules, so progress may jump: if the first of 10 needs
            // two others, the first report is 3 / 10 = 0.3.
            await InstallModuleAsync(pendingModules[0]);
            progress?.Report((float)installedModules.Count / modules.Count);
        }
        if (installedModules.Count != modules.Count)
            throw new ScriptableModuleInstallException($"Some modules not installed due unknown error: {installedModules.Count} of {modules.Count}");
    }

    async Task InstallModuleAsync(IScriptableModule module)
    {
        // Removing the module before its install is awaited keeps a nested request from starting
        // it a second time. A module already installed just returns.
        if (!pendingModules.Remove(module))
        {
            if (installingModules.Contains(module))
                Log.Error("[Install] Parallel module installation does not supported: " + module.Name);
            return;
        }

        installingModules.Add(module);
        using (var resolver = new Resolver(this, module, container))
            await module.Install(resolver);
        installingModules.Remove(module);

        foreach (var type in moduleToProvidedType[module])
            if (!registeredTypes.Contains(type))
                throw new ScriptableModuleInstallException($"Module '{module.Name}' declared as '{type.FullName}' provider but not register '{type.FullName}' instance during Install phase");
        installedModules.Add(module);
    }

    IScriptableModule? FindProvider(Type type)
    {
        if (providedTypeToModule.TryGetValue(type, out var provider))
            return provider;
        // Exact declarations win over filters; among filters, the first one declared that accepts
        // the type wins, so module order matters.
        foreach (var (accepts, module) in dynamicTypeProviders)
            if (accepts(type))
                return module;
        return null;
    }
}
