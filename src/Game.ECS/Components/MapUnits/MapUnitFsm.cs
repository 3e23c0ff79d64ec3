/*
 * Takes an enemy on the map from Spawn into a patrol that alternates between Idle and Walk, until
 * a fight or death ends it. Idle and Walk are built on Patrol as their parent state. StartSpawn
 * and Die go ahead from whatever state the machine is in; the other steps check the current one
 * first.
 */
using Machine = Velmora.Ecs.StateMachine<Game.ECS.Components.MapUnits.MapUnitComponent>;

namespace Game.ECS.Components.MapUnits;

/// <summary>The only transitions between the states of an enemy on the map.</summary>
public static class MapUnitFsm
{
    const float LongestPause = 3;

    public static readonly FsmState<MapUnitStates.Dead> Dead = new();
    public static readonly FsmState<MapUnitStates.Spawn> Spawn = new();
    public static readonly FsmState<MapUnitStates.Patrol> Patrol = new();
    public static readonly FsmState<MapUnitStates.Fight> Fight = new();
    public static readonly FsmState<MapUnitStates.Patrol, MapUnitStates.Patrol.Idle> PatrolIdle = new(Patrol);
    public static readonly FsmState<MapUnitStates.Patrol, MapUnitStates.Patrol.Walk> PatrolWalk = new(Patrol);

    public static void StartSpawn(this ref Machine machine) => machine.GoTo(Spawn, new() { duration = 0.1f });

    public static void SpawnDone(this ref Machine machine)
    {
        // The first idle has default data, so its waitDelay is 0; only idles after a walk draw a
        // pause of up to 3 seconds.
        if (machine.Expect(Spawn))
            machine.GoTo(PatrolIdle);
    }

    public static void PatrolIdleDone(this ref Machine machine)
    {
        if (machine.Expect(PatrolIdle))
            machine.GoTo(PatrolWalk);
    }

    public static void PatrolWalkDone(this ref Machine machine)
    {
        if (machine.Expect(PatrolWalk))
            machine.GoTo(PatrolIdle, data: new() { waitDelay = RandomUtils.Range(0, LongestPause) });
    }

    public static void StartFight(this ref Machine machine)
    {
        // Both halves of the patrol may lead to a fight. Idle is tested with StateIs, so Expect is
        // asked only when the unit is not idle.
        if (machine.StateIs(PatrolIdle) || machine.Expect(PatrolWalk))
            machine.GoTo(Fight);
    }

    public static void Die(this ref Machine machine) => machine.GoTo(Dead);
}
