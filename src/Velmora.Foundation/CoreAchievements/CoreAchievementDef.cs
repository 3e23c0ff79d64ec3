using Velmora.DirtyDataEditor;

namespace Velmora.CoreAchievements;

/// <summary>A milestone that is reported once: a whole number of the game properties has reached a value.</summary>
[DDEObject]
public sealed class CoreAchievementDef
{
    /// <summary>Its name, and that of the switch that remembers it.</summary>
    [DDE("key")] public string key = null!;

    /// <summary>The game property that is measured.</summary>
    [DDE("property")] public string property = null!;

    /// <summary>The value to reach.</summary>
    [DDE("value")] public int value;
}
