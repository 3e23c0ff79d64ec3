using Engine.Animation;
using Engine.Figures;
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
    static readonly float[] Sides = [0, 15, -15, 30, -30, 45, -45, 60, -60, 75, -75, 90, -90];

    // So many of these places lie in front of the enemy.
    const int InFront = 7;

    // The camera looks at the middle of the street, so many metres behind the enemy.
    const float Background = 12;

    // Half the width that has to be free of scenery, as a share of the distance between the camera and the enemy.
    const float HalfWidth = 0.1f;

    // So many metres of that way have to be free. Whatever is farther from the enemy, the camera goes round it.
    const float Room = 1.1f;

    // The radius that has to be free in front of the enemy. Pots are low, but their leaves reach farther.
    const float Elbowroom = 0.9f;

    // Houses have only those sides that can be seen from the middle of the street, looking ahead: so far to both sides, and at most 60 degrees aside.
    const float HalfLane = 5.3f;
    const float LeastAhead = 0.5f;

    // What is nearer to the camera would fill the picture or be cut open.
    const float NearestWall = 0.4f;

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
    [Inject] readonly SceneTree scenes;

    readonly List<Figure> leftOut = [];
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
            if (units.Get(unit).model.Spawn == spawnKey && HasCome(unit) && HasRoom(unit))
                return unit;
        return Entity.Invalid;
    }

    public void Focus(Entity unitEntity)
    {
        if (renderers.Has(unitEntity))
            renderers.Get(unitEntity).figure.Flash = 0;
        var view = FindView(unitEntity);
        transforms.Get(unitEntity).transform.Rotation = rotations.Get(unitEntity).rotation = view.Turn;
        LeaveOutNearer(view, transforms.Get(unitEntity).transform.Object);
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
        foreach (var figure in leftOut)
            figure.Enabled = true;
        leftOut.Clear();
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
        && !physics.Touches(place + new Vector3(0, ArmsLength + 0.05f, 0), ArmsLength, Layer.Default);

    /// <summary>Whether nothing stands close in front of the unit, at least if it turns a little.</summary>
    bool HasRoom(Entity unit)
    {
        var isFree = false;
        foreach (var side in Sides.AsSpan(0, InFront))
        {
            var view = ViewFrom(side, unit);
            if (physics.SphereCast(view.Middle, view.Distance * HalfWidth, -view.Ahead, Room, Layer.Default, out _))
                continue;
            isFree = true;
            var before = view.Unit + Vector3.Normalize((view.Eye - view.Unit).Flat()) * Elbowroom + new Vector3(0, Elbowroom + 0.1f, 0);
            if (!physics.Touches(before, Elbowroom, Layer.Default))
                return true;
        }
        // A fighting unit may have cover in front of it. The others will soon stand better.
        return isFree && fighters.Has(unit);
    }

    /// <summary>Finds out how the unit has to stand, so that its camera is in the street and sees the most of it.</summary>
    IntroView FindView(Entity unit)
    {
        var (best, least, sceneries) = (ViewFrom(0, unit), float.PositiveInfinity, scenes.Track<Scenery>());
        foreach (var side in Sides)
        {
            var view = ViewFrom(side, unit);
            if (MathF.Abs(side) >= least || MathF.Abs(view.Eye.X) > HalfLane || view.Ahead.Z < LeastAhead
                || physics.Touches(view.Eye, NearestWall, Layer.Default))
                continue;
            var cost = MathF.Abs(side) + view.Hidden(sceneries);
            if (cost < least)
                (best, least) = (view, cost);
        }
        return best;
    }

    IntroView ViewFrom(float side, Entity unit)
    {
        var (place, camera) = (transforms.Get(unit).transform.Position, cameras.Get(unit).previewCamera.Transform);
        var turn = new Vector3(place.X, 0, -Background).ToRotation() * Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(side));
        return new IntroView(place, turn, place + Vector3.Transform(camera.LocalPosition, turn), turn * camera.LocalRotation);
    }

    // A comrade, a barrel or a grenade in the air must not hide the enemy, nor hang before the camera.
    void LeaveOutNearer(IntroView view, SceneObject unit)
    {
        foreach (var figure in scenes.Track<Figure>())
            if (view.HasBefore(figure.Transform.Position) && !figure.Object.IsPartOf(unit))
                leftOut.Add(figure);
        foreach (var figure in leftOut)
            figure.Enabled = false;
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
