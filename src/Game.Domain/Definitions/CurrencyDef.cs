/*
 * Describes one currency with its category, maximum and display setting; other tables name it by
 * key.
 */
using Velmora.DirtyDataEditor;
using Velmora.ExpressionParser;

namespace Game.Domain.Definitions;

[DDEObject]
public sealed class CurrencyDef
{
    [DDE("key")] public string key;
    [DDE("category", CurrencyCategory.None)] public CurrencyCategory category;
    [DDE("max_amount", 0)] public BigDouble maxAmount;
    [DDE("gpm")] public FormulaBigDouble gpm;
    [DDE("view_integer", false)] public bool viewInteger;
    /// <summary>
    /// True when the row leaves it out, while view_integer is then false.
    /// </summary>
    [DDE("drop_on_defeat", true)] public bool dropOnDefeat;
}
