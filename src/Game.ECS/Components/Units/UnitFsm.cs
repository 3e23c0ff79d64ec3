/*
 * Moves a unit's state machine from one state to the next, from its arrival through patrol, search
 * and combat to its death. Most methods set or clear markers on the unit's entity or pick a case,
 * then call GoTo with the data that the next state starts with. StartSpawn brings the unit in, and
 * FinishSpawn picks patrol, a walk to its spot or waiting. Nothing here counts time, so callers
 * must run the delays down and then call Jump or the matching Finish method. The firing and
 * casting markers are shared: StartCombat grants them and BreakOff takes them away.
 */
using Game.Domain.Definitions;
using Game.Domain.Units;
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Locations;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Navigation;
using Game.ECS.Components.Patrol;
using Machine = Velmora.Ecs.StateMachine<Game.ECS.Components.Units.UnitComponent>;

namespace Game.ECS.Components.Units;

/// <summary>The states of a unit and the only transitions between them.</summary>
public static class UnitFsm
{
    const float FLYING_APPEAR_OFFSET_Y = 10;

    // Metres a second.
    const float PatrolSpeed = 1.25f;

    const float SearchTime = 4;

    public static readonly FsmState<UnitStates.Dead> Dead = new();
    public static readonly FsmState<UnitStates.Spawn> Spawn = new();
    public static readonly FsmState<UnitStates.SpawnFlying> SpawnFlying = new();
    public static readonly FsmState<UnitStates.Move> Move = new();
    public static readonly FsmState<UnitStates.WaitTarget> WaitTarget = new();
    public static readonly FsmState<UnitStates.Combat> Combat = new();
    public static readonly FsmState<UnitStates.Patrol> Patrol = new();
    /// <summary>
    /// The states built on Combat or Patrol have their data types nested in the same way in
    /// UnitStates, so a new one needs both its parent here and its struct there.
    /// </summary>
    public static readonly FsmState<UnitStates.Combat, UnitStates.Combat.Idle> CombatIdle = new(Combat);
    public static readonly FsmState<UnitStates.Combat, UnitStates.Combat.FollowTarget> CombatFollowAlly = new(Combat);
    public static readonly FsmState<UnitStates.Combat, UnitStates.Combat.Dodging> CombatDodging = new(Combat);
    public static readonly FsmState<UnitStates.Combat, UnitStates.Combat.SkillAtTarget> CastWithSegment = new(Combat);
    public static readonly FsmState<UnitStates.Combat, UnitStates.Combat.SkillIdle> CastIdle = new(Combat);
    public static readonly FsmState<UnitStates.Combat, UnitStates.Combat.PrepareJump> CombatPrepareJump = new(Combat);
    public static readonly FsmState<UnitStates.Combat, UnitStates.Combat.JumpMidAir> CombatJump = new(Combat);
    public static readonly FsmState<UnitStates.Combat, UnitStates.Combat.Teleport> Teleport = new(Combat);
    public static readonly FsmState<UnitStates.Patrol, UnitStates.Patrol.PatrolIdle> PatrolIdle = new(Patrol);
    public static readonly FsmState<UnitStates.Patrol, UnitStates.Patrol.PatrolMove> PatrolMove = new(Patrol);
    public static readonly FsmState<UnitStates.Patrol, UnitStates.Patrol.SearchEnemy> SearchEnemy = new(Patrol);

    /// <summary>A flyer comes down from the sky, unless another unit brings it. A raid boss on legs is simply there.</summary>
    public static void StartSpawn(this ref Machine machine, Vector3 spawnPosition)
    {
        ref var unit = ref machine.Get<UnitComponent>();
        ref var position = ref machine.Get<PositionComponent>().position;
        if (unit.model.IsFlying)
        {
            // The position is held by reference, so this writes into the component itself. A flyer
            // at height 3 starts at 13, while spawnPosition goes into the state unchanged.
            if (!unit.model.IsConjured && !unit.model.IsChildUnit)
                position.Y += FLYING_APPEAR_OFFSET_Y;
            machine.GoTo(SpawnFlying, new() { spawnPosition = spawnPosition });
            return;
        }
        // If the spot can't be found, the boss keeps its position and spawns all the same.
        if (unit.model.IsRaidBoss && machine.World.Store<ShootSpotComponent>().TryGet(unit.currentSpotEntity, out var spot))
            position = spot.root.Position;
        machine.GoTo(Spawn, new() { duration = 0.1f });
    }

