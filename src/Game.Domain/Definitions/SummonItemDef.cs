/*
 * Describes one possible result of a summon: its drop, its weight and two optional conditions.
 */
using Velmora.DirtyDataEditor;
using Velmora.DropSystem;
using Velmora.ExpressionParser;

namespace Game.Domain.Definitions;

[DDEObject]
public sealed class SummonItemDef
{
    [DDE("key")] public string key;
    [DDE("is_rare")] public bool isRare;
    [DDE("weight")] public FormulaBigDouble weight;
    /// <summary>
    /// A column of its own, not worked out from weight, so changing one leaves the other as it was.
    /// </summary>
    [DDE("displayed_percent")] public float displayedPercent;
    [DDE("guaranteed_condition", null)] public FormulaPredicate? guaranteedCondition;
    [DDE("available_condition", null)] public FormulaPredicate? availableCondition;
    [DDE("drop")] public DropDef drop;
}
