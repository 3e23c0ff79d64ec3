/*
 * Creates objects out of services, either at once or through factories that keep the fetched
 * services. Constructor arguments come from GetInternal, which may install other modules first;
 * then a FieldSetter is prepared for each marked field, and CreateAndInjectInstance invokes the
 * constructor and fills the fields. Lazy injection moves field work to the installer's queue,
 * which runs after all modules are installed. Caller arguments stand as placeholders until Fill
 * replaces them.
 */
using System.Reflection;
using Engine.Hosting;

namespace Velmora.Install;

// Creation by injection: the one public constructor gets services and the caller's arguments, then marked fields get services.
public sealed partial class Resolver
{
    internal async Task<object> CreateInstanceInternalAsync(Type type, bool lazyInject)
    {
        try
        {
            var arguments = await ResolveConstructorParameters(type);
            // With lazy injection, CreateFieldsInjector queues the fetches and
            // CreateAndInjectInstance then queues the filling. The queue runs in order, so the
            // values are there when the fields are set; swapping the two would break that.
            return CreateAndInjectInstance(type, arguments, await CreateFieldsInjector(type, lazyInject), lazyInject);
        }
        catch (Exception exception)
        {
            throw FailedToResolve(type, exception);
        }
    }

    internal async Task<object> CreateInstanceInternalAsync<T1>(Type type, T1 argument)
    {
        try
        {
            // Matching goes by the declared T1, not by the argument's runtime type. If T1 is an
            // interface, a constructor parameter of the implementing class is still looked up as a
            // service.
            var arguments = await ResolveConstructorParameters(type, typeof(T1));
            var injector = await CreateFieldsInjector(type, lazyInject: false);
            return CreateAndInjectInstance(type, Fill(arguments, (typeof(T1), argument)), injector, lazyInject: false);
        }
        catch (Exception exception)
        {
            throw FailedToResolve(type, exception);
        }
    }

    internal async Task<Func<TResult>> CreateFactoryInternalAsync<TResult>(Type type)
    {
        var arguments = await ResolveConstructorParameters(type);
        var injector = await CreateFieldsInjector(type, lazyInject: false);
        // Calls share one argument array and one set of fetched services; only the object is new.
        // No copy is needed, because without caller types the array holds no placeholders.
        return () => (TResult)CreateAndInjectInstance(type, arguments, injector, lazyInject: false);
    }

    internal async Task<Func<T1, TResult>> CreateFactoryInternalAsync<T1, TResult>(Type type, bool lazyInject)
    {
        var create = await CreateFactory(type, lazyInject, typeof(T1));
        return first => (TResult)create((typeof(T1), first));
    }

    internal async Task<Func<T1, T2, TResult>> CreateFactoryInternalAsync<T1, T2, TResult>(Type type, bool lazyInject)
    {
        var create = await CreateFactory(type, lazyInject, typeof(T1), typeof(T2));
        return (first, second) => (TResult)create((typeof(T1), first), (typeof(T2), second));
    }

    internal async Task<Func<T1, T2, T3, TResult>> CreateFactoryInternalAsync<T1, T2, T3, TResult>(Type type, bool lazyInject)
    {
        var create = await CreateFactory(type, lazyInject, typeof(T1), typeof(T2), typeof(T3));
        return (first, second, third) => (TResult)create((typeof(T1), first), (typeof(T2), second), (typeof(T3), third));
    }

    // Services are fetched once, here; a call of the factory only adds the caller's arguments.
    async Task<Factory> CreateFactory(Type type, bool lazyInject, params Type[] callerTypes)
    {
        var arguments = await ResolveConstructorParameters(type, callerTypes);
        var injector = await CreateFieldsInjector(type, lazyInject);
        // Even when the fetches were lazy, the fields are filled during the call. A call made
        // before the queued fetches have run makes Apply log an error and set null.
        return given => CreateAndInjectInstance(type, Fill(arguments, given), injector, lazyInject: false);
    }

