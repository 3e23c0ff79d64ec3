using Game.ECS.Components.Common;
using Game.ECS.Components.Input;

namespace Game.ECS.Systems.Heroes;

/// <summary>Turns a hero on a stage while the player drags, always at the same speed. Afterwards the hero turns slowly on, to be seen from all sides.</summary>
public sealed class HeroPreviewRotationByInputSystem : SystemBase
{
    const float ROTATION_SPEED = 400;
    const float CalmSpeed = 50;
    const float CalmingRate = 4;

    [Inject] readonly ComponentStore<InputPreviewComponent> inputs;
    [Inject] readonly ComponentStore<TransformComponent> transforms;

    Filter turned;

    public override void OnAwake() => turned = World.Filter.With<InputPreviewComponent>().With<TransformComponent>().Without<InputBlockedMarker>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var preview in turned)
        {
            ref var input = ref inputs.Get(preview);
            // The hero faces the player, so the face follows the hand when the body turns the other way.
            input.turning = input.direction.X != 0
                ? -MathF.Sign(input.direction.X) * ROTATION_SPEED
                : float.Lerp(input.turning, MathF.Sign(input.turning) * CalmSpeed, Smoothing.ShareAtRate(CalmingRate, deltaTime));
            transforms.Get(preview).transform.LocalRotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(input.turning * deltaTime));
        }
    }
}
