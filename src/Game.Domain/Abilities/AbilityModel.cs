/*
 * Turns the table rows of an ability into two sets of numbers: live ones in Boosts and described
 * ones in the preview collections. The constructor builds the empty collections, the formula
 * contexts and the cast conditions; Initialize then registers the rows, and further boosts can
 * join through RegisterBoost. The number properties read Boosts through GetParameterValue, so they
 * follow whatever is registered at the time. Formulas read the level, the owner's strength, the
 * uses and the reaction chain through delegates, and the previews differ in taking PreviewLvl and
 * a constant power.
 */
using Game.Domain.Boosts;
using Game.Domain.Buffs;
using Game.Domain.Heroes;
using Game.Domain.Skills;
using Game.Domain.Units;
using Velmora.Boosts;
using Velmora.ExpressionParser;
using static Game.Domain.Boosts.AbilityParameter;

namespace Game.Domain.Abilities;

/// <summary>One thing that a skill does. Its numbers follow from the tables, the level and strength of the owner, and whatever boosts it.</summary>
public sealed partial class AbilityModel : Model<AbilityDef, AbilityData>
{
    /// <summary>
    /// The constructor doesn't set these two. FindSkill and FindConsumeBuffs use them, and the
    /// constructor only hands those methods on as delegates.
    /// </summary>
    [Inject] readonly SkillsModel skillsModel;
    [Inject] readonly AliveBuffsModel buffsModel;

    /// <summary>
    /// A view of Boosts by tag, for bonuses that depend on a hero's role or weapon or on the kind
    /// of unit. It holds no rows of its own: what goes into Boosts is what it can find.
    /// </summary>
    readonly TaggedBoostCollection<AbilityParameter> taggedBoosts;
    readonly FormulaContext<BigDouble> previewFormulaContext;
    /// <summary>
    /// What IsTrue evaluates the cast and execute conditions with. It gets none of the variables
    /// that CreateContext registers, such as n or power.
    /// </summary>
    readonly FormulaContext<int> predicateFormulaContext;
    /// <summary>
    /// Kept beside the skill model so that the owner's key can be told from the tables alone,
    /// without looking up the skill.
    /// </summary>
    readonly SkillDef skillDef;
    /// <summary>
    /// 0 except while a description is worked out: AbilityArguments.Find sets it and puts it back
    /// to 0 in a finally block. It is an Atom so that what was computed from PreviewLvl follows the
    /// change.
    /// </summary>
    readonly Atom<int> previewLvlIncrement = new(0);

    public AbilityModel(
        Lifetime lifetime, AbilityDef def, AbilityData data, AppSharedNumberFormulaContext numberFormulas, AppSharedFormulaContext formulas,
        LookupCollection<SkillDef> skillDefs, LookupCollection<AbilityCastDef> castDefs)
        : base(lifetime, def, data)
    {
        // AbilitiesModel leaves out rows whose skill or cast is unknown before any model is made,
        // so both lookups rely on that filter.
        skillDef = skillDefs.Get(def.skillKey);
        Cast = castDefs.Get(def.cast);

        Boosts = new(lifetime, GetBoostOutputType);
        PreviewBoosts = new(lifetime, GetBoostOutputType);
        PreviewBuffBoosts = new(lifetime);
        // Has to come after Boosts is assigned, because it takes the collection itself and not a
        // delegate.
        taggedBoosts = new(Boosts, BoostInfos.GetMatchTargets);

        // Power is itself read from Boosts, so a row that raises AbilityExtraPower must not use
        // the variable power in its formula: the value would depend on itself.
        FormulaContext = CreateContext(numberFormulas, () => Lvl, () => Power);
        // Power stays 1 here, so extra power doesn't change what descriptions say. Damage, health,
        // uses and chain are still the present ones; only the level can look ahead.
        previewFormulaContext = CreateContext(numberFormulas, () => PreviewLvl, static () => 1);
        predicateFormulaContext = new(lifetime, formulas);

        skill = new(lifetime, FindSkill);
        hasConsumeBuffs = new(lifetime, FindConsumeBuffs);
        // The buffs are checked first, and the condition is evaluated only if there are enough
        // stacks. A condition that is missing or not valid counts as met.
        canCast = new(lifetime, () => HasConsumeBuffs && IsTrue(def.castConditionExpression));
        // Doesn't ask for the buffs that the ability uses up, unlike canCast.
        canExecute = new(lifetime, () => IsTrue(def.executeConditionExpression));
    }

    /// <summary>What the formulas of the ability read, also those that boost others.</summary>
    public FormulaContext<BigDouble> FormulaContext { get; }

