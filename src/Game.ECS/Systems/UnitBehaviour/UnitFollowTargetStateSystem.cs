using Engine.Audio;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Navigation;
using Game.ECS.Components.Units;
using Game.ECS.Requests.Units;

namespace Game.ECS.Systems.UnitBehaviour;

/// A follower keeps beside an ally. A kamikaze follows the player's hero instead, and bursts when it gets there.
public sealed class UnitFollowTargetStateSystem : SystemBase
{
    // A goal that has moved less than this is not worth a new path.
    const float Drift = 0.5f;

    // A kamikaze that has come no step nearer for so many seconds bursts where it is.
    const float Patience = 3;

    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitStates.Combat.FollowTarget> follows;
    [Inject] readonly ComponentStore<UnitFollowTargetNearMarker> nearMarkers;
    [Inject] readonly ComponentStore<UnitCombatDodgeComponent> dodges;
    [Inject] readonly ComponentStore<ProtectionPointMarker> protectionPoints;
    [Inject] readonly ComponentStore<PositionComponent> positions;
    [Inject] readonly ComponentStore<VelocityComponent> velocities;
    [Inject] readonly ComponentStore<NavigationInProcessComponent> trips;
    [Inject] readonly ComponentStore<UnitDeadMarker> deadUnits;
    [Inject] readonly ComponentStore<HeroDeadMarker> deadHeroes;
    [Inject] readonly RequestChannel<UnitDamageRequest> damage;
    [Inject] readonly SoundWorld sounds;

    Filter followers;
    Filter formerFollowers;
    Filter regularUnits;
    Filter selectedHeroes;

    public override void OnAwake()
    {
        followers = World.Filter.With<UnitComponent>().With<UnitStates.Combat.FollowTarget>().Build();
        formerFollowers = World.Filter.With<UnitFollowTargetNearMarker>().Without<UnitStates.Combat.FollowTarget>().Build();
        regularUnits = World.Filter.With<UnitComponent>().With<NavMeshAgentComponent>()
            .Without<UnitDeadMarker>().Without<UnitSpecialMarker>().Without<UnitCanJumpMarker>().Without<UnitChildMarker>().Build();
        selectedHeroes = World.Filter.With<HeroComponent>().With<HeroSelectedMarker>().Without<HeroDeadMarker>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in formerFollowers)
            nearMarkers.Remove(entity);
        foreach (var entity in followers)
            Follow(ref units.Get(entity), ref follows.Get(entity), deltaTime);
    }

    /// The player's hero for a kamikaze; for others any ally who stays on the ground and minds its own spot.
    public Entity? FindFollowTarget(in UnitComponent unit)
    {
        var candidates = unit.model.IsKamikaze ? selectedHeroes : regularUnits;
        return candidates.IsEmpty ? null : candidates[RandomUtils.Source.Next(candidates.Count)];
    }

    void Follow(ref UnitComponent unit, ref UnitStates.Combat.FollowTarget follow, float deltaTime)
    {
        var entity = unit.selfEntity;
        if (!World.IsLive(follow.target) || deadUnits.Has(follow.target) || deadHeroes.Has(follow.target))
        {
            LoseTarget(ref unit);
            return;
        }

        if (unit.model.IsKamikaze && follow.targetPosition == default)
            sounds.PlayAt("enemy_alert", unit.position);
        var goal = protectionPoints.TryGet(follow.target, out var protection) ? protection.point.Position : positions.Get(follow.target).position;
        var hasDrifted = Vector3.Distance(goal, follow.targetPosition) > Drift;
        var isNear = Vector3.Distance(unit.position, goal) < unit.model.ReachDistance;
        nearMarkers.Toggle(entity, isNear);

        // A goal that can't be reached is not tried again until it moves.
        if (hasDrifted && (!isNear || trips.Has(entity)))
            World.StartNavigation(entity, follow.targetPosition = goal);

        follow.stalledTime = velocities.Has(entity) ? 0 : follow.stalledTime + deltaTime;
        if (unit.model.IsKamikaze && (isNear || follow.stalledTime > Patience))
            SelfDestruct(unit);
    }

    // It chooses again from either state.
    void LoseTarget(ref UnitComponent unit)
    {
        if (dodges.Has(unit.selfEntity))
            unit.stateMachine.StartDodging();
        else
            unit.stateMachine.StartCombat();
    }

    void SelfDestruct(in UnitComponent unit) =>
        damage.Publish(new(unit.selfEntity, Entity.Invalid, Entity.Invalid, Entity.Invalid, unit.model.MaxHealth, unit.position, IgnoreDefence: true));
}
