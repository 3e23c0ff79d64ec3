using Engine.Hosting;
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Locations;
using Game.ECS.Components.Movement;
using Machine = Velmora.Ecs.StateMachine<Game.ECS.Components.Units.UnitComponent>;

namespace Game.ECS.Components.Units;

/// The states of a unit and the only ways from one to another.
public static class UnitFsm
{
    const float FlyingAppearOffsetY = 10;

    public static readonly FsmState<UnitStates.Dead> Dead = new();
    public static readonly FsmState<UnitStates.Spawn> Spawn = new();
    public static readonly FsmState<UnitStates.SpawnFlying> SpawnFlying = new();
    public static readonly FsmState<UnitStates.Move> Move = new();
    public static readonly FsmState<UnitStates.WaitTarget> WaitTarget = new();
    public static readonly FsmState<UnitStates.Combat> Combat = new();
    public static readonly FsmState<UnitStates.Combat, UnitStates.Combat.Idle> CombatIdle = new(Combat);
    public static readonly FsmState<UnitStates.Combat, UnitStates.Combat.FollowTarget> CombatFollowAlly = new(Combat);
    public static readonly FsmState<UnitStates.Combat, UnitStates.Combat.Dodging> CombatDodging = new(Combat);
    public static readonly FsmState<UnitStates.Combat, UnitStates.Combat.SkillAtTarget> CastWithSegment = new(Combat);
    public static readonly FsmState<UnitStates.Combat, UnitStates.Combat.SkillIdle> CastIdle = new(Combat);
    public static readonly FsmState<UnitStates.Combat, UnitStates.Combat.PrepareJump> CombatPrepareJump = new(Combat);
    public static readonly FsmState<UnitStates.Combat, UnitStates.Combat.JumpMidAir> CombatJump = new(Combat);
    public static readonly FsmState<UnitStates.Combat, UnitStates.Combat.Teleport> Teleport = new(Combat);

    /// A flyer comes down from the sky, unless another unit brings it. A raid boss on legs is simply there.
    public static void StartSpawn(this ref Machine machine, Vector3 spawnPosition)
    {
        ref var unit = ref machine.Get<UnitComponent>();
        ref var position = ref machine.Get<PositionComponent>().position;
        if (unit.model.IsFlying)
        {
            if (!unit.model.IsConjured && !unit.model.IsChildUnit)
                position.Y += FlyingAppearOffsetY;
            machine.GoTo(SpawnFlying, new() { spawnPosition = spawnPosition });
            return;
        }
        if (unit.model.IsRaidBoss && machine.World.Store<ShootSpotComponent>().TryGet(unit.currentSpotEntity, out var spot))
            position = spot.root.Position;
        machine.GoTo(Spawn, new() { duration = 0.1f });
    }

    public static void StartMove(this ref Machine machine, Vector3 position) => machine.GoTo(Move, new() { targetPosition = position });

    public static void StartWaitTarget(this ref Machine machine)
    {
        machine.World.Store<UnitHasTargetMarker>().Remove(machine.Owner);
        machine.GoTo(WaitTarget, new() { duration = 0.1f });
    }

    public static void StartCombat(this ref Machine machine) => machine.GoTo(CombatIdle);

    public static void StartFollowTarget(this ref Machine machine, Entity target) => machine.GoTo(CombatFollowAlly, data: new() { target = target });

    public static void StartDodging(this ref Machine machine) => machine.GoTo(CombatDodging);

    /// An ability that has nothing to show is cast in passing.
    public static void CastSkill(this ref Machine machine, Entity abilityEntity)
    {
        var ability = machine.World.Store<AbilityComponent>().Get(abilityEntity).model;
        if (ability.HasCastUnit)
            machine.GoTo(CastWithSegment, data: new() { abilityEntity = abilityEntity });
        else if (ability.Cast.castAnimation != null)
            machine.GoTo(CastIdle, data: new() { abilityEntity = abilityEntity });
    }

    public static void FinishSkill(this ref Machine machine) => machine.StartCombat();

    public static void PrepareJump(this ref Machine machine, Vector3 endPoint) => machine.GoTo(CombatPrepareJump, data: new() { endPoint = endPoint, delay = 1 });

    public static void Jump(this ref Machine machine)
    {
        if (machine.StateIs(CombatPrepareJump))
            machine.GoTo(CombatJump, data: new() { endPoint = machine.Get<UnitStates.Combat.PrepareJump>().endPoint });
        else
            Log.Error($"Failed to {nameof(Jump)} at {machine.CurrentState?.Name}");
    }

    public static void FinishJump(this ref Machine machine) => machine.StartCombat();

    public static void StartTeleport(this ref Machine machine, Entity spotEntity) => machine.GoTo(Teleport, data: new() { teleportSpot = spotEntity, delay = 1.5f });

    public static void FinishTeleport(this ref Machine machine) => machine.StartCombat();

    public static void Die(this ref Machine machine, bool isCritical)
    {
        var model = machine.Get<UnitComponent>().model;
        machine.GoTo(Dead, new() { duration = model.InstantDeath ? 0.01f : model.IsFlying ? 7 : 2, criticalDeath = isCritical });
    }

    static ref T Get<T>(this ref Machine machine) where T : struct => ref machine.World.Store<T>().Get(machine.Owner);
}
