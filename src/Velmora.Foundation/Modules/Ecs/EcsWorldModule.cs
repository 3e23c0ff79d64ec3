/*
 * Connects the resolver to the ECS world. World and IWorldRegistration are registered as fixed
 * objects, while channels, stores, aspect factories and systems are found by type when asked for.
 * Setup announces which types can be answered, and Install registers the functions that answer
 * them, so the two lists must be changed together.
 */
using Engine.Ecs;
using Engine.Hosting;
using Velmora.Ecs;
using Velmora.Install;

namespace Velmora.Modules.Ecs;

/// <summary>Provides the world, and answers every request for a component store, an aspect factory, an event or request channel, or a system.</summary>
public sealed class EcsWorldModule(World world, IWorldRegistration worldRegistration) : IScriptableModule
{
    /// <inheritdoc/>
    public string Name => "World";

    /// <inheritdoc/>
    public void Setup(ModuleSetup module)
    {
        module.Provides<World>();
        module.Provides<IWorldRegistration>();
        module.ProvidesDynamic(type => Is(type, typeof(EventChannel<>)));
        module.ProvidesDynamic(type => Is(type, typeof(RequestChannel<>)));
        module.ProvidesDynamic(type => Is(type, typeof(AspectFactory<>)));
        module.ProvidesDynamic(type => Is(type, typeof(ComponentStore<>)));
        module.ProvidesDynamic(type => type.IsAssignableTo(typeof(SystemBase)));
    }

    /// <inheritdoc/>
    public Task Install(Resolver resolver)
    {
        resolver.Register<World>().To(world);
        resolver.Register<IWorldRegistration>().To(worldRegistration);
        // The type argument picks the channel: a request for EventChannel<Hit> asks the world for
        // the events of Hit. Null means that the type is not this function's concern.
        resolver.RegisterDynamic(type => Is(type, typeof(EventChannel<>)) ? world.Events(type.GetGenericArguments()[0]) : null);
        resolver.RegisterDynamic(type => Is(type, typeof(RequestChannel<>)) ? world.Requests(type.GetGenericArguments()[0]) : null);
        resolver.RegisterDynamic(type => Is(type, typeof(AspectFactory<>)) ? CreateAspectFactory(type) : null);
        resolver.RegisterDynamic(GetStore);
        // Only looks up a system that the world already has. Creating it is the work of
        // EcsSystemsBinderModule.
        resolver.RegisterDynamic(type => type.IsAssignableTo(typeof(SystemBase)) ? world.GetExistingSystem(type) : null);
        return Task.CompletedTask;
    }

    ComponentStore? GetStore(Type type) => Is(type, typeof(ComponentStore<>)) ? world.Store(type.GetGenericArguments()[0]) : null;

    /// <summary>
    /// Builds a factory by its parameterless constructor, then fills each field of its pattern with
    /// the world's store for that field's type. A field of another type is logged as an error and
    /// left as it was, and the loop goes on.
    /// </summary>
    AspectFactory CreateAspectFactory(Type type)
    {
        var factory = (AspectFactory)Activator.CreateInstance(type)!;
        var pattern = factory.Pattern;
        foreach (var field in TypeDescription.Of(pattern.GetType()).Fields)
            if (GetStore(field.FieldType) is { } store)
                field.SetValue(pattern, store);
            else
                Log.Error($"Failed to inject '{field.Name}' into '{pattern.GetType()}': only stashes can be injected into aspects");
        // Runs after the loop, so the pattern's stores are already set when it gets the world. The
        // pattern is then written back, which keeps the changes even where the getter handed out a
        // copy.
        pattern.OnWorld(world);
        factory.Pattern = pattern;
        return factory;
    }

    /// <summary>
    /// Compares the exact generic definition. A class merely derived from ComponentStore&lt;T&gt;
    /// does not match.
    /// </summary>
    static bool Is(Type type, Type generic) => type.IsGenericType && type.GetGenericTypeDefinition() == generic;
}
