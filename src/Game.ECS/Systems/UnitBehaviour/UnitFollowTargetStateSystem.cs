using Engine.Audio;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Navigation;
using Game.ECS.Components.Units;
using Game.ECS.Requests.Units;

namespace Game.ECS.Systems.UnitBehaviour;

/// <summary>A follower keeps beside an ally. A kamikaze follows the player's hero instead, and bursts when it gets there.</summary>
public sealed class UnitFollowTargetStateSystem : SystemBase
{
    // A goal that has moved less than this is not worth a new path.
    const float Drift = 0.5f;

    // Followers stand to both sides of whom they follow, one pair behind the other.
    const float StepAside = 1;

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
    Filter living;
    Filter regularUnits;
    Filter selectedHeroes;

    public override void OnAwake()
    {
        followers = World.Filter.With<UnitComponent>().With<UnitStates.Combat.FollowTarget>().Build();
        formerFollowers = World.Filter.With<UnitFollowTargetNearMarker>().Without<UnitStates.Combat.FollowTarget>().Build();
        living = World.Filter.With<UnitComponent>().Without<UnitDeadMarker>().Without<UnitChildMarker>().Build();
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

    /// <summary>The player's hero for a kamikaze; for others any ally on the ground that just stands on its spot and shoots.</summary>
    public Entity? FindFollowTarget(in UnitComponent unit)
    {
        var candidates = unit.model.IsKamikaze ? selectedHeroes : regularUnits;
        return candidates.IsEmpty ? null : candidates[RandomUtils.Source.Next(candidates.Count)];
    }

    /// <summary>The first place beside an ally where nobody stands or is about to. A kamikaze goes to its hero itself.</summary>
    public Vector3 FindPlaceBeside(Entity ally, in UnitComponent unit)
    {
        if (unit.model.IsKamikaze)
            return default;
        for (var place = 0; ; place++)
        {
            var offset = new Vector3(place % 2 == 0 ? StepAside : -StepAside, 0, place / 2 * StepAside);
            if (!IsTaken(GoalOf(ally) + offset, unit.selfEntity))
                return offset;
        }
    }

    bool IsTaken(Vector3 place, Entity seeker)
    {
        foreach (var other in living)
        {
            var stand = follows.TryGet(other, out var follow) && World.IsLive(follow.target) ? GoalOf(follow.target) + follow.offset : positions.Get(other).position;
            if (other != seeker && Vector3.Distance(stand, place) < StepAside * 0.9f)
                return true;
        }
        return false;
    }

    Vector3 GoalOf(Entity target) => protectionPoints.TryGet(target, out var protection) ? protection.point.Position : positions.Get(target).position;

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
        var goal = GoalOf(follow.target) + follow.offset;
        var hasDrifted = Vector3.Distance(goal, follow.targetPosition) > Drift;
        var isNear = Vector3.Distance(unit.position, goal) < unit.model.ReachDistance;
        nearMarkers.Toggle(entity, isNear);

        // A goal that can't be reached is not tried again until it moves.
        if (hasDrifted && (!isNear || trips.Has(entity)))
            World.StartNavigation(entity, follow.targetPosition = goal);

        // A kamikaze that is stuck bursts where it is. Every step that it takes after its hero gives it new patience.
        follow.stalledTime = velocities.Has(entity) ? 0 : follow.stalledTime + deltaTime;
        if (unit.model.IsKamikaze && (isNear || follow.stalledTime > UnitMoveStateSystem.Patience))
            SelfDestruct(unit);
    }

    // In both states the unit then looks for another target.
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
