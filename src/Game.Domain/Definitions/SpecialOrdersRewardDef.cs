/*
 * Describes a reward tied to a target level, as a currency amount, an item rarity or both.
 */
using Velmora.DirtyDataEditor;

namespace Game.Domain.Definitions;

[DDEObject]
public sealed class SpecialOrdersRewardDef : ICheckedRow
{
    [DDE("key")] public string key;
    [DDE("target_level")] public float targetLevel;
    [DDE("currency_key", null), KeyOf(typeof(CurrencyDef))] public string? currencyKey;
    [DDE("amount", 0)] public float amount;
    [DDE("rarity", ItemsRarity.None)] public ItemsRarity rarity;

    /// <summary>
    /// A level of exactly 0 is a fault too, while 0.5 passes.
    /// </summary>
    public string? Fault => targetLevel > 0 ? null : $"The reward '{key}' needs a target_level above 0";
}
