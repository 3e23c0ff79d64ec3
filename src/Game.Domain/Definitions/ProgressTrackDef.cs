/*
 * Describes one tracked event; the adapters are pairs of plain text with no KeyOf, so nothing here
 * ties them to a table.
 */
using Velmora.DirtyDataEditor;
using Velmora.ExpressionParser;

namespace Game.Domain.Definitions;

[DDEObject]
public sealed class ProgressTrackDef
{
    [DDE("key")] public string key;
    [DDE("adapters")] public Dictionary<string, string> adapters;
    [DDE("event_name")] public string eventName;
    [DDE("parameter_name", null)] public string? parameterName;
    [DDE("condition", null)] public FormulaPredicate? condition;
}
