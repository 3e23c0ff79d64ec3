using Game.Domain.Boosts;
using Game.Domain.Heroes;
using Game.Domain.Units;
using Game.Domain.Weapons;
using Velmora.Boosts;
using Velmora.ExpressionParser;

namespace Game.Domain.Buffs;

/// <summary>A row of the modifier table with its effects on the target as screens list them. Those are made when a screen asks: a battle has hundreds of buffs.</summary>
public abstract class BuffModifierBase : IHasLifetime
{
    /// <summary>The name by which formulas ask for the level of the row's ability.</summary>
    protected const string AbilityLvl = "t";

    BoostCollection<HeroParameter>? heroesBoostPreview;
    BoostCollection<UnitParameter>? unitsBoostPreview;
    BoostCollection<WeaponParameter>? weaponsBoostPreview;

    private protected BuffModifierBase(Lifetime lifetime, BuffModifierDef def, FormulaContext<BigDouble> buffCtx)
    {
        (Lifetime, Def) = (lifetime, def);
        Ctx = new(lifetime, buffCtx, FindVariable);
    }

    public Lifetime Lifetime { get; }
    public BuffModifierDef Def { get; }
    public BoostCollection<HeroParameter> HeroesBoostPreview => heroesBoostPreview ??= CreatePreview(Def.hero, HeroModel.GetBoostOutputType);
    public BoostCollection<UnitParameter> UnitsBoostPreview => unitsBoostPreview ??= CreatePreview(Def.unit, AliveUnitModel.GetBoostOutputType);
    public BoostCollection<WeaponParameter> WeaponsBoostPreview => weaponsBoostPreview ??= CreatePreview(Weapon, WeaponModel.GetBoostOutputType);

    /// <summary>What the formulas of the row read: all that the buff knows, and some more.</summary>
    protected FormulaContext<BigDouble> Ctx { get; }

    private protected virtual WeaponBoostsDef? Weapon => Def.weapon;

    /// <summary>What the row's formulas know beyond the buff's.</summary>
    private protected abstract Func<BigDouble>? FindVariable(string name);

    private protected abstract void Fill<TParameter>(BoostCollection<TParameter> preview, BoostsBaseDef<TParameter> table) where TParameter : struct, Enum;

    BoostCollection<TParameter> CreatePreview<TParameter>(BoostsBaseDef<TParameter>? table, Func<TParameter, BoostOutputType> outputTypeSelector)
        where TParameter : struct, Enum
    {
        var preview = new BoostCollection<TParameter>(Lifetime, outputTypeSelector);
        if (table != null)
            Fill(preview, table);
        return preview;
    }
}
