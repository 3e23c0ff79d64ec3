/*
 * Adds velocity times frame time to the positions, then turns the actors that have a rotation
 * speed. Positions go first, so that Turn measures the way to a focus from where the actor is now.
 */
using Game.ECS.Components.Movement;

namespace Game.ECS.Systems.Movement;

/// <summary>Moves actors by their velocity, and turns them to their focus or else to their way.</summary>
public sealed class MovementSystem : SystemBase
{
    [Inject] readonly ComponentStore<PositionComponent> positions;
    [Inject] readonly ComponentStore<VelocityComponent> velocities;
    [Inject] readonly ComponentStore<RotationComponent> rotations;
    [Inject] readonly ComponentStore<RotationSpeedComponent> rotationSpeeds;
    [Inject] readonly ComponentStore<RotationFocusComponent> focuses;

    Filter moving;
    Filter turning;

    public override void OnAwake()
    {
        moving = World.Filter.With<VelocityComponent>().With<PositionComponent>().Build();
        turning = World.Filter.With<RotationSpeedComponent>().With<RotationComponent>().With<PositionComponent>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        foreach (var actor in moving)
            positions.Get(actor).position += velocities.Get(actor).velocity * deltaTime;
        foreach (var actor in turning)
            Turn(actor, deltaTime);
    }

    // Actors stay upright, so a movement straight up or down doesn't turn them.
    void Turn(Entity actor, float deltaTime)
    {
        // A focus goes before the velocity, so an actor can walk one way and look another.
        var direction = (focuses.Has(actor) ? focuses.Get(actor).focus - positions.Get(actor).position : velocities.Get(actor).velocity).Flat();
        // Whoever stands still, or right at the focus, keeps the last rotation.
        if (direction.Length() < 0.01f)
            return;
        ref var rotation = ref rotations.Get(actor).rotation;
        // The rotation speed is a rate for the share of the turn still left, not an angle a
        // second, so the turn slows towards its end.
        rotation = Quaternion.Slerp(rotation, direction.ToRotation(), Smoothing.ShareAtRate(rotationSpeeds.Get(actor).rotationSpeed, deltaTime));
    }
}
