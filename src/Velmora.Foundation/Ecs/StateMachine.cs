using System.Runtime.CompilerServices;
using Engine.Ecs;
using Engine.Hosting;

namespace Velmora.Ecs;

/// <summary>The state of one actor. To be in a state is to carry its component, so a state's logic is a system that filters by it.</summary>
/// <remarks>A value inside the actor's own component: always reach it by reference.</remarks>
/// <typeparam name="TOwner">That component. It only keeps the machines of different actors apart.</typeparam>
public struct StateMachine<TOwner>(Entity entity, World? world = null)
{
    /// <summary>The actor.</summary>
    public Entity Owner { get; } = entity;

    /// <summary>The actor's world: the default one, unless another was given.</summary>
    public World World { get; } = world ?? World.Default;

    /// <summary>The state that the actor is in; none before the first transition.</summary>
    public IFsmStateBase? CurrentState { get; private set; }

    /// <summary>Whether the actor is in that very state. One in a sub-state is not in its parent by this test.</summary>
    public readonly bool StateIs(IFsmStateBase state) => ReferenceEquals(CurrentState, state);

    /// <summary>Whether the actor is in the state from which alone a transition is allowed. If not, the log says so.</summary>
    public readonly bool Expect(IFsmStateBase state, [CallerMemberName] string transition = "")
    {
        if (!StateIs(state))
            Log.Error($"Failed to {transition} at {CurrentState?.Name}");
        return StateIs(state);
    }

    /// <summary>Leaves the current state and enters a top state, also when it is the same one.</summary>
    public void GoTo<T>(FsmState<T> state, T data = default) where T : struct
    {
        LeaveFor(state);
        state.Enter(World, Owner, data);
    }

    /// <summary>Leaves the current state and enters a sub-state. The parent's component is set anew, also between two of its sub-states.</summary>
    public void GoTo<TParent, T>(FsmState<TParent, T> state, TParent parentData = default, T data = default) where TParent : struct where T : struct
    {
        LeaveFor(state);
        state.Enter(World, Owner, parentData, data);
    }

    void LeaveFor(IFsmStateBase state)
    {
        CurrentState?.Exit(World, Owner);
        CurrentState = state;
    }
}
