using Game.Domain.Boosts;
using Game.Domain.Heroes;
using Game.Domain.Stats;
using Game.Domain.Weapons;
using Velmora.Boosts;
using Velmora.Numerics;

namespace Game.UI.Widgets.Stats;

/// How players read the numbers of a stat.
static class StatNumbers
{
    public static bool IsPercent(this StatItemBoost line) => line.Type != BoostType.Additive || line.IsShare();

    public static BigDouble AsRead(this StatItemBoost line, BigDouble value) => line.Type switch
    {
        BoostType.Multiplicative => (value - 1) * 100,
        BoostType.Additive when line.IsShare() => value * 100,
        _ => value,
    };

    // Of what the rules count in shares of one, players read hundredths.
    static bool IsShare(this StatItemBoost line) =>
        Enum.TryParse<HeroParameter>(line.Parameter, out var heroParameter) && HeroModel.GetBoostOutputType(heroParameter) == BoostOutputType.Percent ||
        Enum.TryParse<WeaponParameter>(line.Parameter, out var weaponParameter) && WeaponModel.GetBoostOutputType(weaponParameter) == BoostOutputType.Percent;
}
