namespace Game.Domain.MainTabs;

public sealed class MainTabsModel(Lifetime lifetime, LookupCollection<MainTabDef> defs, GameData gameData)
    : KeyedSingleInstanceModel<MainTabDef, MainTabData, MainTabModel>(lifetime, defs, gameData.MainTabs.Lookup)
{
    public ModelList<MainTabModel> AllValues => Values;

    public MainTabModel? SelectedPrimaryTab => FindSelected(TabType.Primary);

    public MainTabModel? SelectedSecondaryTab => FindSelected(TabType.Secondary);

    /// <summary>A secondary tab covers the primary one, which stays selected behind it.</summary>
    public MainTabModel? SelectedTab => SelectedSecondaryTab ?? SelectedPrimaryTab;

    /// <summary>Whether the bar of tabs is on the screen. Pages of secondary tabs cover it.</summary>
    public bool IsBarShown => SelectedSecondaryTab == null;

    /// <summary>The tab that the hub fades over to.</summary>
    public MainTabModel? TabInTransition => TryFind(static tab => tab.InTransition, out var found) ? found : null;

    public bool AnyTabInTransition => TabInTransition != null;

    MainTabModel? FindSelected(TabType type) => TryFind(type, static (type, tab) => tab.Type == type && tab.IsSelected, out var found) ? found : null;
}
