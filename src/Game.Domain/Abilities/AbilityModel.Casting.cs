using Game.Domain.Boosts;
using Game.Domain.Skills;
using Velmora.ExpressionParser;

namespace Game.Domain.Abilities;

// Who has the ability, when it can be used, and whom it affects. Cooldown and uses change in the saved game without a transaction.
public sealed partial class AbilityModel
{
    readonly Computed<SkillModel> skill;
    readonly Computed<bool> hasConsumeBuffs;
    readonly Computed<bool> canCast;
    readonly Computed<bool> canExecute;
    readonly Atom<float> castTime = new(0);
    readonly Atom<int> reactsChain = new(0);
    readonly Atom<BigDouble> lastHitDamage = new(0);

    public string Guid => Data.Guid;
    public string Key => Def.key;
    public string SkillGuid => Data.SkillGuid.Value;
    public SkillModel Skill => skill.Value;

    /// <summary>The key of the hero or the kind of enemy. It comes from the tables, so it is known before the skills are.</summary>
    public string? OwnerKey => skillDef.heroKey ?? skillDef.unitKey;

    public bool IsHeroOwner => skillDef.heroKey != null;
    public bool IsUnitOwner => skillDef.unitKey != null;
    public int Lvl => Skill.Lvl;
    public BigDouble OwnerDamage => Skill.Damage;
    public BigDouble OwnerHealth => Skill.Health;
    public bool IsActive => Skill.IsActive;

    /// <summary>Whether the owner decides when to use it. Other abilities come along with it or react to what happens.</summary>
    public bool IsActivatable => Def.isActivatable;

    public bool HasCastUnit => CastUnit != null;
    public string? CastUnit => Def.castUnit;
    public string? HeroBuff => Def.heroBuff;
    public string? UnitBuff => Def.unitBuff;
    public string? ProjectileBuff => Def.projectileBuff;
    public bool PreventDeathOnUse => Def.preventDeathOnUse;
    public bool AllowHealRevive => Def.allowHealRevive;

    /// <summary>Whether it reacts only to what its owner does or suffers.</summary>
    public bool ConditionReactOnOwnerOnly => !Def.anyOwner;

    public bool ConditionReactOnExceptOwner => Def.exceptOwner;
    public int TargetsCount => Def.targetsCount.RoundToIntUnsafe();

    public AbilityCastDef Cast { get; }

    /// <summary>Whether the damage is done at once, without anything that flies.</summary>
    public bool UseDirectDamage => Cast.projectile == null;

    /// <summary>The seconds that the cast still takes.</summary>
    public float CastTime
    {
        get => castTime.Value;
        set => castTime.Value = value;
    }

    /// <summary>From 0 to 1. A cast that takes no time is complete at once.</summary>
    public float CastProgress => Cast.castDelay > 0 ? 1 - CastTime / Cast.castDelay : 1;

    /// <summary>The seconds until the ability can be used again.</summary>
    public BigDouble Cooldown
    {
        get => Data.Cooldown.Value;
        set => Data.Cooldown.Value = value;
    }

    public BigDouble MaxCooldown => BigDouble.Max(0, GetParameterValue(AbilityParameter.AbilityCooldown));
    public bool CooldownExpired => Cooldown <= 0;

    /// <summary>How often it was used in this battle.</summary>
    public BigDouble Uses => Data.Uses.Value;

    public bool HasUses => Def.maxUses == 0 || Uses < Def.maxUses;

    /// <summary>Whether there are enough stacks of the buff that the ability uses up.</summary>
    public bool HasConsumeBuffs => hasConsumeBuffs.Value;

    public bool CanCast => canCast.Value;
    public bool CanExecute => canExecute.Value;

    /// <summary>The enemies that the present effect has brought down.</summary>
    public int ActiveKillCount { get; set; }

    /// <summary>How many times in a row the ability has reacted to its own end.</summary>
    public int ReactsChain
    {
        get => reactsChain.Value;
        set => reactsChain.Value = value;
    }

    /// <summary>The damage of the hit that the ability reacted to.</summary>
    public BigDouble LastHitDamage
    {
        get => lastHitDamage.Value;
        set => lastHitDamage.Value = value;
    }

    public BigDouble CalculateUnitFinalDamage(BigDouble baseDamage) => baseDamage * UnitDamage * GetChainMultiplier();

    public BigDouble CalculateHeroFinalDamage(BigDouble baseDamage) => baseDamage * HeroDamage * GetChainMultiplier();

    /// <summary>Finds the selector that chooses whom an effect is for, by its name in the tables.</summary>
    public TargetSelectorDef GetTargetSelector(string? selectorKey) => Def.customSelector ?? TargetSelectors.Get(selectorKey);

    /// <summary>Forgets the battle.</summary>
    internal void LeaveBattle()
    {
        Cooldown = 0;
        Data.Uses.Value = 0;
        ActiveKillCount = 0;
        ReactsChain = 0;
    }

    BigDouble GetChainMultiplier() => ReactsChain < 1 ? 1 : ReactsChain * (1 + ChainBonusDamagePercent);

    bool IsTrue(FormulaPredicate? condition) => condition is not { IsValid: true } || condition.Calc(predicateFormulaContext);

    SkillModel FindSkill() => skillsModel.GetByGuid(SkillGuid);

    bool FindConsumeBuffs()
    {
        if (Def.consumeBuffKey is not { } key)
            return true;
        var stacks = 0;
        foreach (var buff in buffsModel.Active)
            if (buff.Key == key)
                stacks += buff.Stacks;
        return stacks >= Def.consumeBuffStacks;
    }
}
