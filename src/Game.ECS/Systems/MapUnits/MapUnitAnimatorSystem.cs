/*
 * Tells the shared map animator what a unit is doing, as read from its state machine, and lets
 * callers fire triggers on it.
 */
using Engine.Animation;
using Game.ECS.Components.MapUnits;
using Game.ECS.Components.Movement;
using Game.ECS.Systems.Animations;

namespace Game.ECS.Systems.MapUnits;

/// <summary>Moves the bodies of the enemies on the map.</summary>
public sealed class MapUnitAnimatorSystem : MapAnimatorSystem<MapUnitComponent>
{
    static readonly int HitTrigger = Animator.Id(nameof(Hit));

    [Inject] readonly ComponentStore<MapUnitInDangerMarker> dangers;

    public void Hit(Entity unit) => Trigger(unit, HitTrigger);

    public void TriggerAnimation(Entity unit, string animationKey) => Trigger(unit, Animator.Id(animationKey));

    protected override Bearing Observe(Entity unit)
    {
        var (model, machine) = (figures.Get(unit).model, figures.Get(unit).stateMachine);
        // A dead flyer isn't reported as dead. The danger marker is read only in the fight state,
        // so a fighting unit must carry one.
        return new(
            IsTravelling: machine.StateIs(MapUnitFsm.PatrolWalk),
            IsDead: machine.StateIs(MapUnitFsm.Dead) && !model.IsFlying,
            machine.StateIs(MapUnitFsm.Fight) ? dangers.Get(unit).dangerPosition + PositionComponent.AboveFeet : null);
    }
}
