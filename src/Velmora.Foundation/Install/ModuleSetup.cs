namespace Velmora.Install;

/// <summary>Takes a module's declarations of what it will provide.</summary>
public readonly struct ModuleSetup
{
    readonly ScriptableModuleInstaller installer;
    readonly IScriptableModule module;

    internal ModuleSetup(ScriptableModuleInstaller installer, IScriptableModule module)
    {
        this.installer = installer;
        this.module = module;
    }

    /// <summary>The module will register a service under exactly this type.</summary>
    public void Provides<T>() => Provides(typeof(T));

    /// <summary>The module will register a factory with one argument.</summary>
    public void ProvidesFactory<T1, TResult>() => Provides<Func<T1, TResult>>();

    /// <summary>The module will register a factory with two arguments.</summary>
    public void ProvidesFactory<T1, T2, TResult>() => Provides<Func<T1, T2, TResult>>();

    /// <summary>The module will register a factory with three arguments.</summary>
    public void ProvidesFactory<T1, T2, T3, TResult>() => Provides<Func<T1, T2, T3, TResult>>();

    /// <summary>The module answers for every type that the filter accepts and nobody declared exactly.</summary>
    public void ProvidesDynamic(Predicate<Type> filter) => installer.RegisterDynamicTypeProvider(filter, module);

    internal void Provides(Type type) => installer.RegisterTypeProvider(type, module);

    internal bool HasProviderFor(Type type) => installer.HasProviderFor(type);
}
