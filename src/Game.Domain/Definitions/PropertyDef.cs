/*
 * Holds a named value as an optional formula, a list of plain numbers, or both.
 */
using Velmora.DirtyDataEditor;
using Velmora.ExpressionParser;

namespace Game.Domain.Definitions;

[DDEObject]
public sealed class PropertyDef
{
    [DDE("key")] public string key;
    [DDE("property", null)] public FormulaBigDouble? property;
    [DDE("properties_list", DDE.Empty)] public List<BigDouble> propertyList;
}
