using Engine.Hosting;
using Engine.Physics;
using Game.Domain;
using Game.ECS.Components.Aiming;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Weapons;

namespace Game.ECS.Systems.Aiming;

/// <summary>Moves a hero's aim, be it for the player's hand, the aim lock, auto-aim or an ability.
/// Every hero aims through their own aim camera as it stands when nothing shakes or glides, so the aim stays where it is while the picture changes.</summary>
public sealed class HeroSights
{
    const float Reach = 999;
    const float FarDistance = 50;
    const float NearMiss = 0.6f;

    // A hero turns to what is far off at a pace that the eye can follow, and is quick on the last bit.
    const float StrongestDamping = 10;

    const float HandGain = 1.5f;

    const int StepsToPoint = 8;

    // Heroes whose cameras tilt farther than this stand high above the street.
    const float SteepTilt = 30;

    static readonly CoreConstants.Screen Column = new(PortraitColumn.Size);

    [Inject] readonly IGameScreen screen;
    [Inject] readonly PhysicsWorld physics;
    [Inject] readonly ComponentStore<HeroCameraComponent> cameras;
    [Inject] readonly ComponentStore<HeroAimFromInputComponent> aims;
    [Inject] readonly ComponentStore<AimTargetComponent> targets;
    [Inject] readonly ComponentStore<WeaponComponent> weapons;
    [Inject] readonly ComponentStore<HeroAimOnToggleMarker> withScope;

    /// <summary>Moves the crosshair by some units. The camera turns a little with it, and the hero aims at whatever lies under it.</summary>
    public void Move(Entity hero, Vector2 way)
    {
        PutCrosshair(hero, withScope.Has(hero) ? way * GainInScope(cameras.Get(hero)) : way);
        Aim(hero);
    }

    /// <summary>Puts the crosshair at once so many units beside a point of the world.</summary>
    public void AimAt(Entity hero, Vector3 point, Vector2 beside)
    {
        // The picture turns with the crosshair, though not evenly, so one step doesn't go the whole way.
        for (var step = 0; step < StepsToPoint; step++)
            PutCrosshair(hero, (WayTo(hero, point) + beside) / GainOfCrosshair(hero));
        Aim(hero);
    }

    /// <summary>What the hero would shoot at if the crosshair were at a place of a picture. Place and size are in units.</summary>
    public SeenPoint See(Entity hero, Engine.Cameras.Camera camera, Vector2 place, Vector2 size)
    {
        var (origin, direction) = camera.ScreenPointToRay(place, size);
        // What lies between the camera and the hero can't be shot.
        origin += direction * Vector3.Distance(origin, cameras.Get(hero).aimCameraRoot.Position);
        return Look(origin, direction, weapons.Get(hero));
    }

    /// <summary>Brings the crosshair nearer to a point of the world, and tells how many units it was away.</summary>
    public float Steer(Entity hero, Vector3 point, float speed, float deltaTime)
    {
        var way = WayTo(hero, point);
        var damping = Math.Clamp(MathF.Sqrt(way.Length()) / 3, 1, StrongestDamping);
        // The turning camera comes to meet the crosshair, which would overshoot in a long frame if it went the whole way.
        var gain = GainOfCrosshair(hero).X;
        Move(hero, way * Smoothing.ShareAtRate(gain * speed / damping, deltaTime) / gain);
        return way.Length();
    }

    /// <summary>From the crosshair to where a point of the world is seen, in units.</summary>
    public Vector2 WayTo(Entity hero, Vector3 point)
    {
        var seen = cameras.Get(hero).autoAimCamera.WorldToScreen(point, Column.Size);
        return seen.Z > 0 ? seen.AsVector2() - Crosshair(hero) : new Vector2(0, -Column.Size.Y);
    }

    Vector2 Crosshair(Entity hero) => withScope.Has(hero) ? Column.Size / 2 : aims.Get(hero).screenPosition.AsVector2();

    void Aim(Entity hero) => targets.Get(hero).targetPosition = See(hero, cameras.Get(hero).autoAimCamera, Crosshair(hero), Column.Size).Point;

