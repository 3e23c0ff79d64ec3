/*
 * Applies one modifier row for a live buff. The constructor registers the row's boosts once, and
 * from then on isActive switches them: the row's condition must hold and the ability it names must
 * be active. The boosts given to others end when the buff is cancelled, because the buff registers
 * them under its own effects lifetime.
 */
using Game.Domain.Abilities;
using Game.Domain.Boosts;
using Velmora.Boosts;
using Velmora.ExpressionParser;
using static Game.Domain.CoreConstants.Buffs;

namespace Game.Domain.Buffs;

/// <summary>What a buff changes on its target, on whoever gave it, on a weapon or on abilities. It acts while an ability of the buff's owner is unlocked.</summary>
public sealed class BuffModifierModel : BuffModifierBase
{
    readonly AliveBuffModel buff;
    /// <summary>
    /// Null when the row has no valid condition, and Enabled then counts as true.
    /// </summary>
    readonly FormulaContext<int>? conditionCtx;
    readonly Computed<AbilityModel?> ability;
    readonly Computed<bool> isActive;

    internal BuffModifierModel(BuffModifierDef def, AliveBuffModel buff, AppSharedFormulaContext conditions) : base(buff.Lifetime, def, buff.Ctx)
    {
        this.buff = buff;
        if (def.conditionExpression is { IsValid: true })
            conditionCtx = new(Lifetime, conditions);
        ability = new(Lifetime, FindAbility);
        // Without a matching ability this is false, so the row does nothing.
        isActive = new(Lifetime, () => Enabled && Ability is { IsActive: true });
        // Has to come last: it hands out isActive and reads buff through Weapon, and both would
        // still be null earlier.
        RegisterBoosts();
    }

    /// <summary>The ability of the buff's owner that the row names.</summary>
    public AbilityModel? Ability => ability.Value;

    /// <summary>
    /// Falls back to 1, which leaves a product unchanged, while the level falls back to 0.
    /// </summary>
    public BigDouble Power => Ability?.Power ?? 1;
    public int Lvl => Ability?.Lvl ?? 0;
    public bool Enabled => conditionCtx == null || Def.conditionExpression!.Calc(conditionCtx);
    public bool IsActive => isActive.Value;

    /// <summary>Whether others take a part of the damage to the target.</summary>
    public bool TransfersDamage => Def.hero is { damageTransfer: not null } && HeroesBoostPreview.GetValue(HeroParameter.HeroDamageTransferPercent) > 0;

    /// <summary>
    /// A target without a weapon, such as an enemy, yields null, so nothing is registered and the
    /// weapon preview stays empty.
    /// </summary>
    private protected override WeaponBoostsDef? Weapon => buff.TargetWeaponKey == null ? null : Def.weapon;

    private protected override Func<BigDouble>? FindVariable(string name) => name switch
    {
        BuffVariables.POWER => () => Power,
        AbilityLvl => () => Lvl,
        _ => null,
    };

    private protected override void Fill<TParameter>(BoostCollection<TParameter> preview, BoostsBaseDef<TParameter> table) =>
        table.ApplyTo(preview, Lifetime, Ctx, buff.BoostInfo, isActive);

    void RegisterBoosts()
    {
        if (Def.hero is { } hero)
            buff.RegisterHeroBoost(Ctx, hero, isActive);
        if (Def.unit is { } unit)
            buff.RegisterUnitBoost(Ctx, unit, isActive);
        if (Weapon is { } weapon)
            buff.RegisterWeaponBoost(Ctx, weapon, isActive);
        if (Def.heroOwner is { } owner)
            buff.RegisterOwnerHeroBoost(Ctx, owner, isActive);
        // Ability boosts take a test per ability, but the row's state is the same for all of them,
        // so the argument is ignored.
        if (Def is { upgradeAbility: { } upgrade, upgradeAbilityKey: { } abilityKey })
            buff.RegisterAbilityBoost(Ctx, abilityKey, upgrade, _ => IsActive);
    }

    AbilityModel? FindAbility() => buff.OwnerKey is { } ownerKey && Def.abilityKey is { } key ? buff.FindAbility(ownerKey, key) : null;
}
