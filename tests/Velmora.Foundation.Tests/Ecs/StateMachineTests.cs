/*
 * Checks that a state machine keeps an entity's components in step with its state. Each state
 * stands for a component, and a nested state also brings that of its parent. The tests move an
 * actor between Idle and Dodging, both inside Combat, and Dead, then look into the world's stores
 * or measure the memory allocated.
 */
using Engine.Ecs;
using Velmora.Ecs;

namespace Velmora.Foundation.Tests.Ecs;

public sealed class StateMachineTests
{
    static readonly FsmState<Dead> DeadState = new();
    static readonly FsmState<Combat> CombatState = new();
    /// <summary>
    /// The parent is passed in, so entering this state gives the actor both `Combat` and `Idle`.
    /// </summary>
    static readonly FsmState<Combat, Idle> IdleState = new(CombatState);
    static readonly FsmState<Combat, Dodging> DodgingState = new(CombatState);

    readonly World world = new("Arena");

    [Fact]
    public void An_actor_carries_the_components_of_its_state_and_no_others()
    {
        var machine = new StateMachine<Actor>(world.CreateEntity(), world);

        machine.GoTo(IdleState, new(Rage: 1));
        machine.GoTo(DodgingState, new(Rage: 2));
        // The order is Combat, Idle, Dodging, Dead: the parent's component stays while the child's
        // is exchanged.
        Assert.Equal((true, false, true, false), Carried(machine.Owner));
        // Combat was already there, yet its value is replaced by the one given with the second
        // transition.
        Assert.Equal(2, world.Store<Combat>().Get(machine.Owner).Rage);
        Assert.Equal("Combat.Dodging", machine.CurrentState!.Name);
        // `StateIs` asks for the exact current state, so a parent does not match while a child is
        // active.
        Assert.False(machine.StateIs(CombatState));

        machine.GoTo(DeadState);
        Assert.Equal((false, false, false, true), Carried(machine.Owner));
        Assert.True(machine.StateIs(DeadState));
    }

    [Fact]
    public void Transitions_allocate_nothing()
    {
        var machine = new StateMachine<Actor>(world.CreateEntity(), world);
        // The first round lets one-time allocations happen before the measuring starts.
        GoRound(ref machine);

        // The counter covers this thread alone, so tests running on others do not disturb it.
        var before = GC.GetAllocatedBytesForCurrentThread();
        GoRound(ref machine);

        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    void GoRound(ref StateMachine<Actor> machine)
    {
        for (var i = 0; i < 100; i++)
        {
            machine.GoTo(IdleState);
            machine.GoTo(DodgingState);
            machine.GoTo(DeadState);
            world.Commit();
        }
    }

    (bool, bool, bool, bool) Carried(Entity actor) =>
        (world.Store<Combat>().Has(actor), world.Store<Idle>().Has(actor), world.Store<Dodging>().Has(actor), world.Store<Dead>().Has(actor));

    struct Actor;

    readonly record struct Combat(int Rage);

    struct Idle;

    struct Dodging;

    struct Dead;
}