    public BoostCollection<AbilityParameter> Boosts { get; }

    /// <summary>How many levels ahead descriptions look.</summary>
    public int PreviewLvlIncrement
    {
        get => previewLvlIncrement.Value;
        set => previewLvlIncrement.Value = value;
    }

    /// <summary>
    /// With the skill at level 4 and a description wanted for level 6, the increment is 2 and this
    /// gives 6. With no increment it equals Lvl.
    /// </summary>
    public int PreviewLvl => Lvl + PreviewLvlIncrement;

    /// <summary>What descriptions tell: what the tables give the ability, and what it gives to others.</summary>
    public BoostCollection<AbilityParameter> PreviewBoosts { get; }

    /// <summary>What descriptions tell of the buffs that the ability improves.</summary>
    public BoostCollection<BuffParameter> PreviewBuffBoosts { get; }

    /// <summary>A factor that the formulas of the ability can read.</summary>
    public BigDouble Power => 1 + GetParameterValue(AbilityExtraPower);

    /// <summary>As a multiple of the owner's damage, like all damage of abilities.</summary>
    public BigDouble UnitDamage => GetParameterValue(AbilityDamage);

    /// <summary>As a share of the health of whoever is hit.</summary>
    public BigDouble UnitPercentDamage => GetParameterValue(AbilityUnitPercentDamage);

    public BigDouble HeroDamage => GetParameterValue(AbilityHeroDamage);
    public BigDouble HeroPercentDamage => GetParameterValue(AbilityHeroPercentDamage);
    public float DamageRadius => GetParameterValue(AbilityDamageArea).ToFloatUnsafe();
    public BigDouble BarricadeDamage => GetParameterValue(AbilityBarricadeDamage);

    public BigDouble HeroHeal => GetParameterValue(AbilityHeal);
    public BigDouble HeroHealPercent => GetParameterValue(AbilityHealPercent);

    /// <summary>As a share of the damage of the shot that the ability reacted to.</summary>
    public BigDouble HealByHitPercent => GetParameterValue(AbilityHealByHitPercent);

    public BigDouble HeroReviveHealthPercent => GetParameterValue(AbilityReviveHealthPercent);
    public BigDouble UnitHeal => GetParameterValue(AbilityUnitHeal);
    public BigDouble UnitHealPercent => GetParameterValue(AbilityUnitHealPercent);
    public BigDouble UnitReviveHealthPercent => GetParameterValue(AbilityUnitRevivePercent);
    public BigDouble RepairPercent => GetParameterValue(AbilityRepairPercent);
    public BigDouble ReloadPercent => GetParameterValue(AbilityReloadPercent);
    public BigDouble Energy => GetParameterValue(AbilityEnergy);
    public BigDouble ForceField => GetParameterValue(AbilityForceField);

    /// <summary>The share of damage taken for others that becomes force field.</summary>
    public BigDouble ForceFieldTransferPercent => GetParameterValue(AbilityForceFieldTransferPercent);

    /// <summary>
    /// Counts the one shot that Initialize registers for every ability, plus what boosts add.
    /// </summary>
    public int ShotsCount => GetParameterValue(AbilityShotsCount).RoundToIntUnsafe();
    /// <summary>
    /// Raised to 1 before it is rounded, so a value of 0 still gives one stack. AbilityArguments
    /// applies the same minimum to the preview.
    /// </summary>
    public int BuffStacks => BigDouble.Max(1, GetParameterValue(AbilityBuffStacks)).RoundToIntUnsafe();
    public float ExtraCastSpeedPercent => GetParameterValue(AbilityExtraCastSpeedPercent).ToFloatUnsafe();
    public float ExtraProjectileSpeedPercent => GetParameterValue(AbilityExtraProjectileSpeedPercent).ToFloatUnsafe();
    public float ExtraProjectileDamagePercent => GetParameterValue(AbilityExtraProjectileDamagePercent).ToFloatUnsafe();
    public int ProjectilesBouncesCount => GetParameterValue(AbilityProjectileBouncesCount).RoundToIntUnsafe();
    public float ProjectileBouncesDamagePercent => GetParameterValue(AbilityProjectileBounceDamagePercent).ToFloatUnsafe();

    /// <summary>Whether projectiles bounce only off targets that they kill.</summary>
    public bool ProjectileBounceOnDeath => GetParameterValue(AbilityProjectileBounceOnDeath) > 0;

    /// <summary>How often the ability may react to its own end.</summary>
    public int ChainReacts => GetParameterValue(AbilityChainReacts).RoundToIntUnsafe();