    async Task<object?[]> ResolveConstructorParameters(Type type, params Type[] callerTypes)
    {
        var parameters = TypeDescription.Of(type).Constructor.GetParameters();
        var arguments = new object?[parameters.Length];
        try
        {
            for (var i = 0; i < parameters.Length; i++)
            {
                var wanted = parameters[i].ParameterType;
                // Types must match exactly. With int as the caller type, the parameters (int,
                // IUserTrackingService) give a placeholder and a fetched service, while a long
                // would be sought as a service.
                arguments[i] = callerTypes.Contains(wanted) ? new InjectValuePlaceholder(wanted) : await GetInternal(wanted);
            }
        }
        catch (Exception)
        {
            Log.Error($"Failed to construct ctor of type '{type.Name}'");
            throw;
        }
        return arguments;
    }

    async Task<FieldSetter[]> CreateFieldsInjector(Type type, bool lazyInject)
    {
        var fields = TypeDescription.Of(type).Fields;
        var setters = new FieldSetter[fields.Count];
        for (var i = 0; i < setters.Length; i++)
        {
            var setter = setters[i] = new FieldSetter(fields[i], type);
            // The setter is handed out still empty and FetchLater fills that same object, so a
            // factory that already holds the array sees the value later.
            if (lazyInject)
                installer.QueueLazyAction(() => FetchLater(setter));
            else
                setter.Fetched(await GetInternal(setter.Type));
        }
        return setters;
    }

    async Task FetchLater(FieldSetter setter)
    {
        try
        {
            setter.Fetched(await GetInternal(setter.Type));
        }
        catch (Exception exception)
        {
            throw FailedToResolve(setter.Type, exception);
        }
    }

    object CreateAndInjectInstance(Type type, object?[] arguments, FieldSetter[] injector, bool lazyInject)
    {
        // The constructor runs before the marked fields are set, so it cannot use them.
        // DoNotWrapExceptions lets its own exception through without a TargetInvocationException
        // around it.
        var instance = TypeDescription.Of(type).Constructor.Invoke(BindingFlags.DoNotWrapExceptions, null, arguments, null);
        if (lazyInject)
            installer.QueueLazyAction(() =>
            {
                Inject(instance, injector);
                return Task.CompletedTask;
            });
        else
            Inject(instance, injector);
        return instance;
    }

    static void Inject(object instance, FieldSetter[] injector)
    {
        foreach (var setter in injector)
            setter.Apply(instance);
    }

    // Two arguments of one type both match; the later one wins.
    static object?[] Fill(object?[] arguments, params ReadOnlySpan<(Type Type, object? Value)> given)
    {
        // The copy leaves the placeholders in the template for a factory's next call: [service,
        // placeholder] becomes [service, first value] in one copy and [service, second value] in
        // the next.
        var filled = (object?[])arguments.Clone();
        for (var i = 0; i < filled.Length; i++)
            if (arguments[i] is InjectValuePlaceholder placeholder)
                foreach (var (type, value) in given)
                    if (type == placeholder.ParameterType)
                        filled[i] = value;
        return filled;
    }

    ScriptableModuleTypeResolveException FailedToResolve(Type type, Exception inner) =>
        new($"Failed to resolve instance of '{type.Name}' in module '{module.Name}'", inner);

    delegate object Factory(params ReadOnlySpan<(Type Type, object? Value)> given);

    sealed record InjectValuePlaceholder(Type ParameterType);

    sealed class FieldSetter(FieldInfo target, Type createdType)
    {
        object? injectedValue;
        /// <summary>
        /// Lets Apply tell a fetch that has not happened yet from one that has.
        /// </summary>
        bool injectedValueSet;

        public Type Type => target.FieldType;

        public void Fetched(object value)
        {
            injectedValue = value;
            injectedValueSet = true;
        }

        public void Apply(object instance)
        {
            if (!injectedValueSet)
                Log.Error($"Injection for '{createdType.Name}' was initiated during modules installation");
            target.SetValue(instance, injectedValue);
        }
    }
}
