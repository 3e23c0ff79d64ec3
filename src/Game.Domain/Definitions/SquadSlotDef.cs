/*
 * Describes a squad slot, whose price formulas may use the variable n; the default hero may be
 * null.
 */
using Velmora.DirtyDataEditor;
using Velmora.ExpressionParser;

namespace Game.Domain.Definitions;

[DDEObject, Variables("n")]
public sealed class SquadSlotDef
{
    [DDE("key")] public string key;
    [DDE("price", DDE.Empty), KeyOf(typeof(CurrencyDef))] public Dictionary<string, FormulaBigDouble> price;
    [DDE("max_level")] public int maxLevel;
    [DDE("default_hero", null), KeyOf(typeof(HeroDef))] public string? defaultHero;
}
