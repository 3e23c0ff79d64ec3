using System.Numerics;
using Game.Domain.Properties;
using Game.Domain.Units;
using Velmora.DropSystem;
using Velmora.ExpressionParser;
using Velmora.GameProperties;

namespace Game.Domain.Locations;

/// <summary>A place to fight in: a mission of any kind. Its counters and timers belong to the running battle and are not saved.</summary>
public sealed class LocationModel : Model<LocationDef, LocationData>
{
    const string TowerPower = "endless_tower_power";

    [Inject] readonly GamePropertiesModel gameProperties;
    [Inject] readonly PropertiesModel properties;
    [Inject] readonly GameData gameData;
    [Inject] readonly LookupCollection<UnitDef> units;
    [Inject] readonly LookupCollection<CampaignDef> campaigns;

    readonly FormulaContext<BigDouble> ctx;
    readonly Computed<BigDouble> levelPower;
    readonly Computed<float> levelTimer;
    readonly Computed<IReadOnlyDictionary<string, BigDouble>> currencyRewards;
    readonly Computed<int> globalNormalizedSpawnCount;
    readonly Atom<int> currentSpawnCount = new(0);
    readonly Atom<int> currentKillCount = new(0);
    readonly Atom<int> currentNormalizedKillCount = new(0);
    readonly Atom<float> levelTimeCounter = new(0);
    readonly Atom<float> stealthPuzzleTimer = new(0);
    readonly Atom<bool> alarmRaised = new(false);

    public LocationModel(Lifetime lifetime, LocationDef def, LocationData data, AppSharedNumberFormulaContext formulas) : base(lifetime, def, data)
    {
        ctx = new(lifetime, formulas);
        levelPower = new(lifetime, ComputeLevelPower);
        levelTimer = new(lifetime, () => def.levelTimer?.Calc(ctx).ToFloatUnsafe() ?? float.MaxValue);
        currencyRewards = new(lifetime, ComputeCurrencyRewards);
        globalNormalizedSpawnCount = new(lifetime, () => GlobalSpawnCount - CountBosses() * (BossCoef - 1));

        ctx.RegisterVariable("mission", () => Mission);
        ctx.RegisterVariable("stage", () => Stage);
        ctx.RegisterVariable("levelNumber", () => LevelNumber);
        ctx.RegisterVariable(TowerPower, GetTowerPower);
    }

    public string Key => Def.key;
    public SceneType SceneType => Def.sceneType;
    public string ScenePath => Def.scenePath;

    /// <summary>The map generator in the scene.</summary>
    public string TemplateName => Def.templateName;

    public string Description => Def.description;
    public string? CampaignKey => Def.campaignKey;
    public float HeroTargetingSpeed => Def.heroTargetingSpeed;

    /// <summary>How many enemies a boss counts for.</summary>
    public int BossCoef => Def.bossCoef;

    public int BossOrder => Def.bossOrder;
    public int Stage => Def.stage;
    public int Mission => Def.mission;
    public bool HideTeam => Def.hideTeam;
    public IReadOnlyList<DropDef> VictoryDrops => Def.victoryDrops;

    public bool IsRegularMission => SceneType == SceneType.Location;
    public bool IsTower => SceneType == SceneType.Tower;
    public bool IsSpecialOrder => SceneType == SceneType.SpecialOrders;
    public bool IsStealth => SceneType == SceneType.Stealth;
    public bool IsStealthPuzzle => SceneType == SceneType.StealthPuzzle;

    /// <summary>Whether the enemies are there from the beginning and know nothing of the heroes.</summary>
    public bool BeginsUnnoticed => IsStealth || IsStealthPuzzle;

    /// <summary>The tab of the hub on which the battle is begun. Missions of the campaign lie on the map and name none.</summary>
    public string? HubTab => SceneType switch
    {
        SceneType.SpecialOrders => CoreConstants.SecondaryTabs.SPECIAL_ORDERS,
        SceneType.Tower => CoreConstants.SecondaryTabs.ENDLESS_TOWER,
        _ => null,
    };

