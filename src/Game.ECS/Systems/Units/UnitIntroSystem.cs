using Engine.Animation;
using Engine.Cameras;
using Engine.Physics;
using Game.Domain.Units;
using Game.ECS.Components.Camera;
using Game.ECS.Components.Common;
using Game.ECS.Components.Effects;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Units;
using Game.ECS.Systems.Aiming;

namespace Game.ECS.Systems.Units;

/// <summary>Finds the enemy who introduces its kind, turns it round and puts the camera in front of it.</summary>
public sealed class UnitIntroSystem : SystemBase
{
    static readonly int IsIntroduced = Animator.Id("IsIntroduced");

    // Where the camera may stand, in degrees from where it shows most of the street, the best place first.
    static readonly float[] Sides = [0, 15, -15, 30, -30, 45, -45];

    // The camera looks at the middle of the street, so many metres behind the enemy.
    const float Background = 12;

    // Half the width that has to be free of scenery, as a share of the distance between the camera and the enemy.
    const float HalfWidth = 0.1f;

    // The radius that has to be free in front of the enemy. Pots are low, but their leaves reach farther.
    const float Elbowroom = 0.9f;

    const float HalfStreet = 4.5f;
    const float ArmsLength = 1.3f;
    const float Wounded = 0.5f;

    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitPreviewCameraComponent> cameras;
    [Inject] readonly ComponentStore<SkinMeshRendererComponent> renderers;
    [Inject] readonly ComponentStore<AnimatorComponent> animators;
    [Inject] readonly ComponentStore<CameraBrainComponent> brains;
    [Inject] readonly ComponentStore<UnitStates.Combat> fighters;
    [Inject] readonly ComponentStore<TransformComponent> transforms;
    [Inject] readonly ComponentStore<RotationComponent> rotations;
    [Inject] readonly ComponentStore<UnitWeaponVisualRootComponent> mounts;
    [Inject] readonly UnitSpawnsModel spawns;
    [Inject] readonly LinesOfFire lines;
    [Inject] readonly PhysicsWorld physics;

    readonly Collider[] touched = new Collider[1];
    Filter seen;
    Filter played;
    Filter shownCameras;
    Filter armed;

    public override void OnAwake()
    {
        seen = World.Filter.With<UnitComponent>().With<UnitPreviewCameraComponent>().With<UnitVisibleMarker>().Without<UnitDeadMarker>().Build();
        played = World.Filter.With<HeroSelectedMarker>().Build();
        shownCameras = World.Filter.With<CameraBrainComponent>().Build();
        armed = World.Filter.With<UnitComponent>().With<UnitWeaponVisualRootComponent>().Build();
    }

    public override void OnUpdate(float deltaTime) { }

    public bool IsVisible(string spawnKey) => GetIntroUnit(spawnKey) != Entity.Invalid;

    public Entity GetIntroUnit(string spawnKey)
    {
        foreach (var unit in seen)
            if (units.Get(unit).model.Spawn == spawnKey && HasCome(unit) && TryFindView(unit, out _))
                return unit;
        return Entity.Invalid;
    }

    public void Focus(Entity unitEntity)
    {
        if (renderers.Has(unitEntity))
            renderers.Get(unitEntity).figure.Flash = 0;
        if (TryFindView(unitEntity, out var turn))
            transforms.Get(unitEntity).transform.Rotation = rotations.Get(unitEntity).rotation = turn;
        if (animators.TryGet(unitEntity, out var body))
        {
            body.animator.AimTarget = null;
            body.animator.SetBool(IsIntroduced, true);
        }
        // A gun on a swivel would still point to where its target was before the turn.
        foreach (var entity in armed)
            if (entity == unitEntity || units.Get(entity).parentEntity == unitEntity)
                mounts.Get(entity).root.LocalRotation = Quaternion.Identity;
        SetCameraActive(unitEntity, true);
    }

    public void Unfocus(Entity unitEntity)
    {
        if (animators.TryGet(unitEntity, out var body))
            body.animator.SetBool(IsIntroduced, false);
        SetCameraActive(unitEntity, false);
    }

    // An enemy isn't introduced while appearing, ducking or getting up again. The best places are its spot and the open street on the way there. An enemy
    // that is about to fall can't wait for them, and neither can a kind whose first enemy has fallen.
    bool HasCome(Entity unit) =>
        !played.IsEmpty && (!renderers.Has(unit) || renderers.Get(unit).coat.Opacity >= 1) && lines.CanHit(played.First(), unit)
        && !(animators.TryGet(unit, out var body) && body.animator.Shows("IsDead"))
        && (fighters.Has(unit) || (units.Get(unit).model is var model && model.CurrentHealth < model.MaxHealth * Wounded)
            || (!model.IsFlying && (IsInTheOpen(unit) || spawns.Get(model.Spawn).SessionSpawnCount > 1)));

    bool IsInTheOpen(Entity unit) =>
        transforms.Get(unit).transform.Position is var place && MathF.Abs(place.X) < HalfStreet
        && physics.OverlapSphere(place + new Vector3(0, ArmsLength + 0.05f, 0), ArmsLength, Layer.Default, touched) == 0;

    /// <summary>Finds out how the unit has to stand, so that nothing is between it and its camera.</summary>
    bool TryFindView(Entity unit, out Quaternion turn)
    {
        var (place, camera) = (transforms.Get(unit).transform.Position, cameras.Get(unit).previewCamera);
        var straight = new Vector3(place.X, 0, -Background).ToRotation();
        Quaternion? makeshift = null;
        foreach (var side in Sides)
        {
            turn = straight * Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(side));
            var (isClear, isWhole) = Look(place, turn, camera);
            if (isWhole)
                return true;
            if (isClear)
                makeshift ??= turn;
        }
        // A fighting unit may have cover in front of it. The others will soon stand better.
        turn = makeshift ?? straight;
        return makeshift != null && fighters.Has(unit);
    }

    /// <summary>Whether head and chest can be seen, and whether all of the unit can.</summary>
    (bool IsClear, bool IsWhole) Look(Vector3 unit, Quaternion turn, VirtualCamera camera)
    {
        var eye = unit + Vector3.Transform(camera.Transform.LocalPosition, turn);
        var ahead = Vector3.Transform(Vector3.UnitZ, turn * camera.Transform.LocalRotation);
        var distance = Vector3.Distance(eye.Flat(), unit.Flat());
        // What is nearer than the camera's near plane isn't drawn.
        var isClear = !physics.SphereCast(eye + ahead * distance, distance * HalfWidth, -ahead, distance - camera.Near, Layer.Default, out _);
        var before = unit + Vector3.Normalize((eye - unit).Flat()) * Elbowroom + new Vector3(0, Elbowroom + 0.1f, 0);
        var isWhole = isClear && physics.OverlapSphere(before, Elbowroom, Layer.Default, touched) == 0;
        return (isClear, isWhole);
    }

    void SetCameraActive(Entity unitEntity, bool active)
    {
        // The battle stands still, so the sparks of a hit would hang in front of the enemy's face.
        foreach (var entity in shownCameras)
            if (brains.Get(entity).brain.Object.Get<Engine.Cameras.Camera>() is { } camera)
                camera.ShowsEffects = !active;
        if (cameras.TryGet(unitEntity, out var preview))
            preview.previewCamera.Object.Active = active;
    }
}
