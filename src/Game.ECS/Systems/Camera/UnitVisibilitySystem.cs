/*
 * Projects each watched entity into the viewport, stores the result in its ViewBoxComponent, and
 * sets or clears its UnitVisibleMarker by whether its box reaches into the picture. The marker
 * from the update before feeds back into the test as a wider margin. Without a main camera,
 * positions and markers stay as they were.
 */
using Engine.Hosting;
using Game.ECS.Components.Camera;
using Game.ECS.Components.Movement;

namespace Game.ECS.Systems.Camera;

/// <summary>Marks who is in the picture.</summary>
public sealed class UnitVisibilitySystem : SystemBase, ILateSystem
{
    // A unit counts as visible until it is a little beyond the edge, otherwise the mark would flicker there.
    const float LeavingMargin = 0.05f;

    [Inject] readonly IGameScreen screen;
    [Inject] readonly ComponentStore<PositionComponent> positions;
    [Inject] readonly ComponentStore<ViewBoxComponent> viewBoxes;
    [Inject] readonly ComponentStore<UnitVisibleMarker> visible;

    SingletonFilter<MainCameraComponent> mainCamera;
    Filter watched;

    public override void OnAwake()
    {
        mainCamera = World.FilterSingleton<MainCameraComponent>();
        watched = World.Filter.With<PositionComponent>().With<ViewBoxComponent>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        if (!mainCamera.IsValid)
            return;
        var camera = mainCamera.Instance.camera;
        // Half the height of the view at a depth of 1; times the depth, it gives half the height
        // there.
        var seenAtOneMetre = MathF.Tan(float.DegreesToRadians(camera.FieldOfView / 2));
        foreach (var entity in watched)
        {
            ref var box = ref viewBoxes.Get(entity);
            box.viewPortPosition = camera.WorldToViewport(positions.Get(entity).position, screen.Size);
            visible.Toggle(entity, IsInPicture(box, seenAtOneMetre, visible.Has(entity) ? LeavingMargin : 0));
        }
    }

    static bool IsInPicture(in ViewBoxComponent box, float seenAtOneMetre, float margin)
    {
        // The floor of 1 keeps the divisor from reaching zero near or behind the camera. With a
        // factor of 1 and a depth of 10, a box of size 1 has extent 0.1, so an unmarked unit
        // counts below X = 1.1 and a marked one until 1.15.
        var extent = box.boxSize / MathF.Max(box.viewPortPosition.Z * seenAtOneMetre, 1);
        var outside = Vector3.Abs(box.viewPortPosition - new Vector3(0.5f)) - extent;
        return box.viewPortPosition.Z > 0 && MathF.Max(outside.X, outside.Y) < 0.5f + margin;
    }
}
