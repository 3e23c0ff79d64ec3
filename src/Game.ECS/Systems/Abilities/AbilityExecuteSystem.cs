/*
 * Execute is the single entry for an ability's effects, called by AbilityCastSystem when a cast is
 * over and by AbilitiesSystem for reactions. It needs the cast marker, copies it, frees the owner
 * and then runs one step after another; each step returns at once if the model has no amount for
 * it. The steps choose targets through AbilityTargetSystem and mostly publish requests instead of
 * changing health or buffs themselves. The exceptions in state are the markers and the count of
 * revives, which is kept on the ability.
 */
using Game.Domain;
using Game.Domain.Heroes;
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Common;
using Game.ECS.Components.Heroes;
using Game.ECS.Requests.Buffs;
using Game.ECS.Requests.Camera;
using Game.ECS.Requests.Heroes;
using Game.ECS.Requests.Units;
using Game.ECS.Systems.Effects;
using Game.ECS.Systems.Tutorials;
using Game.ECS.Systems.Units;

namespace Game.ECS.Systems.Abilities;

/// <summary>Lets an ability take effect: it does whatever its numbers give an amount for, by asking the systems in charge.</summary>
public sealed partial class AbilityExecuteSystem : SystemBase
{
    /// <summary>
    /// At most one hero is revived per use; units have no such cap.
    /// </summary>
    const int REVIVE_COUNT = 1;
    const float RaySeconds = 0.8f;
    const float GenericEffectSeconds = 3;

    [Inject] readonly RequestChannel<ApplyBuffRequest> buffs;
    [Inject] readonly RequestChannel<CancelBuffsAllRequest> buffCancels;
    [Inject] readonly RequestChannel<HeroHealRequest> heroHeals;
    [Inject] readonly RequestChannel<UnitHealRequest> unitHeals;
    [Inject] readonly RequestChannel<HeroReviveRequest> heroRevives;
    [Inject] readonly RequestChannel<UnitReviveRequest> unitRevives;
    [Inject] readonly RequestChannel<HeroRepairBarricadeRequest> repairs;
    [Inject] readonly RequestChannel<HeroReloadOnDemandRequest> reloads;
    [Inject] readonly RequestChannel<HeroForceFieldApplyRequest> forceFields;
    [Inject] readonly RequestChannel<CameraShakeRequest> shakes;
    [Inject] readonly ComponentStore<AbilityComponent> abilities;
    [Inject] readonly ComponentStore<AbilityCastMarker> casts;
    [Inject] readonly ComponentStore<AbilityExecutingTimeMarker> executing;
    [Inject] readonly ComponentStore<AbilityOwnerCastMarker> ownerCasts;
    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly ComponentStore<HealthProviderComponent> healths;
    [Inject] readonly AbilityTargetSystem targets;
    [Inject] readonly UnitsGeneratingSystem generatingSystem;
    [Inject] readonly TimedEffectsSystem effects;
    [Inject] readonly TimedRayEffectsSystem rays;
    [Inject] readonly TutorialAlertNotificationSystem lessons;

    /// <summary>
    /// Read when the system wakes, not for each shot, so a lesson that starts or ends later doesn't
    /// change the flag.
    /// </summary>
    public override void OnAwake() => ignoreDefenceInAbilityProjectiles = tutorials.UseAbility.IsActive;

    public override void OnUpdate(float deltaTime) { }

    public void Execute(Entity entity)
    {
        ref var ability = ref abilities.Get(entity);
        // The marker must be read before ReleaseOwner removes it; the damage steps still need its
        // target and position.
        var (model, cast) = (ability.model, casts.Get(entity));
        // While this marker is there, GetAvailability refuses the ability as HeroOccupied, even if
        // its cooldown is over.
        executing.Add(entity);
        ReleaseOwner(entity); // first, so that a wrong row of a table leaves nobody stuck
        if (!model.CanExecute)
            return;

        ApplyBuffs(ability, model.HeroBuff, model.Def.heroBuffTarget, targets.LivingHeroes);
        ApplyBuffs(ability, model.UnitBuff, model.Def.unitBuffTarget, targets.LivingUnits);
        DamageHeroes(ability, cast);
        DamageUnits(ability, cast);
        HealHero(ability);
        HealUnit(ability);
        ReviveHero(ref ability);
        ReviveUnit(ref ability);
        GainEnergy(ability);
        Repair(ability);
        Reload(ability);
        ApplyForceField(ability);
        // Only units can conjure; the key has no effect on an ability owned by a hero.
        if (ability.isUnitOwner && model.Def.conjureUnit != null)
            generatingSystem.ConjureUnit(model.Def.conjureUnit, ability.ownerEntity);
        ShowUse(ability);
    }

