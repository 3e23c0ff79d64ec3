/*
 * Drives the animators of map figures from their velocity and from a Bearing that the subclass
 * supplies through Observe. Each update first lets the processor take in newcomers, whose
 * animators InitState restarts, and then writes the parameters of every figure it holds. OnAwake
 * builds the processor, so it has to run before OnUpdate or Dispose. Shoot and Trigger work beside
 * this loop and fire at the moment they are called.
 */
using Engine.Animation;
using Game.ECS.Components.Common;
using Game.ECS.Components.Movement;
using Game.ECS.Systems.Units;

namespace Game.ECS.Systems.Animations;

/// <summary>Tells the bodies of a kind of figure on the hub's map what to do. They never crouch and never run out of ammunition.</summary>
public abstract class MapAnimatorSystem<TFigure> : SystemBase where TFigure : struct
{
    const float StandsStill = 0.01f;

    /// <summary>
    /// The field names double as the names of the animator's parameters, so renaming a field here
    /// also changes which parameter is looked up.
    /// </summary>
    static readonly int IsDead = Animator.Id(nameof(IsDead));
    static readonly int IsMoving = Animator.Id(nameof(IsMoving));
    static readonly int IsAiming = Animator.Id(nameof(IsAiming));
    static readonly int MovementSpeed = Animator.Id(nameof(MovementSpeed));
    static readonly int CrouchToStand = Animator.Id(nameof(CrouchToStand));
    /// <summary>
    /// This one takes its name from the Shoot method, not from the field.
    /// </summary>
    static readonly int ShootTrigger = Animator.Id(nameof(Shoot));

    [Inject] protected readonly ComponentStore<TFigure> figures;
    [Inject] protected readonly ComponentStore<PositionComponent> positions;
    [Inject] protected readonly ComponentStore<AnimatorComponent> animators;
    [Inject] protected readonly ComponentStore<VelocityComponent> velocities;

    StateProcessor<MapAnimatorStateComponent> processor;

    public override void OnAwake() => processor = new(World.Filter.With<TFigure>().With<AnimatorComponent>().Build(), InitState);

    public override void OnUpdate(float deltaTime)
    {
        // Runs before the loop, so that a newcomer is restarted before it gets its first
        // parameters and not after.
        processor.Process();
        foreach (var figure in processor.Entities)
            Show(animators.Get(figure).animator, velocities.Get(figure).velocity.Length(), Observe(figure));
    }

    public override void Dispose() => processor.Dispose();

    public void Shoot(Entity figure) => Trigger(figure, ShootTrigger);

    protected void Trigger(Entity figure, int animationId) => animators.Get(figure).animator?.SetTrigger(animationId);

    /// <summary>
    /// Asked once per figure on each update. A null AimTarget means that the figure isn't aiming.
    /// </summary>
    protected abstract Bearing Observe(Entity figure);

    // The object may come from the pool, still lying as it fell.
    MapAnimatorStateComponent InitState(Entity figure)
    {
        animators.Get(figure).animator.Restart();
        return default;
    }

    static void Show(Animator animator, float speed, in Bearing bearing)
    {
        animator.SetBool(IsDead, bearing.IsDead);
        // Both must hold: a traveller slower than 0.01 is shown standing, and so is a figure that
        // moves without travelling.
        animator.SetBool(IsMoving, bearing.IsTravelling && speed >= StandsStill);
        animator.SetBool(IsAiming, bearing.AimTarget != null);
        animator.SetFloat(CrouchToStand, 1);
        // Figures are larger than life here, and so are their steps.
        animator.SetFloat(MovementSpeed, UnitAnimatorSystem.RunShare(speed / animator.Transform.Scale.X));
        animator.AimTarget = bearing.AimTarget;
    }

    protected readonly record struct Bearing(bool IsTravelling, bool IsDead, Vector3? AimTarget);

    /// <summary>
    /// Empty, because nothing has to be remembered about a figure between its start and its end.
    /// </summary>
    struct MapAnimatorStateComponent;
}
