using Engine.Canvas;
using Game.ECS.Components.Camera;
using Game.ECS.Components.WorldView;

namespace Game.ECS.Systems.WorldView;

/// <summary>Keeps views over their points of the world, after the camera has moved.</summary>
public sealed class WorldViewUpdateSystem : SystemBase, ILateSystem
{
    [Inject] readonly ComponentStore<WorldViewComponent> worldViews;

    SingletonFilter<MainCameraComponent> mainCamera;
    Filter placed;

    public override void OnAwake()
    {
        mainCamera = World.FilterSingleton<MainCameraComponent>();
        placed = World.Filter.With<WorldViewComponent>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        if (!mainCamera.IsValid)
            return;
        var camera = mainCamera.Instance.camera;
        foreach (var entity in placed)
        {
            var view = worldViews.Get(entity);
            var canvas = view.transform.Canvas!;
            var seen = camera.WorldToScreen(view.targetFunc(), canvas.ScreenSize);

            // What is behind the camera would come out mirrored.
            var isInFront = seen.Z > camera.Near;
            view.transform.Alpha = isInFront ? 1 : 0;
            if (isInFront)
                view.transform.CanvasPosition = KeepInside(canvas.FromScreen(new Vector2(seen.X, seen.Y)), view.reach, canvas);
        }
    }

    // The view of a point that is out of the picture leaves with it.
    static Vector2 KeepInside(Vector2 place, float reach, CanvasRoot canvas)
    {
        if (reach <= 0)
            return place;
        var width = canvas.FromScreen(canvas.ScreenSize).X;
        return place.X >= 0 && place.X <= width ? place with { X = Math.Clamp(place.X, reach, width - reach) } : place;
    }
}