    /// <summary>The ability is no longer being cast. With the last one of its skill the owner is free again.</summary>
    public void ReleaseOwner(Entity entity)
    {
        var owner = abilities.Get(entity).ownerEntity;
        casts.Remove(entity);
        // The list is shared with the stored marker, so removing from it here is enough. Of two
        // abilities, the first to finish leaves one and the owner stays occupied; the second
        // leaves none and the marker goes. An ability that isn't in the list, such as a reaction
        // during another cast, can't free the owner.
        if (ownerCasts.TryGet(owner, out var cast) && cast.castingAbilities.Remove(entity) && cast.castingAbilities.Count == 0)
            ownerCasts.Remove(owner);
    }

    void ApplyBuffs(in AbilityComponent ability, string? buffKey, string? selectorKey, Filter candidates)
    {
        if (buffKey == null)
            return;
        // Published once for the buff, before targets are chosen, so it goes out even if nobody is
        // found to receive the new one.
        if (ability.model.Def.cancelBuffsOnCast)
            buffCancels.Publish(new(buffKey));
        foreach (var target in targets.SelectTargets(ability, selectorKey, candidates))
            buffs.Publish(new(target, ability.ownerEntity, buffKey, ability.heroOwnerGuid, ability.model.BuffStacks));
    }

    void HealHero(in AbilityComponent ability)
    {
        var model = ability.model;
        // The flat part may come from the last hit: 20 plus 0.1 of a hit of 300 gives 50. It is
        // the same for each target.
        var amount = model.HeroHeal + model.HealByHitPercent * model.LastHitDamage;
        if (amount <= 0 && model.HeroHealPercent <= 0)
            return;
        foreach (var target in SelectHeroes(ability, model.Def.healTarget))
        {
            // The bonus depends on the hero healed and raises only the percentage, not the flat
            // amount: 0.2 with a bonus of 0.5 becomes 0.3.
            var percent = model.HeroHealPercent * (1 + model.GetExtraHealPercent(GetHero(target)));
            heroHeals.Publish(new(target, ability.ownerEntity, amount, percent, WithEffect: !model.Cast.disableGenericEffects));
        }
    }

    void HealUnit(in AbilityComponent ability)
    {
        var model = ability.model;
        if (model.UnitHealPercent <= 0 && model.UnitHeal <= 0)
            return;
        foreach (var target in targets.SelectTargets(ability, model.Def.unitHealTarget, targets.LivingUnits))
        {
            if (healths.Get(target).percent >= 1) // a ray to the unhurt would only mislead
                continue;
            unitHeals.Publish(new(target, model.UnitHealPercent, model.AllowHealRevive));
            ShowRay(ability, target);
        }
    }

    /// <summary>
    /// Takes the ability by reference because the count of revives must last beyond this use. With
    /// a limit of 2, the third use that reaches this point does nothing.
    /// </summary>
    void ReviveHero(ref AbilityComponent ability)
    {
        var model = ability.model;
        if (model.HeroReviveHealthPercent <= 0 || ability.revivesCount >= model.Def.revivesCount)
            return;
        var fallen = targets.SelectTargets(ability, model.Def.reviveTarget, targets.FallenHeroes, REVIVE_COUNT);
        // Finding nobody costs no revive, so the count rises only when a request has gone out.
        if (fallen.IsEmpty)
            return;
        foreach (var target in fallen)
            heroRevives.Publish(new(target, model.HeroReviveHealthPercent));
        ability.revivesCount++;
        if (ability.isHeroOwner)
            effects.SpawnAtTargetBody(CoreConstants.Prefabs.OPEN_REVIVE, ability.ownerEntity, GenericEffectSeconds);
    }

