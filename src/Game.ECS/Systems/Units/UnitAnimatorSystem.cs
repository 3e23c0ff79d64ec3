using Engine.Animation;
using Game.Domain.Definitions;
using Game.ECS.Components.Common;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Patrol;
using Game.ECS.Components.Units;
using Game.ECS.Components.Weapons;
using Game.ECS.Scripts;
using Game.ECS.Systems.Weapons;

namespace Game.ECS.Systems.Units;

/// <summary>Tells the body of every unit what the unit is doing.</summary>
public sealed class UnitAnimatorSystem : SystemBase
{
    // How much of the way from crouching to standing, or from a stroll to readiness, is done in a second.
    const float RiseSpeed = 3.5f;

    // Seconds that a shooter stays up after its last shot, to see where it went.
    const float Linger = 0.35f;

    // At this rate the weapon covers most of the way to another target in a quarter of a second.
    const float SwingRate = 10;

    // Metres a second at which a walk turns into a run.
    const float Walking = 1.5f;
    const float Running = 2.5f;

    // The variant of the animations for flinching and falling in which the body falls backwards.
    const int FallsBackwards = 0;

    static readonly int IsReload = Animator.Id(nameof(IsReload));
    static readonly int IsDead = Animator.Id(nameof(IsDead));
    static readonly int IsMoving = Animator.Id(nameof(IsMoving));
    static readonly int IsPatrolIdle = Animator.Id(nameof(IsPatrolIdle));
    static readonly int IsPatrolMove = Animator.Id(nameof(IsPatrolMove));
    static readonly int IsDancing = Animator.Id(nameof(IsDancing));
    static readonly int IsSearching = Animator.Id(nameof(IsSearching));
    static readonly int IsAiming = Animator.Id(nameof(IsAiming));
    static readonly int IsPreparingJump = Animator.Id(nameof(IsPreparingJump));
    static readonly int IsJumping = Animator.Id(nameof(IsJumping));
    static readonly int IsAlerting = Animator.Id(nameof(IsAlerting));
    static readonly int CrouchToStand = Animator.Id(nameof(CrouchToStand));
    static readonly int PatrolToNormal = Animator.Id(nameof(PatrolToNormal));
    static readonly int MovementSpeed = Animator.Id(nameof(MovementSpeed));
    static readonly int HasWon = Animator.Id(nameof(HasWon));
    static readonly int Variant = Animator.Id("Random");
    static readonly int HitTrigger = Animator.Id(nameof(Hit));
    static readonly int ShootTrigger = Animator.Id(nameof(Shoot));

    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<AnimatorComponent> animators;
    [Inject] readonly ComponentStore<UnitAnimatorStateComponent> bearings;
    [Inject] readonly ComponentStore<UnitStates.Combat> fighting;
    [Inject] readonly ComponentStore<UnitStates.Patrol> patrolling;
    [Inject] readonly ComponentStore<PatrolComponent> rounds;
    [Inject] readonly ComponentStore<UnitShouldBeTriggeredMarker> waiting;
    [Inject] readonly ComponentStore<UnitHasCoverMarker> covered;
    [Inject] readonly ComponentStore<UnitHasTargetMarker> targets;
    [Inject] readonly ComponentStore<UnitReloadingMarker> reloading;
    [Inject] readonly ComponentStore<UnitAllowFiringMarker> mayFire;
    [Inject] readonly ComponentStore<UnitFiringComponent> firing;
    [Inject] readonly ComponentStore<WeaponComponent> weapons;
    [Inject] readonly ComponentStore<VelocityComponent> velocities;

    StateProcessor<UnitAnimatorStateComponent> processor;
    Filter livingHeroes;

    public override void OnAwake()
    {
        processor = new(World.Filter.With<UnitComponent>().With<AnimatorComponent>().Build(), InitState);
        livingHeroes = World.Filter.With<HeroComponent>().Without<HeroDeadMarker>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        processor.Process();
        foreach (var entity in processor.Entities)
            Show(units.Get(entity), animators.Get(entity).animator, ref bearings.Get(entity), deltaTime);
    }

    public override void Dispose() => processor.Dispose();

    /// <summary>0 at a walk, 1 at a run.</summary>
    public static float RunShare(float speed) => Math.Clamp((speed - Walking) / (Running - Walking), 0, 1);

