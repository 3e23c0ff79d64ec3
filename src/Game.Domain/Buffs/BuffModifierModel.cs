using Game.Domain.Abilities;
using Game.Domain.Boosts;
using Velmora.ExpressionParser;
using static Game.Domain.CoreConstants.Buffs;

namespace Game.Domain.Buffs;

/// What a buff changes on its target, on whoever gave it, on a weapon or on abilities. It acts while an ability of the buff's owner is unlocked.
public sealed class BuffModifierModel : BuffModifierBase
{
    readonly AliveBuffModel buff;
    readonly FormulaContext<int> conditionCtx;
    readonly Computed<AbilityModel?> ability;
    readonly Computed<bool> isActive;

    internal BuffModifierModel(BuffModifierDef def, AliveBuffModel buff, AppSharedFormulaContext conditions) : base(buff.Lifetime, def, buff.Ctx)
    {
        this.buff = buff;
        conditionCtx = new(Lifetime, conditions);
        ability = new(Lifetime, FindAbility);
        isActive = new(Lifetime, () => Enabled && Ability is { IsActive: true });
        Ctx.RegisterVariable(BuffVariables.POWER, () => Power);
        Ctx.RegisterVariable(AbilityLvl, () => Lvl);
        RegisterBoosts();
    }

    /// The ability of the buff's owner that the row names.
    public AbilityModel? Ability => ability.Value;

    public BigDouble Power => Ability?.Power ?? 1;
    public int Lvl => Ability?.Lvl ?? 0;
    public bool Enabled => Def.conditionExpression is not { IsValid: true } condition || condition.Calc(conditionCtx);
    public bool IsActive => isActive.Value;

    public BigDouble GetHeroBoostParameterValue(HeroParameter parameter) => Def.hero == null ? 0 : HeroesBoostPreview.GetValue(parameter);

    void RegisterBoosts()
    {
        var info = BoostInfos.Buff(buff.Key);
        if (Def.hero is { } hero)
        {
            buff.RegisterHeroBoost(Ctx, hero, info, _ => IsActive);
            RegisterPreview(HeroesBoostPreview, hero, info, isActive);
        }
        if (Def.unit is { } unit)
        {
            buff.RegisterUnitBoost(Ctx, unit, info, _ => IsActive);
            RegisterPreview(UnitsBoostPreview, unit, info, isActive);
        }
        if (Def.weapon is { } weapon && buff.TargetWeaponKey != null)
        {
            buff.RegisterWeaponBoost(Ctx, weapon, info, isActive);
            RegisterPreview(WeaponsBoostPreview, weapon, info, isActive);
        }
        if (Def.heroOwner is { } owner)
            buff.RegisterOwnerHeroBoost(Ctx, owner, info, _ => IsActive);
        if (Def is { upgradeAbility: { } upgrade, upgradeAbilityKey: { } abilityKey })
            buff.RegisterAbilityBoost(Ctx, abilityKey, upgrade, info, _ => IsActive);
    }

    AbilityModel? FindAbility() => buff.OwnerKey is { } ownerKey && Def.abilityKey is { } key ? buff.FindAbility(ownerKey, key) : null;
}
