using Engine.Ecs;
using Velmora.Ecs;
using Velmora.Install;

namespace Velmora.Modules.Ecs;

/// <summary>Provides the world, and answers every request for a component store, an event or request channel, or a system.</summary>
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
        module.ProvidesDynamic(type => Is(type, typeof(ComponentStore<>)));
        module.ProvidesDynamic(type => type.IsAssignableTo(typeof(SystemBase)));
    }

    /// <inheritdoc/>
    public Task Install(Resolver resolver)
    {
        resolver.Register<World>().To(world);
        resolver.Register<IWorldRegistration>().To(worldRegistration);
        resolver.RegisterDynamic(type => Is(type, typeof(EventChannel<>)) ? world.Events(type.GetGenericArguments()[0]) : null);
        resolver.RegisterDynamic(type => Is(type, typeof(RequestChannel<>)) ? world.Requests(type.GetGenericArguments()[0]) : null);
        resolver.RegisterDynamic(type => Is(type, typeof(ComponentStore<>)) ? world.Store(type.GetGenericArguments()[0]) : null);
        resolver.RegisterDynamic(type => type.IsAssignableTo(typeof(SystemBase)) ? world.GetExistingSystem(type) : null);
        return Task.CompletedTask;
    }

    static bool Is(Type type, Type generic) => type.IsGenericType && type.GetGenericTypeDefinition() == generic;
}