    /// <summary>
    /// Used by GetChainMultiplier: at 0.2, a chain of 3 multiplies damage by 3 * (1 + 0.2) = 3.6.
    /// Before the first reaction the multiplier is 1 and this has no effect.
    /// </summary>
    public BigDouble ChainBonusDamagePercent => GetParameterValue(AbilityChainBonusDamagePercent);

    // When the ability reacts: every so many hits or shots, below some health, after so many kills.
    public int ConditionShotHits => GetParameterValue(AbilityConditionShotHits).RoundToIntUnsafe();
    public int ConditionShotCriticalHits => GetParameterValue(AbilityConditionShotCriticalHits).RoundToIntUnsafe();
    public int ConditionShots => GetParameterValue(AbilityConditionShots).RoundToIntUnsafe();
    public float ConditionHealthPercent => GetParameterValue(AbilityConditionHealthPercent).ToFloatUnsafe();
    public float ConditionKillCount => GetParameterValue(AbilityConditionKillCount).ToFloatUnsafe();
    /// <summary>
    /// Asks whether a boost is registered, not how large it is, so that having no such condition
    /// differs from having a count of 0.
    /// </summary>
    public bool HasKillCountCondition => Boosts.HasAnyBoost(AbilityConditionKillCount);

    // How likely it reacts, from 0 to 1.
    public BigDouble ReactOnHeroDamageChance => GetParameterValue(AbilityReactOnHeroDamageChance);
    public BigDouble ReactOnShotChance => GetParameterValue(AbilityReactOnShotChance);
    public BigDouble ReactOnShotHitChance => GetParameterValue(AbilityReactOnShotHitChance);
    public BigDouble ReactOnOutOfAmmoChance => GetParameterValue(AbilityReactOnOutOfAmmoChance);
    public BigDouble ReactOnCooldownChance => GetParameterValue(AbilityReactOnCooldownChance);
    public BigDouble ReactOnLethalDamageChance => GetParameterValue(AbilityReactOnLethalDamageChance);
    public BigDouble ReactOnDeathChance => GetParameterValue(AbilityReactOnDeathChance);
    public BigDouble ReactOnActiveCastChance => GetParameterValue(AbilityReactOnActiveCastChance);
    public BigDouble ReactOnBarricadeDestroyedChance => GetParameterValue(AbilityReactOnBarricadeDestroyedChance);
    public BigDouble ReactOnBarricadeRepairedChance => GetParameterValue(AbilityReactOnBarricadeRepairedChance);
    /// <summary>
    /// A number of bounces and not a chance, so GetBoostOutputType lists it with the plain values.
    /// </summary>
    public int ReactOnBounceCount => GetParameterValue(AbilityReactOnBouncesCount).RoundToIntUnsafe();
    public BigDouble ReactOnBuffExpiredChance => GetParameterValue(AbilityReactOnBuffExpiredChance);
    public BigDouble ReactOnEffectFinishChance => GetParameterValue(AbilityReactOnEffectFinishChance);
    public BigDouble ReactOnProjectileDestroyedChance => GetParameterValue(AbilityReactOnProjectileDestroyedChance);
    public BigDouble ReactOnUnitDeathChance => GetParameterValue(AbilityReactOnUnitDeathChance);
    public BigDouble ReactOnUnitJumpFinishChance => GetParameterValue(AbilityReactOnUnitJumpFinishChance);
    public BigDouble ReactModifyShotChance => GetParameterValue(AbilityReactModifyShotChance);

    /// <summary>
    /// Percent is the fallback, so a new parameter that is a plain amount must be listed here. The
    /// first arm compares enum positions: whatever is declared with a higher value than
    /// AbilityReactModifyShotChance comes out as a plain value without being listed.
    /// </summary>
    public static BoostOutputType GetBoostOutputType(AbilityParameter parameter) => parameter switch
    {
        < 0 or > AbilityReactModifyShotChance => BoostOutputType.Value,
        AbilityDamageArea or AbilityBarricadeDamage or AbilityHeal or AbilityForceField or AbilityProjectileBounceOnDeath
            or AbilityProjectileBouncesCount or AbilityChainReacts or AbilityCooldown or AbilityShotsCount or AbilityBuffStacks or AbilityUnitHeal
            or AbilityConditionShotHits or AbilityConditionShotCriticalHits or AbilityConditionShots or AbilityConditionKillCount
            or AbilityReactOnBouncesCount => BoostOutputType.Value,
        _ => BoostOutputType.Percent,
    };

