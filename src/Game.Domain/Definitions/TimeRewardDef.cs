using Velmora.DirtyDataEditor;
using Velmora.ExpressionParser;

namespace Game.Domain.Definitions;

[DDEObject, Variables("time_multiplier_minutes")]
public sealed class TimeRewardDef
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
}
