/*
 * Checks when main tabs open, ask for attention and cover one another, on a small table of its
 * own. The constructor configures the tabs before each test, and the tests then move
 * HeroLevelUpCount by CountLevelUp and read the result from MainTabsModel.
 */
using Game.Domain.Definitions;
using Game.Domain.MainTabs;
using Velmora.GameProperties;

namespace Game.Domain.Tests.MainTabs;

public sealed class MainTabTests : IDisposable
{
    /// <summary>
    /// Heroes has no unlock condition and is open from the start. The other two want a count of
    /// exactly 1, so a second level-up makes their condition false again.
    /// </summary>
    readonly PlayedGame game = new(("main_tabs", """
        ---
        key: "Heroes"
        has_notify_condition: "HeroLevelUpCount > 0"
        type: "Primary"
        ---
        key: "Radio"
        unlock_condition: "HeroLevelUpCount = 1"
        show_unlock: true
        type: "Primary"
        ---
        key: "Shop"
        unlock_condition: "HeroLevelUpCount = 1"
        type: "Secondary"
        """));
    readonly MainTabsModel tabs;

    public MainTabTests()
    {
        game.Execute(new InitialConfigureMainTabsCommand());
        tabs = game.Get<MainTabsModel>();
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_tab_that_was_presented_stays_open_whatever_becomes_of_its_condition()
    {
        string Open(Func<MainTabModel, bool> is_) => string.Join(' ', tabs.AllValues.Where(is_).Select(tab => tab.Key));
        Assert.Equal("Heroes", Open(tab => tab.IsUnlocked));

        CountLevelUp();
        Assert.Equal("Heroes Radio Shop", Open(tab => tab.IsUnlocked));
        Assert.Equal("Radio", Open(tab => tab.ShowUnlock));

        // Marks Radio as presented but not Shop. At a count of 2 neither condition holds, so Radio
        // stays open and Shop closes.
        game.Execute(new UnlockMainTabCommand("Radio"));
        CountLevelUp();
        Assert.Equal("Heroes Radio", Open(tab => tab.IsUnlocked));
        Assert.Equal("", Open(tab => tab.ShowUnlock));
    }

    [Fact]
    public void A_tab_calls_for_attention_until_the_player_is_there()
    {
        var heroes = tabs.Get("Heroes");
        CountLevelUp();
        Assert.True(heroes.HasNotify);
        // The count is still 1 and the condition holds, so it is the selection that silences the
        // tab.
        heroes.IsSelected = true;
        Assert.False(heroes.HasNotify);
    }

    [Fact]
    public void A_secondary_tab_covers_the_primary_one()
    {
        Assert.Null(tabs.SelectedTab);
        tabs.Get("Heroes").IsSelected = true;
        Assert.Equal("Heroes", tabs.SelectedTab?.Key);
        // Heroes stays selected too, and the secondary tab wins.
        tabs.Get("Shop").IsSelected = true;
        Assert.Equal(TabType.Secondary, tabs.SelectedTab?.Type);
    }

    void CountLevelUp() => game.Execute(new IncrementGamePropertyIntCommand(Domain.GameProperties.Ints.HeroLevelUpCount, 1));
}