    public void Hit(Entity unit) => animators.Get(unit).animator?.SetTrigger(HitTrigger);

    public void Shoot(Entity unit) => animators.Get(unit).animator?.SetTrigger(ShootTrigger);

    // The object may come from the pool, still lying as it fell.
    UnitAnimatorStateComponent InitState(Entity entity)
    {
        var animator = animators.Get(entity).animator;
        animator.Restart();
        animator.AimTarget = null;
        WeaponGunnerAnimatorSystem.SetUp(animator, weapons.Get(entity).model?.WeaponAnimationType);
        return new() { crouchToStand = 1, patrolToNormal = patrolling.Has(entity) ? 0 : 1 };
    }

    void Show(in UnitComponent unit, Animator animator, ref UnitAnimatorStateComponent bearing, float deltaTime)
    {
        var (entity, machine) = (unit.selfEntity, unit.stateMachine);
        var isDead = machine.StateIs(UnitFsm.Dead);
        var speed = isDead ? 0 : velocities.Get(entity).velocity.Length();
        var isMoving = speed > 0.2f;
        var hasWon = livingHeroes.IsEmpty && machine.StateIs(UnitFsm.CombatIdle);

        // Behind cover a unit stands up only to shoot, to cast, to leave and to celebrate. One that flees crouches at the end of its way.
        bearing.upTime = firing.Has(entity) || isMoving || hasWon || !mayFire.Has(entity) ? Linger : bearing.upTime - deltaTime;
        var isUp = bearing.upTime > 0;
        var cowers = unit.model.SpecialBehaviourType == SpecialBehaviourType.Escaping && !isMoving && (machine.IsMoving(out _) || fighting.Has(entity));
        var rise = !cowers && (isUp || !covered.Has(entity)) ? RiseSpeed : -RiseSpeed;
        bearing.crouchToStand = Math.Clamp(bearing.crouchToStand + rise * deltaTime, 0, 1);
        var isOnPatrol = patrolling.Has(entity);
        var isOnGuard = machine.IsSearchEnemyState() || waiting.Has(entity);
        bearing.patrolToNormal = Math.Clamp(bearing.patrolToNormal + (isOnPatrol ? -RiseSpeed : RiseSpeed) * deltaTime, 0, 1);
        var isReloading = reloading.Has(entity) && !isUp;

        // On its face the body would lie in the sandbags.
        if (isDead && covered.Has(entity))
            animator.SetInteger(Variant, FallsBackwards);
        animator.SetBool(IsDead, isDead);
        animator.SetBool(HasWon, hasWon);
        animator.SetBool(IsMoving, isMoving && !isOnPatrol);
        animator.SetBool(IsPatrolMove, isMoving && isOnPatrol);
        animator.SetBool(IsPatrolIdle, machine.StateIs(UnitFsm.PatrolIdle) && !isOnGuard);
        animator.SetBool(IsDancing, machine.StateIs(UnitFsm.PatrolIdle) && rounds.TryGet(entity, out var round) && round.Find(round.currentPointNumber) is { patrolPointType: PatrolPointType.Dance });
        animator.SetBool(IsSearching, isOnGuard);
        animator.SetBool(IsReload, isReloading);
        animator.SetBool(IsAiming, targets.Has(entity) && !isReloading && !isDead);
        animator.SetBool(IsAlerting, fighting.Has(entity) && unit.model.IsKamikaze);
        animator.SetBool(IsPreparingJump, machine.StateIs(UnitFsm.CombatPrepareJump));
        animator.SetBool(IsJumping, machine.StateIs(UnitFsm.CombatJump));
        animator.SetFloat(CrouchToStand, bearing.crouchToStand);
        animator.SetFloat(PatrolToNormal, bearing.patrolToNormal);
        animator.SetFloat(MovementSpeed, RunShare(speed));
        if (targets.TryGet(entity, out var target))
            animator.AimTarget = Vector3.Lerp(animator.AimTarget ?? target.targetPoint, target.targetPoint, Smoothing.ShareAtRate(SwingRate, deltaTime));
    }

    struct UnitAnimatorStateComponent
    {
        public float crouchToStand;
        public float patrolToNormal;
        public float upTime;
    }
}
