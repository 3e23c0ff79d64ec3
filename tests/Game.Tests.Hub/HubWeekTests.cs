using Game.Domain.Currencies;
using Game.Domain.Data;
using Game.Domain.Definitions;
using Game.Domain.Items;
using Velmora;
using Velmora.DropSystem;
using Velmora.GameProperties;
using Velmora.Numerics;
using static Game.Domain.CoreConstants;
using static Game.Domain.GameProperties;

namespace Game.Tests.Hub;

/// <summary>A week of somebody who looks in three times a day and takes whatever there is to take.</summary>
public sealed class HubWeekTests : IDisposable
{
    const int Days = 7;
    const float PosterSeconds = 5.5f;

    readonly WholeGame game = new(preset: "middle");
    readonly Ledger ledger;
    readonly Dictionary<string, int> quests = new() { ["daily"] = 0, ["weekly"] = 0, ["special"] = 0 };
    int missions;

    public HubWeekTests()
    {
        ledger = new(game);
        game.SkipIntroductions();
        game.Run(1);
        // Most of a special quest is done already.
        game.Execute(new IncrementGamePropertyIntCommand(Ints.HeroLevelUpCount, 40));
    }

    public void Dispose()
    {
        CoreAnalytics.Sdk = null;
        game.Dispose();
    }

    [Fact]
    public void After_a_week_of_everything_the_books_are_right()
    {
        var won = Count(Ints.CampaignMissionCompleteCount);
        for (var day = 0; day < Days; day++)
        {
            ComeBackAfter(hours: 10);
            CollectIncome();
            TakeGifts();

            ComeBackAfter(hours: 5);
            WinMission();
            ImproveSquad();

            ComeBackAfter(hours: 9.1f);
            CollectIncome();
            WatchAndSkip();
            FinishQuests();
            Buy();
            Summon();

            ledger.AssertIsRight();
            Assert.Empty(game.Errors);
            if (day == 3)
                Restart();
        }
        Assert.Equal((2 * Days, Days), (Count(Ints.TimeRewardsCollectedCount), Count(Ints.AdWatchedCount)));
        Assert.Equal((quests["daily"], quests["weekly"]), (Count(Ints.DailyQuestsCompletedCount), Count(Ints.WeeklyQuestsCompletedCount)));
        Assert.DoesNotContain(0, quests.Values);
        Assert.Equal(won + missions, Count(Ints.CampaignMissionCompleteCount));
    }

    int Count(IntGamePropertyName counter) => game.Get<GamePropertiesModel>().Get(counter);

    void Restart()
    {
        CoreAnalytics.Sdk = null;
        game.Restart();
        CoreAnalytics.Sdk = ledger;
    }

    void ComeBackAfter(float hours)
    {
        game.Sleep(hours);
        BackToHub();
    }

    void CollectIncome()
    {
        Open("income");
        game.Tap("collect");
        BackToHub();
    }

    // The free bonus of the day, and what the store gives away.
    void TakeGifts()
    {
        Open("income");
        game.Tap("watch_ad_and_collect");
        BackToHub();
        Open("Store");
        game.Tap("Free");
        BackToHub();
        Open("Map");
    }

    void WinMission()
    {
        game.RunUntil(() => game.Sees("start") || game.Reads("ROAD_FREE"));
        if (!game.Sees("start"))
            return;
        Open("start");
        game.RunUntil(() => game.Sees("pause"));
        missions += game.Location.IsRegularMission ? 1 : 0;
        ledger.PromiseMissionRewards();
        game.WinBattle();
        game.RunUntil(() => game.Sees("leave"));
        ledger.PutAwayFoundItems();
        game.Tap("leave");
        // A new chapter is introduced first.
        game.RunUntil(() => game.Scene == SceneType.Hub, beforeEachFrame: () => game.TapIfSeen("Continue"));
        BackToHub();
    }

    void ImproveSquad()
    {
        Open("Heroes");
        Open("HeroAssaultJohn");
        Open("level_up");
        Tap("buy", times: 5);
        BackToHub();
        Open("Gear");
        Tap("equip_best");
        Open("slot");
        Open("upgrade");
        Tap("buy", times: 3);
        BackToHub();
        Open("Map");
    }

    void WatchAndSkip()
    {
        float[] patience = [1, PosterSeconds];
        foreach (var seconds in patience)
        {
            Open("income");
            game.Tap("watch_ad_and_collect");
            game.Run(seconds);
            game.Tap("close");
            game.Run(0.5f);
            BackToHub();
        }
    }

