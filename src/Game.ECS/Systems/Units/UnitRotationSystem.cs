/*
 * Works out a point in the world for a unit to face and keeps it in the focus store, or removes
 * the entry when there is none. FindFocus tries the cases in order of priority and the first that
 * fits wins, so moving a check changes who looks where. The store is also the memory from which an
 * idle unit takes its last focus.
 */
using Game.ECS.Components.Movement;
using Game.ECS.Components.Units;

namespace Game.ECS.Systems.Units;

/// <summary>Tells every unit where to face. Without a focus it faces its way.</summary>
public sealed class UnitRotationSystem : SystemBase
{
    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitHasTargetMarker> targets;
    [Inject] readonly ComponentStore<UnitStates.Combat.FollowTarget> follows;
    [Inject] readonly ComponentStore<UnitStates.Patrol> patrols;
    [Inject] readonly ComponentStore<UnitStates.Patrol.SearchEnemy> searches;
    [Inject] readonly ComponentStore<UnitShouldBeTriggeredMarker> waiting;
    [Inject] readonly ComponentStore<UnitReloadingMarker> reloading;
    [Inject] readonly ComponentStore<UnitFollowTargetNearMarker> besideAlly;
    [Inject] readonly ComponentStore<RotationFocusComponent> focuses;

    Filter all;

    public override void OnAwake() => all = World.Filter.With<UnitComponent>().With<RotationComponent>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in all)
        {
            // Removing the focus forgets the old direction too: a unit that moved without one and
            // then idles without a target looks down the street.
            if (FindFocus(units.Get(entity)) is { } focus)
                focuses.Set(entity, new() { focus = focus });
            else
                focuses.Remove(entity);
        }
    }

    Vector3? FindFocus(in UnitComponent unit)
    {
        var entity = unit.selfEntity;
        if (unit.stateMachine.StateIs(UnitFsm.Dead) || unit.stateMachine.StateIs(UnitFsm.Spawn))
            return null;
        // A patrolling unit ignores its target here unless it is waiting to be triggered; it faces
        // the point it searches, or its way.
        if (patrols.Has(entity) && !waiting.Has(entity))
            return searches.TryGet(entity, out var search) ? search.targetPoint : null;
        var hasTarget = targets.TryGet(entity, out var target);
        // On the move a target counts only when near enough: with a FocusOnTargetDistance of 10,
        // one at 12 metres leaves the unit facing its way.
        if (unit.stateMachine.IsMoving(out _))
            return hasTarget && Vector3.Distance(unit.position, target.targetPoint) <= unit.model.FocusOnTargetDistance ? target.targetPoint : null;
        // This is the opposite of DownTheStreet, so the unit turns its back while it reloads, even
        // if it has a target.
        if (unit.model.TurnsToReload && reloading.Has(entity))
            return unit.position + Vector3.UnitZ;
        // A unit that guards an ally looks down the street too.
        if (follows.TryGet(entity, out var follow))
            return besideAlly.Has(entity) ? DownTheStreet(unit) : follow.targetPosition;
        if (hasTarget)
            return target.targetPoint;
        // Between two targets the unit keeps its direction. A unit that has turned away to reload must turn round again.
        if (unit.stateMachine.StateIs(UnitFsm.CombatIdle) && !unit.model.TurnsToReload && focuses.TryGet(entity, out var last))
            return last.focus;
        return DownTheStreet(unit);
    }

    // The squad is always there.
    static Vector3 DownTheStreet(in UnitComponent unit) => unit.position - Vector3.UnitZ;
}
