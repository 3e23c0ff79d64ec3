/*
 * Holds a row of formulas that estimate the player's strength and give the multipliers for a
 * unit's health, defence, damage and power.
 */
using Game.Domain.Boosts;
using Velmora.DirtyDataEditor;
using Velmora.ExpressionParser;

namespace Game.Domain.Definitions;

/// <summary>
/// The names are split at single spaces, so the space that ends a piece of the string matters:
/// without it weakPointCoef and effectiveDistanceCoef would become one name.
/// </summary>
[DDEObject, Variables(
    "mission stage levelNumber levelPower targetFightTime splashCoef eliminationCoef barricadesCoef movementCoef enemyAmount maxEnemyAmount weakPointCoef " +
    "effectiveDistanceCoef estimatePlayerHP estimatePlayerDMG estimatePlayerDEF totalEstimatePlayerDMG totalEstimateUnitHealth " +
    "unitPowerMult unitHealthMult unitDefenceMult unitDamageMult playerPower")]
public sealed class UnitStatsDef
{
    [DDE("key")] public string key;
    [DDE("estimate_player_health")] public FormulaBigDouble playerEstimateHealth;
    [DDE("estimate_player_damage")] public FormulaBigDouble playerEstimateDamage;
    [DDE("estimate_player_defence")] public FormulaBigDouble playerEstimateDefence;
    [DDE("player_total_estimate_damage")] public FormulaBigDouble playerTotalEstimateDamage;
    /// <summary>
    /// Filled from the column unit_estimate_total_health, so the formula stands for health.
    /// </summary>
    [DDE("unit_estimate_total_health")] public FormulaBigDouble unitTotalEstimateDamage;
    [DDE("unit_health_mult")] public FormulaBigDouble unitHealthMult;
    [DDE("unit_defence_mult")] public FormulaBigDouble unitDefenceMult;
    [DDE("unit_damage_mult")] public FormulaBigDouble unitDamageMult;
    [DDE("unit_power_mult")] public FormulaBigDouble unitPowerMult;
    [DDE("upgrades", DDE.Empty)] public UnitBoostsDef upgrades;
}