    public static void FinishSpawn(this ref Machine machine)
    {
        // Patrol is tested before the spot, so a unit that has both goes on its round.
        if (machine.World.Store<PatrolComponent>().TryGet(machine.Owner, out var round))
        {
            // A round of one point or none leads nowhere, so the unit stands idle for a time that
            // in practice doesn't run out.
            if (round.patrolPointsConfig.Length > 1)
                machine.StartPatrolMove(round.NextPointNumber);
            else
                machine.StartPatrolIdle(float.MaxValue);
        }
        else if (machine.World.Store<ShootSpotComponent>().TryGet(machine.Get<UnitComponent>().currentSpotEntity, out var spot))
            machine.StartMove(spot.root.Position);
        else
            machine.StartWaitTarget();
    }

    public static void StartMove(this ref Machine machine, Vector3 position)
    {
        // Ends the old route and the fight before the new state begins, so the unit doesn't fire
        // on its way.
        machine.BreakOff();
        machine.GoTo(Move, new() { targetPosition = position });
    }

    public static void StartWaitTarget(this ref Machine machine)
    {
        // Only the target marker goes; the firing and casting markers stay as they were.
        machine.World.Store<UnitHasTargetMarker>().Remove(machine.Owner);
        machine.GoTo(WaitTarget, new() { duration = 0.1f });
    }

    /// <summary>From here on the unit may shoot and cast, also while it follows or dodges.</summary>
    public static void StartCombat(this ref Machine machine)
    {
        // FinishSkill comes here with the casting marker still on the unit, so Add has to cope
        // with one that is already there.
        machine.World.Store<UnitAllowFiringMarker>().Add(machine.Owner);
        machine.World.Store<UnitAllowCastMarker>().Add(machine.Owner);
        machine.GoTo(CombatIdle);
    }

    /// <summary>
    /// The heading and the stalled time aren't given, so both start at zero.
    /// </summary>
    public static void StartFollowTarget(this ref Machine machine, Entity target, Vector3 offset) =>
        machine.GoTo(CombatFollowAlly, data: new() { target = target, offset = offset });

    public static void StartDodging(this ref Machine machine) => machine.GoTo(CombatDodging);

    /// <summary>Does nothing for an ability without an animation or a cast unit, nor while the unit is in the air, on its way or dead.</summary>
    public static void CastSkill(this ref Machine machine, Entity abilityEntity)
    {
        var ability = machine.World.Store<AbilityComponent>().Get(abilityEntity).model;
        // The animation counts only when there is no cast unit. BreakOff takes the casting marker
        // away, and that is what refuses a cast during a move, a jump or after death.
        if ((!ability.HasCastUnit && ability.Cast.castAnimation == null) || !machine.World.Store<UnitAllowCastMarker>().Has(machine.Owner))
            return;
        // Holds fire during the cast. The casting marker stays, and FinishSkill gives the firing
        // marker back through StartCombat.
        machine.World.Store<UnitAllowFiringMarker>().Remove(machine.Owner);
        if (ability.HasCastUnit)
            machine.GoTo(CastWithSegment, data: new() { abilityEntity = abilityEntity });
        else
            machine.GoTo(CastIdle);
    }

    public static void FinishSkill(this ref Machine machine) => machine.StartCombat();

    public static void PrepareJump(this ref Machine machine, Vector3 endPoint)
    {
        // The unit stops fighting as soon as it prepares, not just in the air; FinishJump restores
        // both markers through StartCombat.
        machine.BreakOff();
        machine.GoTo(CombatPrepareJump, data: new() { endPoint = endPoint, delay = 1 });
    }

    public static void Jump(this ref Machine machine)
    {
        // The end point is read before GoTo runs, while the data of the preparation is still the
        // unit's current state.
        if (machine.Expect(CombatPrepareJump))
            machine.GoTo(CombatJump, data: new() { endPoint = machine.Get<UnitStates.Combat.PrepareJump>().endPoint });
    }

    public static void FinishJump(this ref Machine machine) => machine.StartCombat();

