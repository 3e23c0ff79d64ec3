/*
 * Ties a stat to optional boosts for a hero and for a weapon; either, both or neither may be
 * given.
 */
using Game.Domain.Boosts;
using Velmora.DirtyDataEditor;

namespace Game.Domain.Definitions;

[DDEObject, Variables("lvl_multiplier rarity_mult source_lvl")]
public sealed class StatDef
{
    [DDE("key")] public string key;
    [DDE("stat_type")] public StatTypes statType;
    [DDE("hero", null)] public HeroBoostsDef? heroUpgrade;
    [DDE("weapon", null)] public WeaponBoostsDef? weaponUpgrade;
}
