/*
 * Finds buttons that take a click and then do nothing. TryButtons opens a place, notes the names
 * of the buttons a click can reach, and has Outcome reopen the place for each name, once leaving
 * the button alone and once clicking it. Two equal outcomes mean a dead button. An outcome joins
 * the number of user data transactions with what Look reads off the screen. Findings gather in one
 * list that Dispose checks after each test, so a run reports them together instead of stopping at
 * the first.
 */
using System.Text;
using Engine.Canvas;
using Game.Domain.Campaigns;
using Game.Domain.Currencies;
using Game.Domain.Definitions;
using Game.Domain.Locations;
using Game.Domain.MainTabs;
using Game.Domain.Navigation;
using Game.Domain.Quests;
using Game.UI.Flows.Hub;
using Game.UI.Views.Settings;
using Velmora;
using Velmora.UI;
using static Game.Domain.CoreConstants;

namespace Game.Tests.Hub;

/// <summary>A button that looks alive answers the first click that reaches it: with a screen, a toast or any other change.</summary>
public sealed class LiveButtonTests : IDisposable
{
    const string Box = "Click the box!";

    readonly WholeGame game = new(preset: "middle");
    readonly List<string> dead = [];

    public LiveButtonTests()
    {
        foreach (var tab in game.Get<MainTabsModel>().AllValues)
            if (tab.ShowUnlock)
                game.Execute(new UnlockMainTabCommand(tab.Key));
        game.Sleep(hours: 3);
    }

    public void Dispose()
    {
        // Errors are read after the game is disposed, so those recorded during disposal count too.
        game.Dispose();
        Assert.Empty(game.Errors);
        Faults.AssertNone(dead);
    }

    [Fact]
    public void On_every_screen()
    {
        foreach (var screen in HubScreens.All)
            TryButtons(screen.Name, () => new HubScreens(game).Open(screen));
    }

    [Fact]
    public void In_every_window_that_comes_up_by_itself()
    {
        foreach (var (name, open) in new HubScreens(game).Surprises)
            TryButtons(name, open);
    }

    [Fact]
    public void On_every_tab_as_soon_as_it_is_there()
    {
        string[] tabs = [MainTabs.MAP, MainTabs.HEROES, MainTabs.RADIO, MainTabs.LOCKED, MainTabs.MISSIONS, SecondaryTabs.SPECIAL_ORDERS, MainTabs.BOSSES, SecondaryTabs.ENDLESS_TOWER, SecondaryTabs.MISSION];
        foreach (var tab in tabs)
        {
            // Each tab is tried twice: by switching to it inside the present hub, and by entering
            // a hub that starts on it.
            TryButtons(tab, () => game.World.InitiateFlow(new SwitchTabFlow(tab)));
            TryButtons(tab + " of a new hub", () => EnterHub(tab));
        }
    }

    [Fact]
    public void On_the_map_while_the_hero_walks()
    {
        // Taken outside the lambda, because each opening completes this mission and the next one
        // must put the same mission back.
        var won = game.Get<CampaignsModel>().Current!.Current!;
        TryButtons("walk", () =>
        {
            Change(() =>
            {
                // Undoes the last opening. If the won mission has level 3, then 3, 4 and all later
                // ones lose their completion, and only 3 counts as encountered.
                foreach (var mission in game.Get<CampaignsModel>().Current!.Locations.Where(mission => mission.LevelNumber >= won.LevelNumber))
                {
                    (mission.Data.Completed.Value, mission.Data.IsVictoryShown.Value) = (0, false);
                    mission.Data.IsEncountered.Value = mission == won;
                }
            });
            game.Execute(new CompleteLocationCommand(won.Key));
            EnterHub(MainTabs.MAP);
        });
    }

    void EnterHub(string tab)
    {
        game.Execute(new RequestEnterHubCommand(tab));
        // Waits until the old hub is gone; otherwise its buttons could be taken for those of the
        // new one.
        game.RunUntil(() => !game.Sees("Heroes") && !game.Sees("Map"));
    }

    /// <summary>Opens a place once for each of its buttons.</summary>
    void TryButtons(string place, Action open)
    {
        Open(open);
        game.RunUntil(() => Buttons().Any());
        // Two more seconds let buttons that arrive later join the first.
        game.Run(2);
        var buttons = Buttons().Select(NameOf).Distinct().ToArray();
        dead.AddRange(DeadWords().Select(word => $"{place}: the word {word}"));
        Assert.NotEmpty(buttons);
        foreach (var name in buttons)
        {
            // Null means that the button did not come back within the time limit, so there is
            // nothing to compare and the second opening is spared.
            var untouched = Outcome(open, name, isClicked: false);
            if (untouched != null && untouched == Outcome(open, name, isClicked: true))
                dead.Add($"{place}: {name}");
        }
    }