    /// <summary>The number that the player reads. It grows in towers and special orders.</summary>
    public int LevelNumber => SceneType switch
    {
        SceneType.SpecialOrders => Data.Level.Value,
        SceneType.Tower => gameData.EndlessTowers.Level.Value,
        _ => Def.levelNumber,
    };

    /// <summary>The number as it was when the battle was decided. Recording the outcome changes it.</summary>
    public int ReachedLevelNumber => SessionDrops?.LevelNumber ?? LevelNumber;

    /// <summary>How strong the enemies are.</summary>
    public BigDouble LevelPower => levelPower.Value;

    public IReadOnlyDictionary<string, BigDouble> CurrencyRewards => currencyRewards.Value;

    public bool HasBoss => BossOrder < Def.spawnCount;

    /// <summary>How many enemies have to fall. A boss counts for several.</summary>
    public int GlobalSpawnCount => Def.spawnCount.RoundToIntUnsafe();

    /// <summary>The same number, but a boss counts as one, as the player sees it.</summary>
    public int GlobalNormalizedSpawnCount => globalNormalizedSpawnCount.Value;

    /// <summary>Whether all of them have fallen in the running battle.</summary>
    public bool IsCleared => CurrentKillCount >= GlobalSpawnCount;

    /// <summary>How many enemies are there at a time.</summary>
    public int MaxSpawnCount => Def.maxSpawnCount.RoundToIntUnsafe();

    public float SpawnFrequency => Def.spawnFrequency.ToFloatUnsafe();
    public float EnergyMultiplier => Def.energyMultiplier.ToFloatUnsafe();
    public int DestructibleExplosives => Def.destructibleExplosivesCount;

    /// <summary>The segments that the map is built of.</summary>
    public int Near => Data.NearSegmentIndex.Value;
    public int Mid => Data.MidSegmentIndex.Value;
    public int Far => Data.FarSegmentIndex.Value;

    public bool IsCompletedOnce => Data.Completed.Value > 0;
    public bool DefeatedOnce => Data.Defeats.Value > 0;
    public bool IsVictoryShown => Data.IsVictoryShown.Value;
    public bool IsCompletedAtMap => IsCompletedOnce && IsVictoryShown;
    public bool IsEncountered => Data.IsEncountered.Value;
    public bool IsCurrent => gameData.CurrentLocation.Value == Key;

    /// <summary>Whether the game may begin right here, before the player has seen the hub.</summary>
    public bool EnterAtStartup => !IsCompletedOnce && !gameProperties.Get(GameProperties.Booleans.SkipTutorial);

    /// <summary>The seconds that a battle may last.</summary>
    public float LevelTimer => levelTimer.Value;

    public bool ShowTimer => LevelTimer < float.MaxValue;
    public bool IsTimerEnded => LevelTimeCounter <= 0;

    /// <summary>The whole seconds that are left.</summary>
    public int SecondsLeft => Math.Max((int)LevelTimeCounter, 0);

    /// <summary>Whether the running battle is decided, so that nothing counts any more.</summary>
    public bool IsOver => IsTimerEnded || SessionDrops != null;

    /// <summary>Whether the battle has ended with something to celebrate. A special order always counts as completed, but nobody has won if its boss never fell.</summary>
    public bool IsTriumph => SessionDrops is { IsCompleted: true } end && (!IsSpecialOrder || end.LevelNumber > 0);

    public float StealthPuzzleInitialTime => 10;

    /// <summary>How many enemies are still to come.</summary>
    public int RemainingUnits => SceneType switch
    {
        SceneType.SpecialOrders => IsTimerEnded ? 0 : 1,
        SceneType.Tower => IsTimerEnded ? 0 : int.MaxValue,
        _ => GlobalSpawnCount - CurrentSpawnCount,
    };

    public string Music => BeginsUnnoticed ? CoreConstants.Music.SNEAKING : IsSpecialOrder ? CoreConstants.Music.BOSS : BattleMusic;

