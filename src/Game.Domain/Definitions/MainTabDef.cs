/*
 * Describes one tab of the main screen, with its order and two optional conditions, one for
 * unlocking it and one for its notification. A null condition means that the row gives none.
 */
using Velmora.DirtyDataEditor;
using Velmora.ExpressionParser;

namespace Game.Domain.Definitions;

[DDEObject]
public sealed class MainTabDef
{
    [DDE("key")] public string key;
    [DDE("unlock_condition", null)] public FormulaPredicate? unlockCondition;
    [DDE("default_selected", false)] public bool defaultSelected;
    [DDE("sort_order", 0)] public int sortOrder;
    [DDE("has_notify_condition", null)] public FormulaPredicate? hasNotifyCondition;
    [DDE("show_unlock", false)] public bool showUnlock;
    [DDE("type")] public TabType type;
}
