/*
 * Goes through the living units in combat every frame and passes its choices to their state
 * machines, while other systems carry out the states. Dodging and following depend on the unit's
 * behaviour type, teleports and jumps on a cooldown kept in the unit's marker. Both of these draw
 * their goal with TryFindSpot. The chosen spot is written to the marker, and IsTaken reads that
 * record to keep other units away, so it must be set with every choice.
 */
using Game.Domain.Definitions;
using Game.Domain.Units;
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Locations;
using Game.ECS.Components.Units;
using Game.ECS.Components.Weapons;

namespace Game.ECS.Systems.UnitBehaviour;

/// <summary>Decides what a fighting unit does besides standing and shooting: dodge, follow, teleport or jump.</summary>
public sealed class UnitCombatStateSystem : SystemBase
{
    // Whoever stands nearer to a spot than this has taken it.
    const float ElbowRoom = 1;

    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitCanTeleportMarker> teleporters;
    [Inject] readonly ComponentStore<UnitCanJumpMarker> jumpers;
    [Inject] readonly ComponentStore<UnitSteppedOutMarker> steppedOut;
    [Inject] readonly ComponentStore<UnitAllowFiringMarker> mayFire;
    [Inject] readonly ComponentStore<WeaponTriggerMarker> triggers;
    [Inject] readonly ComponentStore<AbilityOwnerCastMarker> casts;
    [Inject] readonly ComponentStore<TeleportSpotComponent> spots;
    [Inject] readonly UnitFollowTargetStateSystem following;
    [Inject] readonly UnitSpawnsModel spawns;

    Filter fighting;
    /// <summary>
    /// Includes units out of combat, child units and the searching unit itself, since all of them
    /// can occupy a spot.
    /// </summary>
    Filter living;
    Filter allSpots;

    public override void OnAwake()
    {
        living = World.Filter.With<UnitComponent>().Without<UnitDeadMarker>().Build();
        fighting = World.Filter.With<UnitComponent>().With<UnitStates.Combat>().Without<UnitDeadMarker>().Without<UnitChildMarker>().Build();
        allSpots = World.Filter.With<TeleportSpotComponent>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in fighting)
        {
            ref var unit = ref units.Get(entity);
            // A unit that has stepped out starts no dodge or follow here, but may still teleport
            // or jump.
            if (!steppedOut.Has(entity))
            {
                ProcessDodge(ref unit);
                ProcessFollow(ref unit);
            }
            // The cooldown ticks inside ProcessTeleport, so it stands still while the unit casts,
            // may not fire or has its trigger set.
            if (teleporters.Has(entity) && IsFree(unit) && !triggers.Has(entity))
                ProcessTeleport(ref unit, ref teleporters.Get(entity), deltaTime);
            // The cooldown pauses during the jump and its preparation, so the full wait comes
            // after the landing.
            if (jumpers.Has(entity) && !unit.stateMachine.StateIs(UnitFsm.CombatPrepareJump) && !unit.stateMachine.StateIs(UnitFsm.CombatJump))
                ProcessJump(ref unit, ref jumpers.Get(entity), deltaTime);
        }
    }

    static void ProcessDodge(ref UnitComponent unit)
    {
        if (unit.model.SpecialBehaviourType == SpecialBehaviourType.Dodging && unit.stateMachine.StateIs(UnitFsm.CombatIdle))
            unit.stateMachine.StartDodging();
    }

    void ProcessFollow(ref UnitComponent unit)
    {
        var isAlone = unit.stateMachine.StateIs(UnitFsm.CombatIdle) || unit.stateMachine.StateIs(UnitFsm.CombatDodging);
        // The search comes last in the condition, so it runs only for followers in a calm state;
        // if it finds no target, it is repeated next frame.
        if (unit.model.SpecialBehaviourType == SpecialBehaviourType.FollowTarget && isAlone && following.FindFollowTarget(unit) is { } target)
            unit.stateMachine.StartFollowTarget(target, following.FindPlaceBeside(target, unit));
    }

    bool IsFree(in UnitComponent unit) => mayFire.Has(unit.selfEntity) && !casts.Has(unit.selfEntity);

    void ProcessTeleport(ref UnitComponent unit, ref UnitCanTeleportMarker teleporter, float deltaTime)
    {
        if ((teleporter.teleportCooldown -= deltaTime) > 0)
            return;
        // Reset before the search: if no spot is free, the unit waits a whole cooldown before it
        // tries again.
        teleporter.teleportCooldown = unit.model.TeleportCooldown;
        if (TryFindSpot(unit.model, out var spot))
            unit.stateMachine.StartTeleport(teleporter.lastTeleportEntityId = spot);
    }

    // The wait goes on during a cast, but the cast is brought to its end.
    void ProcessJump(ref UnitComponent unit, ref UnitCanJumpMarker jumper, float deltaTime)
    {
        // The cooldown may sink below zero while the unit isn't free; it then tries to jump in the
        // first frame in which it is.
        if ((jumper.jumpCooldown -= deltaTime) > 0 || !IsFree(unit))
            return;
        jumper.jumpCooldown = unit.model.JumpCooldown;
        if (TryFindSpot(unit.model, out var spot))
            unit.stateMachine.PrepareJump(spots.Get(jumper.lastJumpEntityId = spot).root.Position);
    }

    // Any free spot of the unit's kind; one at a range that its group prefers, if there is one.
    bool TryFindSpot(AliveUnitModel model, out Entity found)
    {
        spawns.TryGet(model.Spawn, out var group);
        found = default;
        // Lower than any appeal, so that even a draw of 0 is accepted and the sign tells at the
        // end whether a spot was found.
        var best = -1f;
        foreach (var entity in allSpots)
        {
            ref var spot = ref spots.Get(entity);
            // Raid bosses use only the spots reserved for them, and other units only the rest.
            if (spot.onlyRaidBoss != model.IsRaidBoss || IsTaken(entity, spot.root.Position))
                continue;
            // The draw lies below 1 and a preferred range adds 1, so a preferred spot with 1.2
            // beats another with 0.9. Without a group the draw alone decides.
            var appeal = RandomUtils.Source.NextSingle() + (group?.IsPreferredRange(spot.range) == true ? 1 : 0);
            if (appeal > best)
                (best, found) = (appeal, entity);
        }
        return best >= 0;
    }

    // A spot belongs to the unit that chose it last until that unit chooses another. So no unit takes the same spot twice in a row either.
    bool IsTaken(Entity spot, Vector3 place)
    {
        foreach (var other in living)
            if (jumpers.Get(other).lastJumpEntityId == spot || teleporters.Get(other).lastTeleportEntityId == spot
                || Vector3.Distance(units.Get(other).position, place) < ElbowRoom)
                return true;
        return false;
    }
}
