using Game.Domain.Boosts;
using Game.Domain.Heroes;
using Game.Domain.Units;
using Game.Domain.Weapons;
using Velmora.Boosts;
using Velmora.ExpressionParser;

namespace Game.Domain.Buffs;

/// A row of the modifier table with its effects on the target as screens list them.
public abstract class BuffModifierBase(Lifetime lifetime, BuffModifierDef def, FormulaContext<BigDouble> buffCtx) : IHasLifetime
{
    /// The name by which formulas ask for the level of the row's ability.
    protected const string AbilityLvl = "t";

    public Lifetime Lifetime => lifetime;
    public BuffModifierDef Def => def;
    public BoostCollection<HeroParameter> HeroesBoostPreview { get; } = new(lifetime, HeroModel.GetBoostOutputType);
    public BoostCollection<UnitParameter> UnitsBoostPreview { get; } = new(lifetime, AliveUnitModel.GetBoostOutputType);
    public BoostCollection<WeaponParameter> WeaponsBoostPreview { get; } = new(lifetime, WeaponModel.GetBoostOutputType);

    /// What the formulas of the row read: all that the buff knows, and some more.
    protected FormulaContext<BigDouble> Ctx { get; } = new(lifetime, buffCtx);

    private protected void RegisterPreview<TParameter>(
        BoostCollection<TParameter> preview, BoostsBaseDef<TParameter>? table, BoostInfo info, Computed<bool>? enabled = null) where TParameter : struct, Enum =>
        table?.ApplyTo(preview, Lifetime, Ctx, info, enabled);
}
