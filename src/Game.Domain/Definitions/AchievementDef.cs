/*
 * Ties an achievement to a game property from GameProperties.Ints and a whole number.
 */
using Velmora.DirtyDataEditor;

namespace Game.Domain.Definitions;

[DDEObject]
public sealed class AchievementDef
{
    [DDE("key")] public string key;
    [DDE("property"), KeyOf(typeof(GameProperties.Ints))] public string property;
    [DDE("value")] public int value;
}
