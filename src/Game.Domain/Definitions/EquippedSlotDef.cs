/*
 * Describes a slot by slot type and weapon type, with its highest level, 100 by default, and a
 * price formula in n per currency.
 */
using Velmora.DirtyDataEditor;
using Velmora.ExpressionParser;

namespace Game.Domain.Definitions;

[DDEObject, Variables("n")]
public sealed class EquippedSlotDef
{
    [DDE("key")] public string key;
    [DDE("slot")] public SlotType slotType;
    [DDE("weapon_type")] public WeaponType weaponType;
    [DDE("max_possible_level", 100)] public int maxPossibleLevel;
    [DDE("upgrade_price"), KeyOf(typeof(CurrencyDef))] public Dictionary<string, FormulaBigDouble> upgradePrice;
}
