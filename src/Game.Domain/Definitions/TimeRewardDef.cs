/*
 * Describes an income that builds up over time and brings currency or items. Which columns a row
 * needs depends on its reward type and on whether it comes by luck.
 */
using Velmora.DirtyDataEditor;
using Velmora.ExpressionParser;

namespace Game.Domain.Definitions;

[DDEObject, Variables("time_multiplier_minutes")]
public sealed class TimeRewardDef : ICheckedRow
{
    [DDE("key")] public string key;
    [DDE("reward_type", RewardTypes.Currency)] public RewardTypes rewardType;
    [DDE("currency_key", null), KeyOf(typeof(CurrencyDef))] public string? currencyKey;
    [DDE("item_rarity", ItemsRarity.None)] public ItemsRarity itemRarity;
    [DDE("max_reward_timer_hour")] public float maxRewardTimerHour;
    [DDE("gpm_multiplier", null)] public FormulaBigDouble? gpmMultiplier;
    [DDE("min_required_amount", 0)] public BigDouble minRequiredAmount;
    [DDE("is_random", false)] public bool isRandom;
    [DDE("target_level", 0)] public float targetLevel;
    [DDE("weight_modifier", 0)] public float weightModifier;

    /// <summary>
    /// Arms are tried in order and only the first fault is reported: a random currency row without
    /// a key hears of the key first. With isRandom, both numbers must be above 0, so a target_level
    /// of 5 with a weight_modifier of 0 fails. Without it, their default 0 passes.
    /// </summary>
    public string? Fault => this switch
    {
        { rewardType: RewardTypes.Currency, currencyKey: null } => $"The income '{key}' needs a currency_key",
        { rewardType: RewardTypes.Item, itemRarity: ItemsRarity.None } => $"The income '{key}' brings items, so it needs an item_rarity",
        { isRandom: true } and ({ targetLevel: <= 0 } or { weightModifier: <= 0 }) => $"The income '{key}' comes by luck, so it needs a target_level and a weight_modifier",
        _ => null,
    };
}