    /// <summary>What the game looks like soon after a button could first be clicked; nothing if it is not there any more.</summary>
    string? Outcome(Action open, string name, bool isClicked)
    {
        Open(open);
        // Only the difference is compared, since the version moves on between openings: 120 to 121
        // and 121 to 122 both give 1.
        var saved = App.Current.UserDataService.Root.TransactionVersion;
        for (var frames = 180; frames > 0; frames--)
        {
            // Looks again after every single frame, so the click comes as early as the button can
            // be reached.
            game.RunFrames(1);
            if (Buttons().FirstOrDefault(element => NameOf(element) == name) is not { } button)
                continue;
            if (isClicked)
                game.Click(button);
            else
                game.RunFrames(2);
            // An answer has this long to show; a slower one counts as none.
            game.Run(0.75f);
            return $"{App.Current.UserDataService.Root.TransactionVersion - saved} {Look()}";
        }
        return null;
    }

    void Open(Action open)
    {
        // Steers back to a free hub from wherever the last click led. A waiting box is tapped
        // first, then a foreign scene is left once no flow runs, and open windows are closed with
        // Back.
        game.RunUntil(() => App.ExecutingFlow == null && HubScreens.IsHubFree && game.Scene == SceneType.Hub, seconds: 60, beforeEachFrame: () =>
        {
            if (game.Sees(Box))
                game.Tap(Box);
            else if (game.Scene != SceneType.Hub && App.ExecutingFlow == null)
                game.EnterHub();
            else if (!HubScreens.IsHubFree || game.Sees("Cancel"))
                game.Back();
        });
        // Earlier clicks may have spent something, so stocks are refilled before each opening:
        // 4999 gains 5000, while 5000 is left as it is.
        foreach (var currency in game.Get<CurrenciesModel>().Values.Where(static currency => currency.Amount < 5000))
            game.Execute(new AddCheatCurrencyCommand(currency.Key, 5000));
        game.Execute(new CompleteAllQuestsCheatCommand());
        open();
    }

    // Those that a click would reach at this moment. What leads out of the game can't be watched.
    IEnumerable<Element> Buttons() => game.Shown().Where(element => element.Get<Button>() is { CanClick: true } && ButtonAt(element) == element
        && element.GetInParents<PolicyView>() == null);

    // What is written on a button or beside it is pressed with it. The last row of a long list may end below the window.
    IEnumerable<string> DeadWords() =>
        from button in Buttons()
        from word in game.Shown(button).OfType<Text>()
        where word.Content.Length > 0 && word.GetInParents<Button>()!.Element == button && ButtonAt(word) != button && game.MiddleOf(word).Y > 0
        select word.Content.ToString();

    /// <summary>
    /// Takes the topmost hit at the middle of the place and climbs to its nearest button. A covered
    /// button therefore yields another element or null.
    /// </summary>
    Element? ButtonAt(Element place) => game.Host.Canvas.FindAt(game.Host.Canvas.FromScreen(game.MiddleOf(place)))?.GetInParents<Button>()?.Element;

    // All items of a list share it.
    static string NameOf(Element element)
    {
        // Elements are looked up by this path after each reopening. An unnamed third child of
        // "row" becomes "/row/2" behind the type name of the nearest view above, since indexes
        // start at zero.
        var name = "";
        for (; element.Get<AutoView>() == null && element.Parent is { } parent; element = parent)
            name = $"/{(element.Name.Length > 0 ? element.Name : parent.Children.ToList().IndexOf(element))}{name}";
        return element.Get<AutoView>()?.GetType().Name + name;
    }

    // All that the player can read and press but running clocks.
    string Look()
    {
        var look = new StringBuilder();
        foreach (var element in game.Shown())
        {
            look.Append(element.Name).Append(element.Box?.GetHashCode());
            // Digits are left out, so "0:59" and "0:58" both read ":" and a ticking clock is no
            // change.
            if (element is Text text)
                foreach (var letter in text.Content)
                    if (!char.IsDigit(letter))
                        look.Append(letter);
        }
        return look.ToString();
    }

    void Change(Action change)
    {
        using (game.Get<IUserDataService>().Root.BeginTransactionScope("Change"))
            change();
    }
}
