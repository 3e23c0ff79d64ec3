using Game.ECS.Components.Common;
using Game.ECS.Components.Movement;

namespace Game.ECS.Systems.Movement;

/// <summary>Puts the object of every actor where the actor is.</summary>
public sealed class ApplyTransformSystem : SystemBase
{
    [Inject] readonly ComponentStore<TransformComponent> transforms;
    [Inject] readonly ComponentStore<PositionComponent> positions;
    [Inject] readonly ComponentStore<RotationComponent> rotations;

    Filter actors;

    // The object of a rider hangs on its seat. Placed once more, it would lag a frame behind.
    public override void OnAwake() => actors =
        World.Filter.With<TransformComponent>().With<PositionComponent>().With<RotationComponent>().Without<PositionConstraintComponent>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var actor in actors)
            transforms.Get(actor).transform.Place(positions.Get(actor).position, rotations.Get(actor).rotation);
    }
}
