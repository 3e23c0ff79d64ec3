/*
 * Describes a special order: the boss, the location of the fight, its price and its rewards.
 * Skills and rewards are lists of keys, so their rows have to be looked up one by one.
 */
using Velmora.DirtyDataEditor;
using Velmora.ExpressionParser;

namespace Game.Domain.Definitions;

[DDEObject]
public sealed class SpecialOrderDef
{
    [DDE("key")] public string key;
    [DDE("fight_price", DDE.Empty), KeyOf(typeof(CurrencyDef))] public Dictionary<string, FormulaBigDouble> fightPrice;
    [DDE("location_key"), KeyOf(typeof(LocationDef))] public string locationKey;
    [DDE("boss_key"), KeyOf(typeof(UnitDef))] public string bossKey;
    /// <summary>
    /// Separate from bossKey: it may name another unit, or be null.
    /// </summary>
    [DDE("condition_boss_key", null), KeyOf(typeof(UnitDef))] public string? conditionBossKey;
    [DDE("boss_skills_keys"), KeyOf(typeof(SkillDef))] public List<string> bossSkillsKeys;
    [DDE("special_orders_reward_keys"), KeyOf(typeof(SpecialOrdersRewardDef))] public List<string> specialOrdersRewardKeys;
    [DDE("unlock_condition", null)] public FormulaPredicate? unlockCondition;
    [DDE("order_weight")] public float orderWeight;
}
