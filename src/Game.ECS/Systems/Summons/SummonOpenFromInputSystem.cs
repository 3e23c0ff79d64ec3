using Game.ECS.Components.Input;
using Game.ECS.Components.Summons;

namespace Game.ECS.Systems.Summons;

/// <summary>Nothing in this game uses it. Opens the box of a <see cref="SummonPreviewSystem"/> as far as the player pulls to the right.
/// From a third on, or after a tap, it goes on by itself; let go before, it shuts.</summary>
public sealed class SummonOpenFromInputSystem : SystemBase
{
    const float SENSITIVITY = 1;
    const float LeastPull = 0.01f;
    const float SelfOpening = 0.35f;
    const float AsGoodAsOpen = 0.9f;

    // What changes in a second, before it is smoothed.
    const float OpeningSpeed = 7.5f;
    const float ShuttingSpeed = -10;
    const float SmoothingRate = 10;

    [Inject] readonly ComponentStore<SummonPreviewCameraComponent> stages;
    [Inject] readonly ComponentStore<SummonPreviewComponent> previews;
    [Inject] readonly ComponentStore<InputComponent> inputs;
    [Inject] readonly ComponentStore<InputReleaseMarker> releases;

    Filter stageOwners;
    Filter pulled;

    public override void OnAwake()
    {
        stageOwners = World.Filter.With<SummonPreviewCameraComponent>().Build();
        pulled = World.Filter.With<SummonPreviewComponent>().With<InputComponent>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        if (stageOwners.IsEmpty)
            return;
        var view = stages.Get(stageOwners.First()).camera.Transform.Rotation;
        foreach (var entity in pulled)
        {
            ref var preview = ref previews.Get(entity);
            if (preview.appearDelay >= 0)
                continue;
            preview.tapAutoFinish |= releases.Has(entity);
            var goal = Math.Clamp(preview.openingProgress + Change(preview, inputs.Get(entity), view, deltaTime), 0, 1);
            preview.openingProgress += Math.Clamp(SmoothingRate * deltaTime, 0, 1) * (goal - preview.openingProgress);
            if (preview.openingProgress > AsGoodAsOpen)
                preview.openingProgress = 1;
        }
    }

    static float Change(in SummonPreviewComponent preview, in InputComponent input, Quaternion view, float deltaTime)
    {
        var opensItself = preview.openingProgress > SelfOpening || preview.tapAutoFinish;
        var isPulled = MathF.Abs(input.direction.X) > LeastPull && MathF.Abs(input.direction.X) >= input.direction.Y;
        var way = Vector3.Transform(input.direction, view).X;
        if (opensItself && (!isPulled || way <= 0))
            return OpeningSpeed * deltaTime;
        if (!opensItself && isPulled)
            return way * SENSITIVITY * deltaTime;
        return input.isHolding ? 0 : ShuttingSpeed * deltaTime;
    }
}