    void ReviveUnit(ref AbilityComponent ability)
    {
        var model = ability.model;
        // Checked again although the cast already asked, because another use may have taken the
        // last call before this one took effect.
        if (!AbilityTargetSystem.HasCallsLeft(ability))
            return;
        var fallen = targets.SelectTargets(ability, model.Def.unitReviveTarget, targets.FallenUnits);
        foreach (var target in fallen)
            unitRevives.Publish(new(target, model.UnitReviveHealthPercent));
        // The whole group counts as one call: three units revived together raise the count by one.
        if (!fallen.IsEmpty)
            ability.revivesCount++;
    }

    void GainEnergy(in AbilityComponent ability)
    {
        var model = ability.model;
        if (model.Energy <= 0)
            return;
        foreach (var target in SelectHeroes(ability, model.Def.energyTarget))
        {
            World.Execute(new GainEnergyHeroCommand(GetHero(target).Guid, model.Energy));
            // Switches off only the picture; the energy is given either way.
            if (!model.Cast.disableGenericEffects)
                effects.SpawnAtTargetBody(CoreConstants.Prefabs.GAIN_ENERGY_EFFECT, target, GenericEffectSeconds);
        }
    }

    void Repair(in AbilityComponent ability)
    {
        var model = ability.model;
        if (model.RepairPercent <= 0)
            return;
        // The bonus belongs to the hero whose barricade is repaired, not to the owner: 0.4 with a
        // bonus of 0.25 gives 0.5.
        foreach (var target in SelectHeroes(ability, model.Def.repairTarget))
            repairs.Publish(new(target, model.RepairPercent * (1 + model.GetExtraRepairPercent(GetHero(target)))));
    }

    void Reload(in AbilityComponent ability)
    {
        if (ability.model.ReloadPercent <= 0)
            return;
        // Each target gets the same percentage; unlike healing and repair, no bonus of the hero is
        // applied.
        foreach (var target in SelectHeroes(ability, ability.model.Def.reloadTarget))
            reloads.Publish(new(target, ability.model.ReloadPercent));
    }

    void ApplyForceField(in AbilityComponent ability)
    {
        var model = ability.model;
        if (model.ForceField <= 0 && model.ForceFieldTransferPercent <= 0)
            return;
        foreach (var target in SelectHeroes(ability, model.Def.forceFieldTarget))
        {
            var hero = GetHero(target);
            // Worked out for each hero, since the transferred damage is its own. The bonus covers
            // both parts: 100 plus 0.25 of 400 is 200, and a bonus of 0.1 makes it 220.
            var amount = model.ForceField + hero.TransferedDamage * model.ForceFieldTransferPercent;
            forceFields.Publish(new(target, ability.ownerEntity, amount * (1 + model.GetExtraForceFieldPercent(hero))));
        }
    }

    // Both effects appear at the body.
    void ShowUse(in AbilityComponent ability)
    {
        var cast = ability.model.Cast;
        if (cast.cameraShakeAmplitude > 0)
            shakes.Publish(new(cast.cameraShakeAmplitude, cast.cameraShakeDuration));
        // These effects end after executeEffectTime, unlike those shown during the cast, which
        // have to be destroyed.
        effects.SpawnAtSkin<BodyKey>(cast.bodyEffectOnUse, ability.ownerEntity, cast.executeEffectTime);
        effects.SpawnAtSkin<BodyKey>(cast.weaponEffectOnUse, ability.ownerEntity, cast.executeEffectTime);
        if (cast.tutorialAlertKey != null)
            lessons.TutorialAlert(cast.tutorialAlertKey);
    }

    /// <summary>
    /// Needs a ray in the definition; without one the target is affected with nothing drawn.
    /// </summary>
    void ShowRay(in AbilityComponent ability, Entity target)
    {
        if (ability.model.Def.rayEffect is { } ray)
            rays.Spawn(ability.ownerEntity, target, ray, RaySeconds);
    }

    /// <summary>
    /// Offers living heroes only, which is why ReviveHero selects from the fallen by itself.
    /// </summary>
    ReadOnlySpan<Entity> SelectHeroes(in AbilityComponent ability, string? selectorKey) => targets.SelectTargets(ability, selectorKey, targets.LivingHeroes);

    HeroModel GetHero(Entity entity) => heroes.Get(entity).model;
}
