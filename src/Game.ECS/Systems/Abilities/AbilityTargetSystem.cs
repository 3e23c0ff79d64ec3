/*
 * Answers, on request, whom an ability affects and where its cast is aimed. A caller passes a
 * selector key and one of the filters built in OnAwake; the selector then yields the caster, a
 * special target, the segments of the caster, or a list of candidates that is filtered, ranked and
 * cut to size. Aim uses the same path with a count of one. All selections share a single list, so
 * a caller must be done with one result before it asks for the next.
 */
using System.Runtime.InteropServices;
using Game.Domain.Definitions;
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Common;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Units;
using Game.ECS.Components.Weapons;
using Velmora.Numerics;
using static Game.Domain.CoreConstants.TargetSelectorSpecialKeys;

namespace Game.ECS.Systems.Abilities;

/// <summary>Finds the targets of an ability. Civilians are never among them.</summary>
public sealed class AbilityTargetSystem : SystemBase
{
    // The point "ahead" for heroes, seen from the hero, and for enemies, in the world.
    static readonly Vector3 AheadOfHero = new(0, 0.5f, 12);
    static readonly Vector3 HeroesWorldPos = new(0, 0, -6);

    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitDeadMarker> deadUnits;
    [Inject] readonly ComponentStore<PositionComponent> positions;
    [Inject] readonly ComponentStore<TransformComponent> transforms;
    [Inject] readonly ComponentStore<WeaponComponent> weapons;
    [Inject] readonly ComponentStore<HealthProviderComponent> healths;
    [Inject] readonly ComponentStore<DamageProviderComponent> damages;

    /// <summary>
    /// Reused by each selection to avoid a new list every time. The spans handed out look straight
    /// into it, so the next Clear and Add overwrite what they show.
    /// </summary>
    readonly List<Entity> targets = [];
    /// <summary>
    /// Units that are part of another unit; the SEGMENTS selector searches these.
    /// </summary>
    Filter unitChildrenFilter;

    public Filter LivingHeroes { get; private set; }
    public Filter FallenHeroes { get; private set; }
    public Filter LivingUnits { get; private set; }

    /// <summary>The fallen enemies that can be revived, bosses too. Riders are revived with their carrier, and nothing is left of a kamikaze.</summary>
    public Filter FallenUnits { get; private set; }

    public override void OnAwake()
    {
        LivingHeroes = World.Filter.With<HeroComponent>().Without<HeroDeadMarker>().Build();
        FallenHeroes = World.Filter.With<HeroComponent>().With<HeroDeadMarker>().Build();
        LivingUnits = World.Filter.LivingOpponent().Build();
        FallenUnits = World.Filter.Opponent().With<UnitDeadMarker>().Without<UnitChildMarker>().Without<UnitKamikazeMarker>().Build();
        unitChildrenFilter = World.Filter.With<UnitComponent>().With<UnitChildMarker>().Build();
    }

    /// <summary>
    /// Nothing is done per frame; the work happens when other systems ask.
    /// </summary>
    public override void OnUpdate(float deltaTime) { }

    /// <summary>Whether anybody of the other side is still standing.</summary>
    public bool HasOpponents(in AbilityComponent ability) => !(ability.isHeroOwner ? LivingUnits : LivingHeroes).IsEmpty;

    /// <summary>Whether an enemy's ability has revivals left.</summary>
    public static bool HasCallsLeft(in AbilityComponent ability) =>
        ability.isUnitOwner && ability.model.UnitReviveHealthPercent > 0 && ability.revivesCount < ability.model.Def.revivesCount;

    /// <summary>The target and the point that a cast which begins now is aimed at.</summary>
    public AbilityCastMarker Aim(in AbilityComponent ability)
    {
        var model = ability.model;
        // Stays invalid if the cast is not aimed, does no damage or finds nobody. Damage to heroes
        // is looked at first, so an ability that harms both sides aims at a hero.
        var target = Entity.Invalid;
        if (model.Cast.aimCast && model.HeroDamage > 0)
            target = SelectFirst(ability, model.Def.heroDamageTarget, LivingHeroes);
        else if (model.Cast.aimCast && model.UnitDamage > 0)
            target = SelectFirst(ability, model.Def.damageTarget, LivingUnits);
        // With targetAtAheadPos the entity is still kept as target, but the position points ahead
        // and not at it.
        return new() { targetEntity = target, aimPosition = model.Cast.targetAtAheadPos ? GetAhead(ability) : positions.Get(target).position };
    }

    /// <summary>Selects as many candidates as the ability takes. The result is valid until the next selection.</summary>
    public ReadOnlySpan<Entity> SelectTargets(in AbilityComponent ability, string? selectorKey, Filter candidates) =>
        SelectTargets(ability, selectorKey, candidates, ability.model.TargetsCount);

