using Engine.Reactive;
using Velmora.UserData;

namespace Velmora.Install;

/// <summary>Makes the small modules that provide one thing each, so that nobody writes a class for them.</summary>
public static class ScriptableModuleFactory
{
    /// <summary>A new TImpl serves T.</summary>
    public static IScriptableModule Service<T, TImpl>() where TImpl : class, T =>
        new CodeModule(typeof(T).Name, setup => setup.Provides<T>(), resolver => resolver.Register<T>().ToAsync<TImpl>());

    /// <summary>This very object serves T.</summary>
    public static IScriptableModule Service<T>(T instance) =>
        new CodeModule(typeof(T).Name, setup => setup.Provides<T>(), resolver =>
        {
            resolver.Register<T>().To(instance);
            return Task.CompletedTask;
        });

    /// <summary>One model of a kind.</summary>
    public static IScriptableModule Model<TModel>(bool lazyInject = false) where TModel : Model =>
        new CodeModule(typeof(TModel).Name, setup => setup.Provides<TModel>(), resolver => resolver.Register<TModel>().ToAsync<TModel>(lazyInject));

    /// <summary>A collection with one model for each saved record, and the factory of its models.</summary>
    public static IScriptableModule KeyedModel<TDef, TData, TModel, TCollectionModel>(bool lazyInject = false)
        where TDef : class
        where TData : UdObject
        where TModel : Model<TDef, TData>
        where TCollectionModel : KeyedModelBase<TDef, TData, TModel> =>
        new CodeModule(
            typeof(TModel).Name,
            setup =>
            {
                setup.ProvidesFactory<Lifetime, TDef, TData, TModel>();
                setup.Provides<TCollectionModel>();
            },
            async resolver =>
            {
                await resolver.RegisterFactory<Lifetime, TDef, TData, TModel>(lazyInject);
                await resolver.Register<TCollectionModel>().ToAsync<TCollectionModel>(lazyInject);
            });

    /// <summary>A function that makes a TResult; say next what it is given.</summary>
    public static FactoryBuilder<TResult> Factory<TResult>() => default;

    /// <summary>Nothing in this game uses it. Says which arguments a factory takes. Services fill the rest of the constructor.</summary>
    public readonly struct FactoryBuilder<TResult>
    {
        /// <summary>One argument.</summary>
        public IScriptableModule WithArgs<T1>(bool lazyInject = false) => new CodeModule(
            NameFor(typeof(T1)), static setup => setup.ProvidesFactory<T1, TResult>(), resolver => resolver.RegisterFactory<T1, TResult>(lazyInject));

        /// <summary>Two arguments.</summary>
        public IScriptableModule WithArgs<T1, T2>(bool lazyInject = false) => new CodeModule(
            NameFor(typeof(T1), typeof(T2)), static setup => setup.ProvidesFactory<T1, T2, TResult>(), resolver => resolver.RegisterFactory<T1, T2, TResult>(lazyInject));

        /// <summary>Three arguments.</summary>
        public IScriptableModule WithArgs<T1, T2, T3>(bool lazyInject = false) => new CodeModule(
            NameFor(typeof(T1), typeof(T2), typeof(T3)), static setup => setup.ProvidesFactory<T1, T2, T3, TResult>(), resolver => resolver.RegisterFactory<T1, T2, T3, TResult>(lazyInject));

        static string NameFor(params Type[] arguments) => $"Factory<{typeof(TResult).Name} :: {string.Join(", ", arguments.AsEnumerable())}>";
    }

    sealed class CodeModule(string name, Action<ModuleSetup> setup, Func<Resolver, Task> install) : IScriptableModule, INonLoggedScriptableModule
    {
        public string Name => name;

        public void Setup(ModuleSetup module) => setup(module);

        public Task Install(Resolver resolver) => install(resolver);

        public override string ToString() => name;
    }
}
