using Game.Domain.Definitions;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Navigation;
using Game.ECS.Components.Units;
using Game.ECS.Requests.Units;

namespace Game.ECS.Systems.UnitBehaviour;

/// <summary>Brings a unit to where it was sent.</summary>
public sealed class UnitMoveStateSystem : SystemBase
{
    /// <summary>The seconds that a unit may stand on its way. After that it is stuck.</summary>
    public const float Patience = 3;

    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitStates.Move> moves;
    [Inject] readonly ComponentStore<PositionComponent> positions;
    [Inject] readonly ComponentStore<VelocityComponent> velocities;
    [Inject] readonly ComponentStore<UnitHasTargetMarker> targets;
    [Inject] readonly RequestChannel<UnitFindTargetRequest> findTarget;

    Filter moving;

    public override void OnAwake() => moving = World.Filter.With<UnitComponent>().With<UnitStates.Move>().With<PositionComponent>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in moving)
            Move(ref units.Get(entity), ref moves.Get(entity), deltaTime);
    }

    void Move(ref UnitComponent unit, ref UnitStates.Move move, float deltaTime)
    {
        var entity = unit.selfEntity;

        // A shield must face the squad, otherwise it would cover nobody on the way. Flyers have had a target since they came.
        if (unit.model.FocusOnTargetDistance > 0 && !targets.Has(entity))
            findTarget.Publish(new(entity));

        // A unit that is stuck out of sight would keep the mission from ending, so it is put at its goal.
        // Units that flee stay where they are, because missions with them have a time limit.
        if (IsStuck(velocities.Get(entity), ref move.stalledTime, deltaTime) && unit.model.SpecialBehaviourType != SpecialBehaviourType.Escaping)
        {
            World.StopNavigation(entity);
            positions.Get(entity).position = move.targetPosition;
        }

        if (World.IsNavigating(entity))
            return;
        if (HasArrived(move.targetPosition - unit.position))
            unit.stateMachine.StartWaitTarget();
        else
            World.StartNavigation(entity, move.targetPosition);
    }

    public static bool IsStuck(VelocityComponent pace, ref float stalledTime, float deltaTime) =>
        pace.velocity == Vector3.Zero && (stalledTime += deltaTime) > Patience;

    public static bool HasArrived(Vector3 wayLeft) => wayLeft.Flat().Length() <= 0.3f && MathF.Abs(wayLeft.Y) <= 1;
}
