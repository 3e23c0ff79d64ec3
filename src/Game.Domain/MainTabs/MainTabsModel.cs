namespace Game.Domain.MainTabs;

public sealed class MainTabsModel(Lifetime lifetime, LookupCollection<MainTabDef> defs, GameData gameData)
    : KeyedSingleInstanceModel<MainTabDef, MainTabData, MainTabModel>(lifetime, defs, gameData.MainTabs.Lookup)
{
    public ModelList<MainTabModel> AllValues => Values;

    public MainTabModel? SelectedPrimaryTab => FindSelected(TabType.Primary);

    public MainTabModel? SelectedSecondaryTab => FindSelected(TabType.Secondary);

    /// A secondary tab covers the primary one, which stays selected behind it.
    public MainTabModel? SelectedTab => SelectedSecondaryTab ?? SelectedPrimaryTab;

    public bool AnyTabInTransition => TryFind(static tab => tab.InTransition, out _);

    MainTabModel? FindSelected(TabType type) => TryFind(type, static (type, tab) => tab.Type == type && tab.IsSelected, out var found) ? found : null;
}