    void FinishQuests()
    {
        Open("quests");
        foreach (var page in quests.Keys.ToArray())
        {
            if (game.Sees(page)) // not the one that is open already
                Open(page);
            while (Array.Find(["finish", "collect_all"], game.Sees) is { } button)
            {
                quests[page] += button == "finish" ? 1 : 0;
                Open(button);
                game.Tap("button");
                game.Run(1);
            }
        }
        BackToHub();
    }

    void Buy()
    {
        Open("Store");
        if (game.Balance("Gems") >= 20)
        {
            Open("20");
            ledger.Pay("Gems", 20);
        }
        BackToHub();
    }

    void Summon()
    {
        Open("Recruit");
        var packs = BigDouble.Min(10, BigDouble.Floor(game.Balance(Currencies.BOOSTERS)));
        if (packs >= 1)
        {
            ledger.Pay(Currencies.BOOSTERS, packs);
            Open($"Call x{(packs > 1 ? packs : 1)}");
            BackToHub();
        }
        Open("Map");
    }

    void Open(string name)
    {
        game.Tap(name);
        game.Run(1);
    }

    void Tap(string name, int times = 1)
    {
        for (; times > 0; times--)
        {
            game.Tap(name);
            game.Run(0.5f);
            if (game.Reads("SKILL_NEWS_IMPROVED"))
                game.Back();
        }
    }

    // Taps on whatever leads on, and closes the rest.
    void BackToHub() => game.RunUntil(() => App.ExecutingFlow == null && HubScreens.IsHubFree && game.Get<GameData>().Drops.IsEmpty, seconds: 60, beforeEachFrame: () =>
    {
        string[] waysOn = ["Click the box!", "claim", "Continue", "new_tab", "spotlight"];
        if (Array.Find(waysOn, game.Sees) is { } way)
            game.Tap(way);
        else if (!HubScreens.IsHubFree)
            game.Back();
    });

    /// <summary>Writes down what was promised and what was paid, and compares it with what the player has.</summary>
    sealed class Ledger : EventListener
    {
        readonly WholeGame game;
        readonly HashSet<string> seen = [];
        readonly HashSet<string> heroes;
        readonly Dictionary<string, BigDouble> collected;
        readonly Dictionary<string, BigDouble> paid = new() { ["Gems"] = 0, [Currencies.BOOSTERS] = 0 };
        int items;

        public Ledger(WholeGame game)
        {
            this.game = game;
            heroes = [.. UnlockedHeroes];
            collected = game.Get<CurrenciesModel>().Values.ToDictionary(static currency => currency.Key, static currency => (BigDouble)currency.TotalCollected);
            foreach (var key in paid.Keys)
                paid[key] = collected[key] - game.Balance(key);
            items = ItemCount;
            CoreAnalytics.Sdk = this;
        }

        IEnumerable<string> UnlockedHeroes => game.Heroes.UnlockedValues.Select(static hero => hero.Key);

        int ItemCount => game.Get<ReceivedItemsModel>().Values.Count;

        // Comes before every command, so that no reward is given unseen.
        public override void ReportEvent(string name, string? json = null)
        {
            foreach (var queued in game.Get<GameData>().Drops.Dict)
                if (seen.Add(queued.Guid))
                    DropUtils.GetAllDrops(queued.Drop.Value).ForEach(Promise);
        }

        public void Pay(string currency, BigDouble amount) => paid[currency] += amount;

        /// <summary>The mission that is played pays by itself at its end.</summary>
        public void PromiseMissionRewards()
        {
            foreach (var (key, amount) in game.Location.CurrencyRewards)
                collected[key] += amount;
            foreach (var hero in game.Location.VictoryDrops.OfType<HeroDropDef>())
                Promise(Drop.Int(DropTypes.HERO, hero.heroKey!, 1));
        }

        /// <summary>What lies on the street is drawn at random.</summary>
        public void PutAwayFoundItems() => items = ItemCount;

        public void AssertIsRight()
        {
            Assert.Equal(collected, game.Get<CurrenciesModel>().Values.ToDictionary(static currency => currency.Key, static currency => (BigDouble)currency.TotalCollected));
            foreach (var (key, amount) in paid)
                Assert.Equal((key, collected[key] - amount), (key, game.Balance(key)));
            Assert.Equal(heroes.Order(), UnlockedHeroes.Order());
            Assert.Equal(items, ItemCount);
        }

        void Promise(Drop drop)
        {
            switch (drop.GetItemType())
            {
                case DropTypes.CURRENCY:
                    collected[drop.ItemKey] += drop.BigDoubleAmount;
                    break;
                case DropTypes.HERO when !heroes.Add(drop.ItemKey):
                    collected[game.Heroes.GetByKey(drop.ItemKey)!.CopyCurrencyKey] += 1;
                    break;
                case DropTypes.ITEM:
                    items++;
                    break;
            }
        }
    }
}
