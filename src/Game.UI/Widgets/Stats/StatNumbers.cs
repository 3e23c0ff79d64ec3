using Game.Domain.Boosts;
using Game.Domain.Heroes;
using Game.Domain.Stats;
using Game.Domain.Weapons;
using Velmora.Boosts;
using Velmora.Numerics;

namespace Game.UI.Widgets.Stats;

/// <summary>How players read the numbers of a stat.</summary>
static class StatNumbers
{
    // The rules treat a few percentages like plain numbers.
    public static BoostOutputType GetOutputType(HeroParameter parameter) =>
        parameter == HeroParameter.HeroExtraHealthRegenMul ? BoostOutputType.Percent : HeroModel.GetBoostOutputType(parameter);

    public static BoostOutputType GetOutputType(WeaponParameter parameter) =>
        parameter is WeaponParameter.WeaponDamageMultiplier or WeaponParameter.WeaponDamageMaxMultiplier
            ? BoostOutputType.Percent
            : WeaponModel.GetBoostOutputType(parameter);

    public static bool IsPercent(this StatItemBoost line) => line.Type != BoostType.Additive || line.IsShare();

    public static BigDouble AsRead(this StatItemBoost line, BigDouble value) => line.Type switch
    {
        BoostType.Multiplicative => (value - 1) * 100,
        BoostType.Additive when line.IsShare() => value * 100,
        _ => value,
    };

    // Whether the rules count the value in shares of one, which players read in percent.
    static bool IsShare(this StatItemBoost line) =>
        Enum.TryParse<HeroParameter>(line.Parameter, out var heroParameter) && GetOutputType(heroParameter) == BoostOutputType.Percent ||
        Enum.TryParse<WeaponParameter>(line.Parameter, out var weaponParameter) && GetOutputType(weaponParameter) == BoostOutputType.Percent;
}
