using Game.Domain.Heroes;
using Game.Domain.Units;
using Velmora.ExpressionParser;

namespace Game.Domain.Locations;

/// <summary>How a location makes its enemies grow. Its formulas read each other's results.</summary>
public sealed class LocationScalingModel : Model<LocationDef, LocationData>
{
    const int MAX_MAP_UNITS_COUNT = 6;

    [Inject] readonly LocationsModel locations;
    [Inject] readonly HeroesModel heroes;
    [Inject] readonly UnitsModel units;
    [Inject] readonly UnitSpawnsModel unitSpawns;
    [Inject] readonly LookupCollection<UnitStatsDef> unitStats;

    readonly Atom<BigDouble?> sessionLevelPower = new(null);
    readonly Computed<BigDouble> splashCoef;
    readonly Computed<BigDouble> playerEstimateHealth;
    readonly Computed<BigDouble> playerEstimateDamage;
    readonly Computed<BigDouble> playerEstimateDefence;
    readonly Computed<BigDouble> playerTotalEstimateDamage;
    readonly Computed<BigDouble> unitTotalEstimateDamage;
    readonly Computed<BigDouble> unitHealthMultiplier;
    readonly Computed<BigDouble> unitDefenceMultiplier;
    readonly Computed<BigDouble> unitDamageMultiplier;
    readonly Computed<BigDouble> unitPowerMultiplier;
    readonly Computed<IReadOnlyList<string>> mapUnitsKeys;

    public LocationScalingModel(Lifetime lifetime, LocationDef def, LocationData data, AppSharedNumberFormulaContext formulas) : base(lifetime, def, data)
    {
        Ctx = new(lifetime, formulas);
        splashCoef = new(lifetime, ComputeSplashCoef);
        playerEstimateHealth = new(lifetime, () => UnitStatsTemplate.playerEstimateHealth.Calc(Ctx));
        playerEstimateDamage = new(lifetime, () => UnitStatsTemplate.playerEstimateDamage.Calc(Ctx));
        playerEstimateDefence = new(lifetime, () => UnitStatsTemplate.playerEstimateDefence.Calc(Ctx));
        playerTotalEstimateDamage = new(lifetime, () => UnitStatsTemplate.playerTotalEstimateDamage.Calc(Ctx));
        unitTotalEstimateDamage = new(lifetime, () => UnitStatsTemplate.unitTotalEstimateDamage.Calc(Ctx));
        unitHealthMultiplier = new(lifetime, () => UnitStatsTemplate.unitHealthMult.Calc(Ctx));
        unitDefenceMultiplier = new(lifetime, () => UnitStatsTemplate.unitDefenceMult.Calc(Ctx));
        unitDamageMultiplier = new(lifetime, () => UnitStatsTemplate.unitDamageMult.Calc(Ctx));
        unitPowerMultiplier = new(lifetime, () => UnitStatsTemplate.unitPowerMult.Calc(Ctx));
        mapUnitsKeys = new(lifetime, ChooseMapUnits);

        Ctx.RegisterVariable("mission", () => Location.Mission);
        Ctx.RegisterVariable("stage", () => Location.Stage);
        Ctx.RegisterVariable("levelNumber", () => Location.LevelNumber);
        Ctx.RegisterVariable("levelPower", () => SessionLevelPower);
        Ctx.RegisterVariable("targetFightTime", () => def.targetFightTime);
        Ctx.RegisterVariable("splashCoef", () => SplashCoef);
        Ctx.RegisterVariable("eliminationCoef", () => def.eliminationCoef);
        Ctx.RegisterVariable("barricadesCoef", () => def.barricadesCoef);
        Ctx.RegisterVariable("movementCoef", () => def.movementCoef);
        Ctx.RegisterVariable("enemyAmount", () => def.spawnCount);
        Ctx.RegisterVariable("maxEnemyAmount", () => def.maxSpawnCount);
        Ctx.RegisterVariable("weakPointCoef", () => def.weakPointCoef);
        Ctx.RegisterVariable("effectiveDistanceCoef", () => def.effectiveDistanceCoef);
        Ctx.RegisterVariable("estimatePlayerHP", () => PlayerEstimateHealth);
        Ctx.RegisterVariable("estimatePlayerDMG", () => PlayerEstimateDamage);
        Ctx.RegisterVariable("estimatePlayerDEF", () => PlayerEstimateDefence);
        Ctx.RegisterVariable("totalEstimatePlayerDMG", () => PlayerTotalEstimateDamage);
        Ctx.RegisterVariable("totalEstimateUnitHealth", () => UnitTotalEstimateDamage);
        Ctx.RegisterVariable("unitPowerMult", () => UnitPowerMultiplier);
        Ctx.RegisterVariable("unitHealthMult", () => UnitHealthMultiplier);
        Ctx.RegisterVariable("unitDefenceMult", () => UnitDefenceMultiplier);
        Ctx.RegisterVariable("unitDamageMult", () => UnitDamageMultiplier);
        Ctx.RegisterVariable("playerPower", () => PlayerPower);
    }

