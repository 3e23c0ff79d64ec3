namespace Velmora.Install;

/// <summary>The application's services: one object for each exact type, and builders that answer for whole families of types.</summary>
public sealed class ServicesContainer
{
    readonly Dictionary<Type, object> instances = [];
    readonly List<object> inOrder = [];
    readonly List<Func<Type, object?>> builders = [];

    /// <summary>Adds the object that serves a type.</summary>
    public void Register(Type type, object service)
    {
        ArgumentNullException.ThrowIfNull(service);
        if (!instances.TryAdd(type, service))
            throw new ServiceAlreadyRegisteredException(type);
        inOrder.Add(service);
    }

    /// <summary>Adds a function that is asked for types without an object; it answers with nothing for those that are not its own.</summary>
    public void RegisterBuilder(Func<Type, object?> builder) => builders.Add(builder);

    /// <summary>The object that serves a type. A builder's answer is kept.</summary>
    public object Get(Type type)
    {
        if (instances.TryGetValue(type, out var service))
            return service;
        foreach (var builder in builders)
            if (builder(type) is { } built)
            {
                Register(type, built);
                return built;
            }
        throw new ServiceNotRegisteredException(type);
    }

    /// <summary>Every registered object that is a T, in the order of registration.</summary>
    public IEnumerable<T> OfType<T>() => inOrder.OfType<T>();
}

/// <summary>Two objects for one type of service.</summary>
public sealed class ServiceAlreadyRegisteredException(Type type) : Exception($"Service of type '{type.FullName}' already registered");

/// <summary>Nothing serves this type.</summary>
public sealed class ServiceNotRegisteredException(Type type) : Exception($"Service of type '{type.FullName}' not registered");
