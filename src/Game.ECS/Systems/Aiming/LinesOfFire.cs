using Engine.Physics;
using Game.ECS.Components.Aiming;
using Game.ECS.Components.Common;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Units;
using Game.ECS.Components.Weapons;
using Game.ECS.Scripts;

namespace Game.ECS.Systems.Aiming;

/// <summary>Knows where on an enemy a hero should aim, and whether a shot would get there.</summary>
public sealed class LinesOfFire
{
    // The height of a risen hero's muzzle. Shots leave from there, well below the camera.
    const float MuzzleHeight = 1.25f;

    // A weapon whose shots stray less than so many metres is good enough for a head.
    const float PreciseSpread = 0.2f;

    const float AimLag = 0.06f;

    [Inject] readonly PhysicsWorld physics;
    [Inject] readonly ComponentStore<PositionComponent> positions;
    [Inject] readonly ComponentStore<VelocityComponent> velocities;
    [Inject] readonly ComponentStore<GameObjectComponent> objects;
    [Inject] readonly ComponentStore<CriticalPointComponent> criticalPoints;
    [Inject] readonly ComponentStore<WeaponComponent> weapons;

    /// <summary>Where that spot of an enemy is now: low behind cover, high in a jump.</summary>
    public Vector3 PointOf(Entity unit, AimSpot spot)
    {
        if (spot == AimSpot.CriticalPoint && criticalPoints.TryGet(unit, out var critical))
            return critical.point.Position;
        return objects.Get(unit).gameObject?.GetInChildren<HitBox>()?.Object.Get<Collider>() is { } body
            ? body.Middle
            : positions.Get(unit).position + PositionComponent.AboveFeet;
    }

    /// <summary>The critical point for a precise weapon, the body for one that sprays, and the other of the two when only that one shows.</summary>
    public Vector3 BestPointOf(Entity hero, Entity unit)
    {
        var (body, critical) = (PointOf(unit, AimSpot.Body), PointOf(unit, AimSpot.CriticalPoint));
        if (!IsInLineOfFire(hero, body))
            return critical;
        var spread = Distance(hero, unit) * MathF.Tan(float.DegreesToRadians(weapons.Get(hero).model.AccuracyAngle));
        return spread < PreciseSpread && IsInLineOfFire(hero, critical) ? critical : body;
    }

    /// <summary>How far ahead of a running enemy to steer, so that an aim that lags behind still hits.</summary>
    public Vector3 Lead(Entity unit) => velocities.Get(unit).velocity * AimLag;

    public bool CanHit(Entity hero, Entity unit) =>
        IsInLineOfFire(hero, PointOf(unit, AimSpot.CriticalPoint)) || IsInLineOfFire(hero, PointOf(unit, AimSpot.Body));

    /// <summary>Only walls and cover count: another enemy in the way is as good a hit.</summary>
    public bool IsInLineOfFire(Entity hero, Vector3 point)
    {
        var muzzle = positions.Get(hero).position + Vector3.UnitY * MuzzleHeight;
        return !physics.Raycast(muzzle, point - muzzle, Vector3.Distance(muzzle, point), Layer.Default, out _);
    }

    public float Distance(Entity hero, Entity unit) => Vector3.Distance(positions.Get(hero).position, positions.Get(unit).position);

    /// <summary>How well an enemy's distance suits the hero's weapon: 0 for not at all.</summary>
    public int RangePriority(Entity hero, Entity unit) => weapons.Get(hero).model.GetRangePriority(Distance(hero, unit));
}
