/*
 * Chooses how a parameter is shown, with one overload each for heroes, weapons and units. The hero
 * and weapon overloads answer Percent for a few named parameters and leave the rest to the model;
 * units have no such exceptions.
 */
using Game.Domain.Boosts;
using Game.Domain.Heroes;
using Game.Domain.Units;
using Game.Domain.Weapons;
using Velmora.Boosts;

namespace Game.UI.Widgets.Stats;

/// How players read a parameter. A few shares are reckoned like plain numbers.
static class StatOutput
{
    public static BoostOutputType Of(HeroParameter parameter) =>
        parameter == HeroParameter.HeroExtraHealthRegenMul ? BoostOutputType.Percent : HeroModel.GetBoostOutputType(parameter);

    public static BoostOutputType Of(WeaponParameter parameter) =>
        parameter is WeaponParameter.WeaponDamageMultiplier or WeaponParameter.WeaponDamageMaxMultiplier
            ? BoostOutputType.Percent
            : WeaponModel.GetBoostOutputType(parameter);

    public static BoostOutputType Of(UnitParameter parameter) => AliveUnitModel.GetBoostOutputType(parameter);
}
