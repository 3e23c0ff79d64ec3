/*
 * Describes an item with its slot, its stats and its prices, and the weights of the stat rarities
 * it can have.
 */
using Velmora.DirtyDataEditor;
using Velmora.ExpressionParser;

namespace Game.Domain.Definitions;

[DDEObject, Variables("rarity locked_stats")]
public sealed class ItemDef
{
    [DDE("key")] public string key;
    [DDE("type_by_hero_weapon", WeaponType.SMG)] public WeaponType typeByHeroWeapon;
    /// <summary>
    /// One text, not a list: it may name several stats with ";" between them, so a reader has to
    /// split it.
    /// </summary>
    [DDE("base_stat_keys"), KeyOf(typeof(StatDef))] public string baseStatKeys;
    [DDE("level_cap_by_rarity")] public int levelCapByRarity;
    [DDE("slot")] public SlotType slotType;
    [DDE("stat_rarity_chances")] public List<StatRarityChanceDef> statRarityChances;
    [DDE("re_roll_price"), KeyOf(typeof(CurrencyDef))] public Dictionary<string, FormulaBigDouble> reRollPrice;
    [DDE("returned_price"), KeyOf(typeof(CurrencyDef))] public Dictionary<string, FormulaBigDouble> returnedPrice;
}

[DDEObject]
public sealed class StatRarityChanceDef
{
    /// <summary>
    /// Uses StatsRarity, whose numbers differ from those of ItemsRarity.
    /// </summary>
    [DDE("rarity")] public StatsRarity rarity;
    [DDE("weight")] public float weight;
}
