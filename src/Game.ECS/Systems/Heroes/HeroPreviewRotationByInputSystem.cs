using Game.ECS.Components.Common;
using Game.ECS.Components.Input;

namespace Game.ECS.Systems.Heroes;

/// Turns a hero on a stage for as long as the hand moves sideways, however fast it does.
public sealed class HeroPreviewRotationByInputSystem : SystemBase
{
    const float ROTATION_SPEED = 400;

    [Inject] readonly ComponentStore<InputPreviewComponent> inputs;
    [Inject] readonly ComponentStore<TransformComponent> transforms;

    Filter turned;

    public override void OnAwake() => turned = World.Filter.With<InputPreviewComponent>().With<TransformComponent>().Without<InputBlockedMarker>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var preview in turned)
        {
            var degrees = MathF.Sign(inputs.Get(preview).direction.X) * ROTATION_SPEED * deltaTime;
            transforms.Get(preview).transform.LocalRotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(degrees));
        }
    }
}