    /// <summary>
    /// The cases are tried in order, and only the plain selector uses the candidates and the count.
    /// The caster, the segments and special targets ignore both, so a result may be longer than the
    /// count.
    /// </summary>
    public ReadOnlySpan<Entity> SelectTargets(in AbilityComponent ability, string? selectorKey, Filter candidates, int count)
    {
        var selector = ability.model.GetTargetSelector(selectorKey);
        targets.Clear();
        if (selector.onlyCaster)
            targets.Add(ability.ownerEntity);
        else if (selector.specialTarget == SEGMENTS)
            CollectSegments(ability.ownerEntity);
        else if (selector.specialTarget == null)
            Collect(selector, ability.ownerEntity, candidates, count);
        else if (GetSpecialTarget(ability, selector.specialTarget) is var special && World.IsLive(special))
            targets.Add(special);
        return CollectionsMarshal.AsSpan(targets);
    }

    /// <summary>
    /// Ranking happens before the cut to one, so this is the best candidate by the selector's
    /// parameter, or a random one if the selector shuffles.
    /// </summary>
    Entity SelectFirst(in AbilityComponent ability, string? selectorKey, Filter candidates) =>
        SelectTargets(ability, selectorKey, candidates, 1) is [var first, ..] ? first : Entity.Invalid;

    Vector3 GetAhead(in AbilityComponent ability) => ability.isHeroOwner ? transforms.Get(ability.ownerEntity).transform.Point(AheadOfHero) : HeroesWorldPos;

    /// <summary>
    /// Segments are found through their link to the parent. They come in filter order, without a
    /// check of distance or rank.
    /// </summary>
    void CollectSegments(Entity owner)
    {
        foreach (var entity in unitChildrenFilter)
            if (units.Get(entity).parentEntity == owner)
                targets.Add(entity);
    }

    /// <summary>
    /// The guard belongs to PARENT alone: the owner must be a unit that is not dead, and its parent
    /// must not be marked dead. If the guard fails, the key falls through to Invalid. Remembered
    /// targets may be long gone, which is why the caller tests the result with IsLive.
    /// </summary>
    Entity GetSpecialTarget(in AbilityComponent ability, string key) => key switch
    {
        PARENT when units.TryGet(ability.ownerEntity, out var unit) && !unit.model.IsDead && !deadUnits.Has(unit.parentEntity) => unit.parentEntity,
        LAST_BARRICADE_DESTROYED => ability.targetHeroBarricadeDestroyed,
        LAST_BARRICADE_REPAIRED => ability.targetHeroBarricadeRepaired,
        LAST_UNIT_DAMAGE_DEALER => ability.targetUnitLastDamageDealer,
        _ => Entity.Invalid,
    };

    /// <summary>
    /// Builds the sorted list by inserting each admitted candidate at its place, then cuts it. The
    /// caster is added last, so it is neither ranked nor shuffled.
    /// </summary>
    void Collect(TargetSelectorDef selector, Entity caster, Filter candidates, int count)
    {
        foreach (var entity in candidates)
            if (Admits(selector, caster, entity))
                targets.Insert(FindPlace(selector, entity), entity);
        // Shuffled before the cut, so that chance decides who is chosen and not just the order.
        // This discards the ranking.
        if (selector.random)
            RandomUtils.Source.Shuffle(CollectionsMarshal.AsSpan(targets));
        // One place is kept for the caster: with a count of 3 and five candidates, two stay and
        // the caster makes three. The clamp stops SetCount from growing the list with entries
        // nobody set, and turns a count of 0 less the caster into 0 and not -1.
        CollectionsMarshal.SetCount(targets, Math.Clamp(selector.includeCaster ? count - 1 : count, 0, targets.Count));
        if (selector.includeCaster)
            targets.Add(caster);
    }

    bool Admits(TargetSelectorDef selector, Entity caster, Entity entity)
    {
        // With includeCaster the caster is kept out here because Collect adds it at the end;
        // otherwise it could appear twice.
        if (entity == caster && (selector.excludeCaster || selector.includeCaster))
            return false;
        // A candidate exactly at maxDistance is still in range.
        if (Vector3.Distance(positions.Get(entity).position, positions.Get(caster).position) > selector.maxDistance)
            return false;
        // The weapon type restricts only candidates that have a weapon; others pass. Enum.Parse
        // throws if the selector names an unknown type.
        return selector.weaponType == null || !weapons.Has(entity) || weapons.Get(entity).model.WeaponType == Enum.Parse<WeaponType>(selector.weaponType);
    }

    // The targets are sorted by rank; equal ones stay in the order in which they came.
    int FindPlace(TargetSelectorDef selector, Entity entity)
    {
        // Walks back from the end past each strictly greater rank. For ranks 1, 3, 3, 5 a new 3
        // passes only the 5 and lands at index 3, behind its equals.
        var rank = GetRank(selector, entity);
        var place = targets.Count;
        while (place > 0 && GetRank(selector, targets[place - 1]) > rank)
            place--;
        return place;
    }

    /// <summary>
    /// Lower ranks come first, so a descending order is made by negation: damage 50 and 20 become
    /// -50 and -20, and 50 leads. Without a known parameter all rank 0 and keep the order of the
    /// filter.
    /// </summary>
    BigDouble GetRank(TargetSelectorDef selector, Entity entity)
    {
        var value = selector.parameter switch
        {
            TargetSelectorParameter.Health => healths.Get(entity).percent,
            TargetSelectorParameter.Damage => damages.Get(entity).damage,
            _ => 0,
        };
        return selector.byDescending ? -value : value;
    }
}
