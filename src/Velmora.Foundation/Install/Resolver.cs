using Velmora.Diagnostics;

namespace Velmora.Install;

/// <summary>A module's window on the application while it installs: it registers what the module provides and fetches what it needs.</summary>
public sealed partial class Resolver : IDisposable
{
    readonly ScriptableModuleInstaller installer;
    readonly IScriptableModule module;
    readonly ServicesContainer container;
    DebugTimer timer;

    internal Resolver(ScriptableModuleInstaller installer, IScriptableModule module, ServicesContainer container)
    {
        this.installer = installer;
        this.module = module;
        this.container = container;
        timer = DebugTimer.Create("module_install", module.Name);
    }

    /// <summary>The service of a type. The module that provides it is installed first if need be.</summary>
    public async Task<T> Get<T>() => (T)await GetInternal(typeof(T));

    /// <summary>Begins the registration of the service of a type.</summary>
    public ResolverRegistrationBuilder<T> Register<T>() => new(this);

    /// <summary>Registers a function that makes a TResult out of one argument and of services.</summary>
    public async Task RegisterFactory<T1, TResult>(bool lazyInject = false) =>
        RegisterInternal(typeof(Func<T1, TResult>), await CreateFactoryInternalAsync<T1, TResult>(typeof(TResult), lazyInject));

    /// <summary>Registers a function that makes a TResult out of two arguments and of services.</summary>
    public async Task RegisterFactory<T1, T2, TResult>(bool lazyInject = false) =>
        RegisterInternal(typeof(Func<T1, T2, TResult>), await CreateFactoryInternalAsync<T1, T2, TResult>(typeof(TResult), lazyInject));

    /// <summary>Registers a function that makes a TResult out of three arguments and of services.</summary>
    public async Task RegisterFactory<T1, T2, T3, TResult>(bool lazyInject = false) =>
        RegisterInternal(typeof(Func<T1, T2, T3, TResult>), await CreateFactoryInternalAsync<T1, T2, T3, TResult>(typeof(TResult), lazyInject));

    /// <summary>Registers a function that answers for a family of types and with nothing for the others.</summary>
    public void RegisterDynamic(Func<Type, object?> builder) => container.RegisterBuilder(builder);

    /// <summary>Ends the install time of the module. What was created through the resolver may go on using it.</summary>
    public void Dispose() => timer.Dispose(logResults: module is not INonLoggedScriptableModule);

    internal bool HasProviderFor(Type type) => installer.HasProviderFor(type);

    internal async Task<object> GetInternal(Type type)
    {
        timer.Pause(); // other modules' installs are not this one's time
        await installer.InstallModuleForProvideTypeAsync(type, module);
        timer.Resume();
        return container.Get(type);
    }

    internal void RegisterInternal(Type type, object instance)
    {
        installer.RegisterType(type, module);
        container.Register(type, instance);
    }
}

/// <summary>Says which object serves a type.</summary>
public readonly struct ResolverRegistrationBuilder<T>
{
    readonly Resolver resolver;

    internal ResolverRegistrationBuilder(Resolver resolver) => this.resolver = resolver;

    /// <summary>This very object serves the type.</summary>
    public void To(T instance) => resolver.RegisterInternal(typeof(T), instance!);

    /// <summary>A new object serves the type. With lazy injection its marked fields are filled after every module is installed, so that services can need each other.</summary>
    public async Task<TImpl> ToAsync<TImpl>(bool lazyInject = false) where TImpl : class, T
    {
        var instance = (TImpl)await resolver.CreateInstanceInternalAsync(typeof(TImpl), lazyInject);
        resolver.RegisterInternal(typeof(T), instance);
        return instance;
    }

    /// <summary>A new object serves the type; the argument goes to every constructor parameter of its type.</summary>
    public async Task<TImpl> ToAsync<TImpl, T1>(T1 argument) where TImpl : class, T
    {
        var instance = (TImpl)await resolver.CreateInstanceInternalAsync(typeof(TImpl), argument);
        resolver.RegisterInternal(typeof(T), instance);
        return instance;
    }
}
