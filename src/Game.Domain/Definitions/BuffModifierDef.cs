/*
 * Ties further boosts, under an optional condition, to the buff named by buffKey. A modifier has
 * its own key, so several rows can belong to the same buff.
 */
using Game.Domain.Boosts;
using Velmora.DirtyDataEditor;
using Velmora.ExpressionParser;
using static Game.Domain.CoreConstants.Buffs;

namespace Game.Domain.Definitions;

/// <summary>
/// Joined at compile time, since an attribute needs a constant: the names in ALL, then POWER, then
/// t, split by spaces.
/// </summary>
[DDEObject, Variables($"{BuffVariables.ALL} {BuffVariables.POWER} t")]
public sealed class BuffModifierDef
{
    [DDE("key")] public string key;
    [DDE("buff_key"), KeyOf(typeof(BuffDef))] public string buffKey;
    [DDE("condition_expression", null)] public FormulaPredicate? conditionExpression;
    [DDE("ability_key", null), KeyOf(typeof(AbilityDef))] public string? abilityKey;
    [DDE("upgrade_ability_key", null), KeyOf(typeof(AbilityDef))] public string? upgradeAbilityKey;
    [DDE("hero", null)] public HeroBoostsDef? hero;
    [DDE("hero_owner", null)] public HeroBoostsDef? heroOwner;
    [DDE("weapon", null)] public WeaponBoostsDef? weapon;
    [DDE("unit", null)] public UnitBoostsDef? unit;
    [DDE("upgrade_ability", null)] public AbilityBoostsDef? upgradeAbility;
}
