using Velmora.ExpressionParser;

namespace Game.Domain.MainTabs;

/// <summary>A tab of the hub. What is selected or moving is not saved.</summary>
public sealed class MainTabModel : Model<MainTabDef, MainTabData>
{
    readonly Atom<bool> isSelected = new(false);
    readonly Atom<bool> inTransition = new(false);
    readonly Atom<bool> tierUpNotify = new(false);
    readonly Computed<bool> isUnlocked;
    readonly Computed<bool> hasNotify;

    public MainTabModel(Lifetime lifetime, MainTabDef def, MainTabData data, AppSharedFormulaContext formulas) : base(lifetime, def, data)
    {
        var ctx = new FormulaContext<int>(lifetime, formulas);
        isUnlocked = new(lifetime, () => UnlockShown || def.unlockCondition.Holds(ctx));
        hasNotify = new(lifetime, () => TierUpNotify || !IsSelected && def.hasNotifyCondition?.Calc(ctx) == true);
    }

    public string Key => Def.key;

    public bool DefaultSelected => Def.defaultSelected;

    public int SortOrder => Def.sortOrder;

    public TabType Type => Def.type;

    public bool UnlockShown => Data.UnlockShown.Value;

    /// <summary>A tab that was once presented stays, whatever becomes of its condition.</summary>
    public bool IsUnlocked => isUnlocked.Value;

    /// <summary>Whether the player has yet to be shown that the tab is open now.</summary>
    public bool ShowUnlock => Def.showUnlock && !UnlockShown && IsUnlocked;

    /// <summary>Whether something in the tab waits for the player.</summary>
    public bool HasNotify => hasNotify.Value;

    public bool IsSelected
    {
        get => isSelected.Value;
        set => isSelected.Value = value;
    }

    public bool InTransition
    {
        get => inTransition.Value;
        set => inTransition.Value = value;
    }

    /// <summary>Marks the tab whatever its condition says.</summary>
    public bool TierUpNotify
    {
        get => tierUpNotify.Value;
        set => tierUpNotify.Value = value;
    }
}
