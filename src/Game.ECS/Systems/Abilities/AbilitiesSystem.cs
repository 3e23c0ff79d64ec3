/*
 * Each update takes skill requests that name an owner first, then those that name none, and sends
 * both through ActivateSkillIfPossible. That gathers the skill's abilities, checks them with
 * GetAvailability, and casts either all of them or none. CastAbility starts the cooldown and
 * stores the aim in a cast marker, by which AbilityCastSystem finds the ability and later hands it
 * to AbilityExecuteSystem. Reactions go through CheckCastNotify and CastAndExecute and skip that
 * wait. A marker on the owner lists the abilities still being cast and blocks its activatable ones
 * meanwhile.
 */
using Engine.Hosting;
using Game.Domain.Abilities;
using Game.Domain.Events;
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Units;
using Game.ECS.Events;
using Game.ECS.Events.Abilities;
using Game.ECS.Requests.Abilities;
using Game.ECS.Requests.Buffs;
using static Game.Domain.Abilities.AbilityCastAvailability;
using static Game.Domain.CoreConstants;

namespace Game.ECS.Systems.Abilities;

/// <summary>Decides whether abilities can be cast, and casts them: all of a skill on request, single ones as reactions.</summary>
public sealed partial class AbilitiesSystem : SystemBase
{
    [Inject] readonly RequestChannel<SkillActivateByOwnerRequest> ownerActivations;
    [Inject] readonly RequestChannel<SkillActivateRequest> activations;
    [Inject] readonly RequestChannel<CancelBuffsAllRequest> buffCancels;
    [Inject] readonly EventChannel<AbilityCastEvent> castEvents;
    [Inject] readonly EventChannel<AbilityRejectEvent> rejectEvents;
    [Inject] readonly EventChannel<AlertNotificationEvent> alerts;
    [Inject] readonly ComponentStore<AbilityComponent> abilities;
    [Inject] readonly ComponentStore<AbilityCooldownMarker> coolingDown;
    [Inject] readonly ComponentStore<AbilityCastMarker> casts;
    [Inject] readonly ComponentStore<AbilityExecutingTimeMarker> executing;
    [Inject] readonly ComponentStore<AbilityOwnerCastMarker> ownerCasts;
    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly ComponentStore<HeroDeadMarker> deadHeroes;
    [Inject] readonly ComponentStore<UnitDeadMarker> deadUnits;
    [Inject] readonly AbilityTargetSystem targetSystem;
    [Inject] readonly AbilityCastSystem castSystem;
    [Inject] readonly AbilityExecuteSystem executeSystem;

    /// <summary>
    /// A buffer shared by all searches: FindAbilities empties and refills it, so its content holds
    /// only until the next search.
    /// </summary>
    readonly List<Entity> found = [];
    Filter abilitiesFilter;

    public override void OnAwake()
    {
        abilitiesFilter = World.Filter.With<AbilityComponent>().Build();
        TrackOwners();
    }

    public override void OnUpdate(float deltaTime)
    {
        heroOwners.Process();
        unitOwners.Process();
        foreach (ref readonly var request in ownerActivations.Consume())
            ActivateSkillIfPossible(request.SkillGuid, request.OwnerEntityId);
        foreach (ref readonly var request in activations.Consume())
            if (ActivateSkillIfPossible(request.SkillGuid, Entity.Invalid) == NoTarget) // the button was lit, so the player must be told
                alerts.NextFrame(new(AlertNotifications.AlertTypes.GENERIC, AlertNotifications.NO_TARGET));
    }

    public override void Dispose()
    {
        heroOwners.Dispose();
        unitOwners.Dispose();
    }

    /// <summary>Whether an ability can be cast now, and if not, why. A reaction costs no energy.</summary>
    public bool CanUseAbility(in AbilityComponent ability, bool react, out AbilityCastAvailability availability) =>
        (availability = GetAvailability(ability, react)) == Available;

    /// <summary>Whether a reaction is refused, by its own condition or because the ability can't be cast. A refusal is published.</summary>
    public bool CheckCastNotify(AbilityCastAvailability availability, in AbilityComponent ability)
    {
        // With the owner gone the reaction is refused silently: true means refused, and no event
        // is raised.
        if (!World.IsLive(ability.ownerEntity))
            return true;
        // The ability is checked only if the reaction's own condition passed, and that check
        // overwrites availability with the reason published below.
        if (availability == Available && CanUseAbility(ability, react: true, out availability))
            return false;
        rejectEvents.NextFrame(new(ability.model.Guid, availability));
        return true;
    }

    /// <summary>Casts an ability as a reaction: it takes effect at once.</summary>
    public void CastAndExecute(in AbilityComponent ability)
    {
        // Must come first, because Execute reads the cast marker set here.
        CastAbility(ability, activeCast: false);
        executeSystem.Execute(ability.selfEntity);
    }

