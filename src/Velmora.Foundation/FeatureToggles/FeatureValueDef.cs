using Velmora.DirtyDataEditor;
using Velmora.ExpressionParser;

namespace Velmora.FeatureToggles;

/// <summary>What a feature is: a number, a text, or both.</summary>
[DDEObject]
public sealed class FeatureValueDef
{
    /// <summary>Gives the number; 0 switches the feature off.</summary>
    [DDE("formula", null)] public FormulaInt? formula;

    /// <summary>The text.</summary>
    [DDE("text", null)] public string? text;
}
