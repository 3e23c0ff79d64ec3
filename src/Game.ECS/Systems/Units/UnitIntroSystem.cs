using Game.ECS.Components.Camera;
using Game.ECS.Components.Common;
using Game.ECS.Components.Effects;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Units;
using Game.ECS.Systems.Aiming;

namespace Game.ECS.Systems.Units;

/// Finds the enemy who introduces its kind, and puts the camera in front of it.
public sealed class UnitIntroSystem : SystemBase
{
    const float LeastFacing = 0.9f;

    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitPreviewCameraComponent> cameras;
    [Inject] readonly ComponentStore<SkinMeshRendererComponent> renderers;
    [Inject] readonly ComponentStore<CameraBrainComponent> brains;
    [Inject] readonly ComponentStore<UnitStates.Combat> fighters;
    [Inject] readonly ComponentStore<TransformComponent> transforms;
    [Inject] readonly LinesOfFire lines;

    Filter seen;
    Filter played;
    Filter shownCameras;

    public override void OnAwake()
    {
        seen = World.Filter.With<UnitComponent>().With<UnitVisibleMarker>().Without<UnitDeadMarker>().Build();
        played = World.Filter.With<HeroSelectedMarker>().Build();
        shownCameras = World.Filter.With<CameraBrainComponent>().Build();
    }

    public override void OnUpdate(float deltaTime) { }

    public bool IsVisible(string spawnKey) => GetIntroUnit(spawnKey) != Entity.Invalid;

    public Entity GetIntroUnit(string spawnKey)
    {
        foreach (var unit in seen)
            if (units.Get(unit).model is var model && model.Spawn == spawnKey && (fighters.Has(unit) || (!model.IsBoss && ComesForHero(unit))))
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

    // Some kinds seldom live to reach their post, though bosses always do. Nothing stands between one who faces the hero in the open and his camera.
    bool ComesForHero(Entity unit)
    {
        if (played.IsEmpty || !transforms.TryGet(unit, out var own))
            return false;
        var hero = played.First();
        var way = Vector3.Normalize(transforms.Get(hero).transform.Position - own.transform.Position);
        return Vector3.Dot(own.transform.Forward, way) > LeastFacing && lines.CanHit(hero, unit);
    }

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