    public static void StartTeleport(this ref Machine machine, Entity spotEntity)
    {
        // As with a jump, firing and casting stay off until FinishTeleport.
        machine.BreakOff();
        machine.GoTo(Teleport, data: new() { teleportSpot = spotEntity, delay = 1.5f });
    }

    public static void FinishTeleport(this ref Machine machine) => machine.StartCombat();

    public static void StartPatrolMove(this ref Machine machine, int targetPointNumber, float speed = PatrolSpeed) =>
        machine.GoTo(PatrolMove, data: new() { speed = speed, targetPointNumber = targetPointNumber });

    public static void FinishPatrolMove(this ref Machine machine, float pause = 0)
    {
        // A pause of 0 or less counts as not given: 1.5 stays 1.5, but 0 draws a random one from
        // Range(2, 4).
        if (machine.Expect(PatrolMove))
            machine.StartPatrolIdle(pause > 0 ? pause : RandomUtils.Range(2, 4));
    }

    public static void StartPatrolIdle(this ref Machine machine, float duration) => machine.GoTo(PatrolIdle, data: new() { duration = duration });

    /// <summary>Something caught the unit's attention. Units that only flee have found the heroes at once, without a search.</summary>
    public static void StartSearchEnemy(this ref Machine machine, Vector3 targetPoint, Entity enemyEntity, bool searchWithoutSight)
    {
        if (machine.Get<UnitComponent>().model.SpecialBehaviourType == SpecialBehaviourType.Escaping)
        {
            // The marker alone reports the find: the state doesn't change and navigation isn't
            // stopped.
            machine.World.Store<UnitEnemyDetectedMarker>().Set(machine.Owner, new() { heroEntity = enemyEntity });
            return;
        }
        // Without this the unit would walk on along its route while it searches.
        machine.World.StopNavigation(machine.Owner);
        machine.GoTo(SearchEnemy, data: new()
        {
            targetPoint = targetPoint,
            durationTimer = SearchTime,
            duration = SearchTime,
            searchWithoutSight = searchWithoutSight,
        });
    }

    public static bool IsSearchEnemyState(this in Machine machine) => machine.StateIs(SearchEnemy);

    /// <summary>Whether the unit is on its way to a place, and to which.</summary>
    public static bool IsMoving(this in Machine machine, out Vector3 target)
    {
        // Use the target only when the result is true, because zero is also a real place.
        // Patrolling and following don't count as moving here.
        target = machine.StateIs(Move) ? machine.World.Store<UnitStates.Move>().Get(machine.Owner).targetPosition : Vector3.Zero;
        return machine.StateIs(Move);
    }

    public static void Die(this ref Machine machine, bool isCritical)
    {
        var model = machine.Get<UnitComponent>().model;
        machine.BreakOff();
        // BodyTime takes the first case that fits: instant death gives 0.01 even to a flying boss,
        // a flying boss otherwise gets 7, other flyers 2.5, and the rest 2, bosses on legs
        // included.
        machine.GoTo(Dead, new() { duration = BodyTime(model), criticalDeath = isCritical });
    }

    // A body blocks its place in the street until it is gone, so a small flyer gets only the time that it needs to fall.
    static float BodyTime(AliveUnitModel model) => model switch
    {
        { InstantDeath: true } => 0.01f,
        { IsFlying: true, IsBoss: true } => 7,
        { IsFlying: true } => 2.5f,
        _ => 2,
    };

    // The unit drops what it is doing: it neither shoots nor casts nor travels on.
    static void BreakOff(this ref Machine machine)
    {
        // Leaves the state itself alone, so callers follow with GoTo. A unit may die before its
        // first fight, so Remove has to cope with missing markers.
        var (world, unit) = (machine.World, machine.Owner);
        world.Store<UnitAllowFiringMarker>().Remove(unit);
        world.Store<UnitAllowCastMarker>().Remove(unit);
        world.Store<UnitHasTargetMarker>().Remove(unit);
        world.StopNavigation(unit);
    }

    /// <summary>
    /// Returns a reference into the store, so writes reach the component. The unit must have it; a
    /// state's data is there only during that state.
    /// </summary>
    static ref T Get<T>(this ref Machine machine) where T : struct => ref machine.World.Store<T>().Get(machine.Owner);
}
