using Game.Domain.Boosts;
using Velmora.Boosts;
using Velmora.ExpressionParser;

namespace Game.Domain.Weapons;

public sealed class WeaponsModel(Lifetime lifetime, LookupCollection<WeaponDef> defs, GameData gameData)
    : KeyedSingleInstanceModel<WeaponDef, WeaponData, WeaponModel>(lifetime, defs, gameData.Weapons.Lookup)
{
    /// <summary>Lets the boosts of a row act on a weapon until the lifetime ends, while the condition holds.</summary>
    public void RegisterBoost(
        string? key, Lifetime lifetime, WeaponBoostsDef table, FormulaContext<BigDouble> ctx, BoostInfo info, Func<WeaponModel, bool> stateEnabled) =>
        ProcessEachWithKey(lifetime, key, weapon => weapon.RegisterBoost(
            lifetime, table, ctx, info, new Computed<bool>(lifetime, () => stateEnabled(weapon))));
}
