/*
 * Holds one playable location: its scene, spawn numbers, combat coefficients, rewards and team
 * rules. The formulas may use the variables listed on the class, and they stay unevaluated here.
 * Other tables are reached through text keys marked with KeyOf, and the nullable ones may be left
 * out.
 */
using Velmora.DirtyDataEditor;
using Velmora.DropSystem;
using Velmora.ExpressionParser;

namespace Game.Domain.Definitions;

/// <summary>
/// These are names for formulas, not columns: a formula writes levelNumber, whereas the column is
/// level_number.
/// </summary>
[DDEObject, Variables("mission stage levelNumber endless_tower_power")]
public sealed class LocationDef
{
    [DDE("key")] public string key;
    /// <summary>
    /// The default comes from the attribute alone. An instance made in code with new starts at
    /// Startup, the zero member.
    /// </summary>
    [DDE("scene_type", SceneType.Location)] public SceneType sceneType;
    [DDE("scene_path"), AssetOf("scenes")] public string scenePath;
    [DDE("template_name")] public string templateName;
    [DDE("description")] public string description;
    [DDE("level_power")] public FormulaBigDouble levelPower;
    [DDE("spawn_frequency")] public BigDouble spawnFrequency;
    [DDE("spawn_count")] public BigDouble spawnCount;
    [DDE("max_spawn_count")] public BigDouble maxSpawnCount;
    [DDE("target_fight_time")] public BigDouble targetFightTime;
    [DDE("elimination_coef")] public BigDouble eliminationCoef;
    [DDE("movement_coef")] public BigDouble movementCoef;
    [DDE("barricades_coef")] public BigDouble barricadesCoef;
    [DDE("weak_point_coef")] public BigDouble weakPointCoef;
    [DDE("effective_distance_coef")] public BigDouble effectiveDistanceCoef;
    /// <summary>
    /// Null means that the column was left out, which a reader can tell apart from an explicit 0.
    /// The same holds for the mid and far values.
    /// </summary>
    [DDE("selected_near", null)] public int? selectedNear;
    [DDE("selected_mid", null)] public int? selectedMid;
    [DDE("selected_far", null)] public int? selectedFar;
    [DDE("level_timer", null)] public FormulaBigDouble? levelTimer;
    [DDE("unit_stats_template"), KeyOf(typeof(UnitStatsDef))] public string unitStatsTemplate;
    [DDE("destructible_explosives_count", 0)] public int destructibleExplosivesCount;
    [DDE("boss_order")] public int bossOrder;
    [DDE("boss_coef")] public int bossCoef;
    [DDE("level_number")] public int levelNumber;
    [DDE("stage")] public int stage;
    [DDE("mission")] public int mission;
    [DDE("hero_targeting_speed")] public float heroTargetingSpeed;
    [DDE("currency_rewards", DDE.Empty), KeyOf(typeof(CurrencyDef))] public Dictionary<string, FormulaBigDouble> currencyRewards;
    /// <summary>
    /// A key may name a row of either table, so a reader has to try both. The value is a whole
    /// number for that key.
    /// </summary>
    [DDE("spawns", DDE.Empty), KeyOf(typeof(UnitSpawnDef), typeof(UnitDef))] public Dictionary<string, int> spawns;
    [DDE("victory_drops", DDE.Empty)] public List<DropDef> victoryDrops;
    [DDE("custom_team", null), KeyOf(typeof(TeamDef))] public string? customTeam;
    [DDE("energy_multiplier", 0)] public BigDouble energyMultiplier;
    [DDE("default_selected_hero", null), KeyOf(typeof(HeroDef))] public string? defaultSelectedHero;
    [DDE("hide_team", false)] public bool hideTeam;
    [DDE("lock_hero_change", false)] public bool lockHeroChange;
    [DDE("campaign_key", null), KeyOf(typeof(CampaignDef))] public string? campaignKey;
    [DDE("map_pos_x", 0)] public float posX;
    [DDE("map_pos_z", 0)] public float posZ;
    [DDE("spawn_radius", 0)] public float spawnRadius;
}
