using Game.ECS.Components.Camera;
using Game.ECS.Components.Effects;
using Game.ECS.Components.Units;

namespace Game.ECS.Systems.Units;

/// Finds the enemy who introduces its kind, and puts the camera in front of it.
public sealed class UnitIntroSystem : SystemBase
{
    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitPreviewCameraComponent> cameras;
    [Inject] readonly ComponentStore<SkinMeshRendererComponent> renderers;
    [Inject] readonly ComponentStore<CameraBrainComponent> brains;

    Filter seenFighters;
    Filter shownCameras;

    public override void OnAwake()
    {
        seenFighters = World.Filter.With<UnitComponent>().With<UnitVisibleMarker>().With<UnitStates.Combat>().Without<UnitDeadMarker>().Build();
        shownCameras = World.Filter.With<CameraBrainComponent>().Build();
    }

    public override void OnUpdate(float deltaTime) { }

    public bool IsVisible(string spawnKey) => GetIntroUnit(spawnKey) != Entity.Invalid;

    public Entity GetIntroUnit(string spawnKey)
    {
        foreach (var unit in seenFighters)
            if (units.Get(unit).model.Spawn == spawnKey)
                return unit;
        return Entity.Invalid;
    }

    public void Focus(Entity unitEntity)
    {
        if (renderers.Has(unitEntity))
            renderers.Get(unitEntity).figure.Flash = 0;
        SetCameraActive(unitEntity, true);
    }

    public void Unfocus(Entity unitEntity) => SetCameraActive(unitEntity, false);

    void SetCameraActive(Entity unitEntity, bool active)
    {
        // In the stopped battle the sparks of a hit would hang before its face.
        foreach (var entity in shownCameras)
            if (brains.Get(entity).brain.Object.Get<Engine.Cameras.Camera>() is { } camera)
                camera.ShowsEffects = !active;
        if (cameras.TryGet(unitEntity, out var preview))
            preview.previewCamera.Object.Active = active;
    }
}
