using Engine.Physics;
using Game.Domain.Units;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Projectiles;
using Game.ECS.Components.Units;
using Game.ECS.Systems.Time;

namespace Game.ECS.Systems.Heroes;

/// <summary>Sends a bullet that the kill camera may follow to its victim's weak spot, and asks for that camera.</summary>
public sealed class HeroKillCameraSystem : SystemBase
{
    const float KILL_CAM_STOP_DISTANCE = 2;

    [Inject] readonly SlowMotionSystem slowMotion;
    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitDeadMarker> deadUnits;
    [Inject] readonly ComponentStore<HeroKillCameraShowRequestComponent> requests;
    [Inject] readonly ComponentStore<HeroKillCameraTargetComponent> targets;
    [Inject] readonly ComponentStore<HeroKillCameraProjectileMarker> followed;
    [Inject] readonly ComponentStore<ProjectileComponent> projectiles;
    [Inject] readonly ComponentStore<ProjectileTargetFollowComponent> follows;
    [Inject] readonly ComponentStore<PositionComponent> positions;
    [Inject] readonly ComponentStore<CriticalPointComponent> criticalPoints;
    [Inject] readonly PhysicsWorld physics;

    StateProcessor<HeroKillCameraTargetStateComponent> processor;
    Filter requested;
    Filter victims;
    Filter bullets;

    public override void OnAwake()
    {
        requested = World.Filter.With<UnitComponent>().With<HeroKillCameraShowRequestComponent>().Build();
        victims = World.Filter.With<UnitComponent>().With<HeroKillCameraTargetComponent>().Build();
        bullets = World.Filter.With<HeroKillCameraProjectileMarker>().Build();
        processor = new(victims, AskForCamera, _ => slowMotion.TurnOffSlowMotion());
    }

    public override void OnUpdate(float deltaTime)
    {
        foreach (var unit in requested)
            Aim(unit, requests.Get(unit).projectileEntity);
        // The bullet is too fast to ask for the camera a frame later.
        World.Commit();
        processor.Process();
    }

    public override void Dispose() => processor.Dispose();

    /// <summary>The bullet on its way to a unit, if the camera is to go with it.</summary>
    public Entity? GetProjectileEntity(string unitGuid)
    {
        foreach (var unit in victims)
            if (units.Get(unit).model.Guid == unitGuid)
                return targets.Get(unit).projectileEntity;
        return null;
    }

    /// <summary>Whether the bullet is at its victim, or gone.</summary>
    public bool CanStopFollowing(Entity projectileEntity) =>
        !projectiles.TryGet(projectileEntity, out var projectile)
        || Vector3.Distance(positions.Get(projectileEntity).position, projectile.targetPosition) <= KILL_CAM_STOP_DISTANCE;

    public void ClearProjectiles()
    {
        foreach (var bullet in bullets)
            followed.Remove(bullet);
    }

    public void FinishKillCamera()
    {
        foreach (var unit in victims)
            targets.Remove(unit);
    }

    void Aim(Entity unit, Entity bullet)
    {
        if (deadUnits.Has(unit) || targets.Has(unit) || !World.IsLive(bullet))
            return;
        targets.Set(unit, new() { projectileEntity = bullet });
        // Otherwise the bullet keeps its way, so that the camera isn't taken through the cover between them.
        if (IsWayFree(positions.Get(bullet).position, criticalPoints.Get(unit).point))
            follows.Set(bullet, new() { targetEntity = unit, followCritical = true });
        followed.Add(bullet);
        requests.Remove(unit);
    }

    bool IsWayFree(Vector3 from, Transform? weakSpot) =>
        weakSpot == null || !physics.Raycast(from, weakSpot.Position - from, Vector3.Distance(from, weakSpot.Position), Layer.Default, out _);

    HeroKillCameraTargetStateComponent AskForCamera(Entity unit)
    {
        World.Execute(new RequestUnitKillCamCommand(units.Get(unit).model.Guid));
        return default;
    }

    struct HeroKillCameraTargetStateComponent;
}