    public string Key => Def.key;
    public LocationModel Location => locations.Get(Key);
    public bool IsCurrent => Location.IsCurrent;

    /// <summary>Says what the location makes of its enemies.</summary>
    public UnitStatsDef UnitStatsTemplate => unitStats.Get(Def.unitStatsTemplate);

    /// <summary>What the formulas of the template can read.</summary>
    public FormulaContext<BigDouble> Ctx { get; }

    /// <summary>The power of the location as it was when the battle began: what changes later does not reach the enemies. Before the first battle it is the present one.</summary>
    public BigDouble SessionLevelPower
    {
        get => sessionLevelPower.Value ?? Location.LevelPower;
        set => sessionLevelPower.Value = value;
    }

    /// <summary>What damage to several enemies at once is worth. It follows the present power of the location.</summary>
    public BigDouble SplashCoef => splashCoef.Value;

    public BigDouble PlayerEstimateHealth => playerEstimateHealth.Value;
    public BigDouble PlayerEstimateDamage => playerEstimateDamage.Value;
    public BigDouble PlayerEstimateDefence => playerEstimateDefence.Value;
    public BigDouble PlayerTotalEstimateDamage => playerTotalEstimateDamage.Value;
    public BigDouble UnitTotalEstimateDamage => unitTotalEstimateDamage.Value;
    public BigDouble UnitHealthMultiplier => unitHealthMultiplier.Value;
    public BigDouble UnitDefenceMultiplier => unitDefenceMultiplier.Value;
    public BigDouble UnitDamageMultiplier => unitDamageMultiplier.Value;
    public BigDouble UnitPowerMultiplier => unitPowerMultiplier.Value;
    public int MapUnitsCount => Math.Min(Location.MaxSpawnCount, MAX_MAP_UNITS_COUNT);

    /// <summary>The enemies that stand around the location on the hub map. They are drawn once.</summary>
    public IReadOnlyList<string> MapUnitsKeys => mapUnitsKeys.Value;

    BigDouble PlayerPower => heroes.SessionTeamPowerRating;

    // (1.6 + power / 5,000,000) * 2/π * atan(power ^ 0.1): from 0.8 at the beginning to 2.25 at five millions.
    BigDouble ComputeSplashCoef()
    {
        var power = Location.LevelPower;
        return (1.6 + power / 5_000_000) * (2 / Math.PI) * Math.Atan(Math.Pow(power.ToDoubleUnsafe(), 0.1));
    }

    IReadOnlyList<string> ChooseMapUnits()
    {
        var keys = new List<string>();
        foreach (var (key, _) in Def.spawns)
        {
            if (keys.Count >= MapUnitsCount || key == CoreConstants.UnitSpawns.CIVILIAN)
                continue;
            if (unitSpawns.TryGet(key, out _) && units.FindBySpawn(key) is [var first, ..])
                keys.Add(first.Key);
            if (units.TryGet(key, out _))
                keys.Add(key);
        }

        var gunners = units.FindBySpawn(CoreConstants.UnitSpawns.GUNNER_INFANTRY);
        while (keys.Count < MapUnitsCount && gunners.Count > 0)
            keys.Add(gunners[RandomUtils.Source.Next(gunners.Count)].Key);
        return keys;
    }
}