    // The muzzle is well below the camera. If an aim just past an enemy went on to the wall far behind, the shots would pass far below the crosshair.
    SeenPoint Look(Vector3 origin, Vector3 direction, in WeaponComponent weapon)
    {
        var meets = physics.Raycast(origin, direction, Reach, weapon.hitMask, out var hit);
        if (meets && weapon.detectMask.Contains(hit.Collider.Object.Layer))
            return new SeenPoint(hit.Point, hit.Collider, IsWorthShot: true);
        var depth = meets ? hit.Distance : FarDistance;
        if (physics.SphereCast(origin, NearMiss, direction, depth, GameLayers.EnemyHitBox, out var passed))
            depth = MathF.Min(depth, Vector3.Dot(passed.Point - origin, direction));
        return new SeenPoint(origin + direction * depth, meets ? hit.Collider : null, IsWorthShot: false);
    }

    void PutCrosshair(Entity hero, Vector2 way)
    {
        ref readonly var camera = ref cameras.Get(hero);
        ref var aim = ref aims.Get(hero);
        var place = aim.screenPosition.AsVector2() + way;
        place = withScope.Has(hero) ? Vector2.Clamp(place, Vector2.Zero, Column.Size) : KeepInPicture(place, camera);
        aim.screenPosition = new Vector3(place, 0);
        Turn(camera, place);
    }

    static void Turn(in HeroCameraComponent camera, Vector2 place)
    {
        var part = Vector2.Clamp(place / Column.Size, Vector2.Zero, Vector2.One);
        var yaw = float.Lerp(camera.rotationRangeX.X, camera.rotationRangeX.Y, part.X);
        var tilt = float.Lerp(camera.rotationRangeY.X, camera.rotationRangeY.Y, part.Y);
        camera.aimCameraRoot.LocalRotation = Quaternion.CreateFromYawPitchRoll(float.DegreesToRadians(yaw), -float.DegreesToRadians(tilt), 0);
    }

    // In a scope the crosshair stays in the middle and the world passes by. One stroke of the hand has to be enough for the way to the next target,
    // so it goes a little farther than the hand does, also in the wider view beside the scope.
    static Vector2 GainInScope(in HeroCameraComponent camera)
    {
        var shown = camera.aimCamera.Priority > camera.coverCamera.Priority ? camera.aimCamera : camera.coverCamera;
        return new Vector2(HandGain) / TurnOfPicture(camera, shown.FieldOfView);
    }

    // How many units the crosshair moves over the world when it moves by one on the screen: the camera turns along with it.
    Vector2 GainOfCrosshair(Entity hero)
    {
        ref readonly var camera = ref cameras.Get(hero);
        var turn = TurnOfPicture(camera, camera.autoAimCamera.FieldOfView);
        if (withScope.Has(hero))
            return turn;
        // Beside the column the crosshair moves without the camera.
        var place = aims.Get(hero).screenPosition;
        return new Vector2(place.X > 0 && place.X < Column.Size.X ? 1 + turn.X : 1, 1 + turn.Y);
    }

    // How many units the picture turns, with this field of view, when the crosshair moves by one.
    static Vector2 TurnOfPicture(in HeroCameraComponent camera, float fieldOfView) =>
        new Vector2(camera.rotationRangeX.Y - camera.rotationRangeX.X, camera.rotationRangeY.Y - camera.rotationRangeY.X) / Column.Size * (Column.Size.Y / fieldOfView);

    // A wide window shows more than the column, and all that is seen can be aimed at.
    Vector2 KeepInPicture(Vector2 place, in HeroCameraComponent camera)
    {
        var beyond = (screen.Size / new PortraitColumn(screen.Size).Scale - Column.Size) / 2;
        var lowest = MathF.Abs(camera.rotationRangeY.X) > SteepTilt ? Column.LowerBorderAimDown : Column.LowerBorder;
        return Vector2.Clamp(place, new Vector2(-beyond.X, lowest), Column.Size + beyond);
    }
}

/// <summary>A point of the street as the player sees it, and what it lies on, if on anything.</summary>
public readonly record struct SeenPoint(Vector3 Point, Collider? Collider, bool IsWorthShot);
