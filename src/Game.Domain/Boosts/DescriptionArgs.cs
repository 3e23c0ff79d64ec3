using System.Reflection;
using Velmora.DirtyDataEditor;

namespace Game.Domain.Boosts;

/// <summary>How descriptions name parameters: "HeroMaxHealth" is "max health", as in the tables.</summary>
public static class DescriptionArgs
{
    static readonly Type[] Sets = [typeof(HeroBoostsDef), typeof(UnitBoostsDef), typeof(AbilityBoostsDef), typeof(BuffBoostsDef), typeof(WeaponBoostsDef)];

    // Parameters that are bad for the player when they grow: waiting times, conditions, and the strength of enemies.
    static readonly HashSet<string> Nuisances =
    [
        nameof(AbilityParameter.AbilityCooldown), nameof(AbilityParameter.AbilityConditionShots), nameof(AbilityParameter.AbilityConditionShotHits),
        nameof(AbilityParameter.AbilityConditionShotCriticalHits), nameof(AbilityParameter.AbilityConditionKillCount),
        nameof(AbilityParameter.AbilityReactOnBouncesCount), nameof(HeroParameter.HeroReloadTime), nameof(UnitParameter.UnitMaxHealth),
        nameof(UnitParameter.UnitDamage), nameof(UnitParameter.UnitDefence), nameof(UnitParameter.UnitExtraDamagePercent),
        nameof(UnitParameter.UnitExtraFireRatePercent),
    ];

    public static readonly Dictionary<string, string> Mapping = Sets.SelectMany(static set => set.GetFields()).ToDictionary(
        static field => field.GetCustomAttribute<ParameterAttribute>()!.Parameter.ToString()!,
        static field => field.GetCustomAttribute<DDEAttribute>()!.Key.Replace('_', ' '));

    /// <summary>Whether the player is glad when the number gets smaller.</summary>
    public static bool IsLessBetter(string statKey) => Nuisances.Contains(statKey);
}