    public override void Initialize()
    {
        base.Initialize();
        // Goes only into Boosts, not into the preview. If a row adds 2 shots, the ability fires 3
        // while its description is given 2.
        Boosts.RegisterAdditiveValue(Lifetime, AbilityShotsCount, 1, BoostInfos.Initial);
        RegisterOwnBoosts(Def.baseBoosts, BoostInfos.Initial);
        RegisterOwnBoosts(Def.baseReactBoosts, BoostInfos.Initial);
        // The meta rows go only into the previews. They never change the ability's own live
        // numbers.
        RegisterPreview(PreviewBoosts, Def.metaBoosts);
        RegisterPreview(PreviewBoosts, Def.metaReactBoosts);
        RegisterPreview(PreviewBuffBoosts, Def.metaBuffBoosts);
        // The tag travels in the BoostInfo, which is how taggedBoosts can match these rows to a
        // hero or a unit later.
        foreach (var (tag, boostsDef) in Def.tagBase)
            RegisterOwnBoosts(boostsDef, BoostInfos.Skill(Key, tag));
    }

    public BigDouble GetParameterValue(AbilityParameter parameter) => Boosts.GetValue(parameter);

    /// <summary>Lets the boosts of a row act on the ability until the lifetime ends.</summary>
    public void RegisterBoost(
        Lifetime lifetime, BoostsBaseDef<AbilityParameter> table, FormulaContext<BigDouble> ctx, BoostInfo info, Computed<bool>? enabled = null) =>
        table.ApplyTo(Boosts, lifetime, ctx, info, enabled);

    /// <summary>What the ability gives a hero for their role and their type of weapon. Boosts without a tag count once.</summary>
    public BigDouble GetTaggedHeroParameter(HeroModel hero, AbilityParameter parameter) =>
        taggedBoosts.Get(parameter, hero.BoostRoleTag) + taggedBoosts.Get(parameter, hero.BoostWeaponTag) - taggedBoosts.Get(parameter, BoostTag.None);

    /// <summary>
    /// Suppose untagged boosts give 0.1, the role 0.2 and the weapon 0.05. The two tagged lookups
    /// give 0.3 and 0.15, each with the untagged 0.1 in it; taking that away once leaves 0.35.
    /// </summary>
    public BigDouble GetExtraRepairPercent(HeroModel hero) => GetTaggedHeroParameter(hero, AbilityExtraRepairPercent);

    public BigDouble GetExtraHealPercent(HeroModel hero) => GetTaggedHeroParameter(hero, AbilityExtraHealPercent);

    public BigDouble GetExtraForceFieldPercent(HeroModel hero) => GetTaggedHeroParameter(hero, AbilityExtraForceFieldPercent);

    /// <summary>
    /// A unit is looked up by a single tag, so untagged boosts can't be counted twice and nothing
    /// is subtracted.
    /// </summary>
    public BigDouble GetExtraDamagePercent(AliveUnitModel unit) => taggedBoosts.Get(AbilityExtraDamagePercent, unit.BoostTag);

    /// <summary>
    /// The names registered here are what formulas in the tables are written with, so renaming one
    /// breaks the rows that use it. Each value is a delegate, read when a formula needs it and not
    /// when the context is made.
    /// </summary>
    FormulaContext<BigDouble> CreateContext(AppSharedNumberFormulaContext formulas, Func<BigDouble> lvl, Func<BigDouble> power)
    {
        var ctx = new FormulaContext<BigDouble>(Lifetime, formulas);
        ctx.RegisterVariable("n", lvl);
        ctx.RegisterVariable("dmg", () => OwnerDamage);
        ctx.RegisterVariable("health", () => OwnerHealth);
        ctx.RegisterVariable("uses", () => Uses);
        ctx.RegisterVariable("chain", () => ReactsChain);
        ctx.RegisterVariable("power", power);
        return ctx;
    }

    /// <summary>
    /// Registers one row twice: live with the real level and power, and for descriptions with the
    /// preview context. Without a row it does nothing.
    /// </summary>
    void RegisterOwnBoosts(AbilityBoostsDef? boostsDef, BoostInfo info)
    {
        if (boostsDef != null)
            RegisterBoost(Lifetime, boostsDef, FormulaContext, info);
        // The info isn't passed on: RegisterPreview enters everything as Initial, so the preview
        // holds tagged rows without their tag.
        RegisterPreview(PreviewBoosts, boostsDef);
    }

    /// <summary>
    /// Accepts a missing row and then registers nothing, so Initialize can pass optional rows
    /// unchecked. The type parameter lets it serve both ability and buff previews.
    /// </summary>
    void RegisterPreview<TParameter>(BoostCollection<TParameter> boosts, BoostsBaseDef<TParameter>? boostsDef) where TParameter : struct, Enum =>
        boostsDef?.ApplyTo(boosts, Lifetime, previewFormulaContext, BoostInfos.Initial);
}
