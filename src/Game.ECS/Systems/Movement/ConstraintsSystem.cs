/*
 * Copies the position and rotation of a parent to the actors bound to it. The two constraints are
 * independent, so an actor can be held in its seat and still turn by itself. ApplyTransformSystem
 * leaves out actors with a position constraint, so this changes their components but doesn't move
 * their objects.
 */
using Game.ECS.Components.Movement;

namespace Game.ECS.Systems.Movement;

/// <summary>Keeps those who ride on something in their seats.</summary>
public sealed class ConstraintsSystem : SystemBase
{
    [Inject] readonly ComponentStore<PositionComponent> positions;
    [Inject] readonly ComponentStore<RotationComponent> rotations;
    [Inject] readonly ComponentStore<PositionConstraintComponent> positionConstraints;
    [Inject] readonly ComponentStore<RotationConstraintComponent> rotationConstraints;

    Filter riding;
    Filter turning;

    public override void OnAwake()
    {
        riding = World.Filter.With<PositionConstraintComponent>().With<PositionComponent>().Build();
        turning = World.Filter.With<RotationConstraintComponent>().With<RotationComponent>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        foreach (var actor in riding)
            positions.Get(actor).position = positionConstraints.Get(actor).parent.Position;
        foreach (var actor in turning)
            rotations.Get(actor).rotation = rotationConstraints.Get(actor).parent.Rotation;
    }
}
