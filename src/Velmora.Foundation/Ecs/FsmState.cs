using Engine.Ecs;

namespace Velmora.Ecs;

/// <summary>A state of a <see cref="StateMachine{TOwner}"/>. One object serves all actors of a kind in every world: what is an actor's own stands in the state's component.</summary>
public interface IFsmStateBase
{
    /// <summary>What the log calls the state: "Dead", "Combat.Idle".</summary>
    string Name { get; }

    /// <summary>Takes the state's components off an actor. Only the machine calls it.</summary>
    void Exit(World world, Entity entity);
}

/// <summary>A top state: an actor in it carries its component.</summary>
public sealed class FsmState<TComponent> : IFsmStateBase where TComponent : struct
{
    /// <inheritdoc/>
    public string Name => typeof(TComponent).Name;

    void IFsmStateBase.Exit(World world, Entity entity) => Exit(world, entity);

    internal void Enter(World world, Entity entity, in TComponent data) => world.Store<TComponent>().Set(entity, data);

    internal void Exit(World world, Entity entity) => world.Store<TComponent>().Remove(entity);
}

/// <summary>A sub-state: an actor in it carries its parent's component as well as its own.</summary>
public sealed class FsmState<TParentComponent, TComponent>(FsmState<TParentComponent> parent) : IFsmStateBase
    where TParentComponent : struct where TComponent : struct
{
    /// <inheritdoc/>
    public string Name => $"{parent.Name}.{typeof(TComponent).Name}";

    void IFsmStateBase.Exit(World world, Entity entity)
    {
        world.Store<TComponent>().Remove(entity);
        parent.Exit(world, entity);
    }

    internal void Enter(World world, Entity entity, in TParentComponent parentData, in TComponent data)
    {
        parent.Enter(world, entity, parentData);
        world.Store<TComponent>().Set(entity, data);
    }
}