    /// <summary>The sound at the beginning of the battle.</summary>
    public string StartSound => SceneType switch
    {
        SceneType.SpecialOrders => "boss_arrival",
        SceneType.Tower => "tower_start",
        SceneType.Stealth => "sneaking_start",
        SceneType.StealthPuzzle => "puzzle_start",
        _ => "mission_start",
    };

    /// <summary>The team that fights here.</summary>
    public string Team => Def.customTeam ?? GetTeamKeyBySceneType(SceneType);

    public Vector3 MapPosition => new(Def.posX, 0, Def.posZ);
    public Vector3 MapSpawnBox => new(Def.spawnRadius, 0, Def.spawnRadius);

    public int CurrentSpawnCount
    {
        get => currentSpawnCount.Value;
        set => currentSpawnCount.Value = value;
    }

    public int CurrentKillCount
    {
        get => currentKillCount.Value;
        set => currentKillCount.Value = value;
    }

    public int CurrentNormalizedKillCount
    {
        get => currentNormalizedKillCount.Value;
        set => currentNormalizedKillCount.Value = value;
    }

    /// <summary>The seconds that are left.</summary>
    public float LevelTimeCounter
    {
        get => levelTimeCounter.Value;
        set => levelTimeCounter.Value = value;
    }

    public float StealthPuzzleTimer
    {
        get => stealthPuzzleTimer.Value;
        set => stealthPuzzleTimer.Value = value;
    }

    public bool AlarmRaised
    {
        get => alarmRaised.Value;
        set => alarmRaised.Value = value;
    }

    /// <summary>The rewards of the running battle, once it is decided. They are kept, so that the player gets exactly what was shown.</summary>
    internal (bool IsCompleted, int LevelNumber, IReadOnlyList<Drop> Drops)? SessionDrops { get; set; }

    public static string GetTeamKeyBySceneType(SceneType sceneType) => sceneType switch
    {
        SceneType.Tower => CoreConstants.Teams.ENDLESS_TOWER_TEAM,
        SceneType.SpecialOrders => CoreConstants.Teams.SPECIAL_ORDER_TEAM,
        SceneType.Stealth => CoreConstants.Teams.STEALTH_TEAM,
        SceneType.StealthPuzzle => CoreConstants.Teams.SNIPER_TEAM,
        _ => CoreConstants.Teams.CAMPAIGN_TEAM,
    };

    /// <summary>How many enemies one counts for.</summary>
    internal int GetWeight(UnitDangerType dangerType) => dangerType == UnitDangerType.Normal ? 1 : BossCoef;

    /// <summary>Enemies that were conjured by others or ride on others don't count.</summary>
    internal void CountKills(AliveUnitModel unit, int times)
    {
        if (unit.IsConjured || unit.IsChildUnit)
            return;
        CurrentKillCount += times * GetWeight(unit.DangerType);
        CurrentNormalizedKillCount += times;
        Data.GlobalKillCount.Value += times;
    }

    int CountBosses() => HasBoss ? Math.Max(1, Def.spawns.Keys.Count(IsBoss)) : 0;

    string BattleMusic => (CampaignKey is { } key && campaigns.TryGet(key, out var chapter) ? chapter.battleMusic : null) ?? CoreConstants.Music.BATTLE;

    bool IsBoss(string spawn) => units.Items.Exists(unit => (unit.key == spawn || unit.spawn == spawn) && unit.dangerType != UnitDangerType.Normal);

    BigDouble GetTowerPower() => properties.Get(TowerPower, gameData.EndlessTowers.Level.Value);

    BigDouble ComputeLevelPower() => BigDouble.Max(Def.levelPower.Calc(ctx) + gameProperties.Get(GameProperties.Float.LevelPowerAddition), 1);

    // In the order of the table.
    IReadOnlyDictionary<string, BigDouble> ComputeCurrencyRewards()
    {
        var rewards = new OrderedDictionary<string, BigDouble>();
        foreach (var (currency, formula) in Def.currencyRewards)
            if (formula.Calc(ctx) is var amount && amount > 0)
                rewards.Add(currency, amount);
        return rewards;
    }
}