    /// <summary>
    /// The first failing test decides the reason, so the order shapes what is reported: a damaging
    /// ability that is cooling down and has no opponents gives NoTarget, because targets are tested
    /// before the cooldown.
    /// </summary>
    AbilityCastAvailability GetAvailability(in AbilityComponent ability, bool react)
    {
        var (model, owner) = (ability.model, ability.ownerEntity);
        if (!model.HasUses)
            return InCooldown;
        if (!World.IsLive(ability.selfEntity) || !World.IsLive(owner))
            return HeroOccupied;
        if (!react && heroes.Has(owner) && !heroes.Get(owner).model.IsAbilityCharged)
            return NotEnoughEnergy;
        // Two separate cases: a dead hero whose ability has no chance to react on death, or an
        // activatable ability while its owner is still casting.
        if (deadHeroes.Has(owner) && model.ReactOnDeathChance <= 0 || model.IsActivatable && ownerCasts.Has(owner))
            return HeroOccupied;
        if (model.UnitDamage > 0 && !targetSystem.HasOpponents(ability))
            return NoTarget;
        if (ability.isUnitOwner && model.UnitReviveHealthPercent > 0 && (targetSystem.FallenUnits.IsEmpty || !AbilityTargetSystem.HasCallsLeft(ability)))
            return NoTarget;
        if (coolingDown.Has(ability.selfEntity))
            return InCooldown;
        if (deadUnits.Has(owner) && model.ReactOnUnitDeathChance <= 0 || executing.Has(ability.selfEntity))
            return HeroOccupied;
        return model.CanCast ? Available : NoTarget;
    }

    /// <summary>
    /// The first ability refused ends the attempt before any is cast, and its reason is published
    /// for the whole skill. A skill with no matching abilities returns Available although nothing
    /// is cast, so no alert follows.
    /// </summary>
    AbilityCastAvailability ActivateSkillIfPossible(string skillGuid, Entity ownerId)
    {
        FindAbilities(skillGuid, ownerId);
        foreach (var entity in found)
            if (!CanUseAbility(abilities.Get(entity), react: false, out var availability))
            {
                rejectEvents.NextFrame(new(skillGuid, availability));
                return availability;
            }
        // A copy, because the owner's marker keeps this list and it shrinks as abilities finish,
        // while found is refilled by the next request.
        if (found.Count > 0)
            ActivateSkill([.. found]);
        return Available;
    }

    void FindAbilities(string skillGuid, Entity ownerId)
    {
        found.Clear();
        foreach (var entity in abilitiesFilter)
        {
            ref var ability = ref abilities.Get(entity);
            if (World.IsLive(ability.ownerEntity) && ability.model.SkillGuid == skillGuid && (ownerId == Entity.Invalid || ability.ownerEntity == ownerId))
                found.Add(entity);
        }
    }

    void ActivateSkill(List<Entity> skill)
    {
        var (shown, owner, allowsInput) = (Entity.Invalid, Entity.Invalid, false);
        foreach (var entity in skill)
        {
            ref var ability = ref abilities.Get(entity);
            CastAbility(ability, activeCast: true);
            var cast = ability.model.Cast;
            allowsInput |= cast.allowInput;
            // The last ability with something to show wins. If there is none, shown stays Invalid
            // and no visible cast starts.
            if (cast.aimCast || cast.castAnimation != null || cast.castTimeline != null)
                shown = entity;
            owner = ability.ownerEntity;
        }

        // An existing marker gets the new list, so from then on only these abilities can free the
        // owner. Without one, a single ability that allows input is enough to leave the owner
        // unmarked.
        if (ownerCasts.Has(owner))
            ownerCasts.Get(owner).castingAbilities = skill;
        else if (!allowsInput)
            ownerCasts.Set(owner, new() { castingAbilities = skill, ownerCastAbility = shown });
        if (World.IsLive(shown))
            castSystem.StartContinuousCast(shown);
    }

    void CastAbility(in AbilityComponent ability, bool activeCast)
    {
        var model = ability.model;
        coolingDown.Add(ability.selfEntity);
        World.Execute(new CastAbilityCommand(model.Guid));
        Log.Info($"[Abilities] Cast ability - {model.Guid}");
        if (model.Def.consumeBuffKey is { } buffKey)
            buffCancels.Publish(new(buffKey));
        castEvents.NextFrame(new(activeCast, model.Guid, ability.heroOwnerGuid, ability.selfEntity));
        // The aim is taken at the moment of the cast, and aimed and area shots use it when the
        // ability takes effect.
        casts.Set(ability.selfEntity, targetSystem.Aim(ability));
    }
}
