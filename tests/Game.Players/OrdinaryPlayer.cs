using System.Numerics;
using Engine.Canvas;
using Engine.Hosting;
using Game.Domain;
using Game.Domain.Definitions;
using Game.UI.Views.Equipment;
using Game.UI.Views.Heroes;
using Game.UI.Views.Store;
using Velmora;

namespace Game.Players;

/// <summary>Plays the campaign as most people would, with the mouse and with nothing to go by but what is on the screen: fights by hand, follows the lessons,
/// answers every badge but that of the bosses, and spends everything at once on whoever is weakest.</summary>
public sealed class OrdinaryPlayer(WholeGame game)
{
    const int Patience = 5000;
    const float SecondsToLook = 1;
    const float SecondsToOpen = 0.5f;
    const float SecondsToHold = 2;

    // The last of a squad may hold out for long.
    const float LongestFight = 600;

    // Screens change no faster than people look.
    const int StepsPerSecondInHub = 20;
    const int StepsPerSecondInBattle = 30;

    const int PacksOfBucks = 3;
    const string Burst = "burst";

    // What leads on from the screens between two battles. A lesson lies on top of the others.
    static readonly string[] WaysOn = ["spotlight", "Continue", "leave", "call", "Click the box!", "Collect", "claim", "close", "return", "Done"];

    static readonly string[] WaysToLearn = ["fuse", "level_up", Burst];

    static readonly string[] QuestRewards = ["finish", "collect_all"];
    static readonly string[] WaysToPower = ["Weakest", "Gear", "Bursts", "Calls", "Weak", "Change", "Bucks"];
    static readonly string[] QuestTabs = ["daily", "weekly", "special"];

    readonly VisibleButtons buttons = new(game);
    int looks;

    public LessonLog Lessons { get; } = new(game);

    public bool TrainsHeroes { get; init; } = true;

    /// <summary>Otherwise the player opens neither until the page after a defeat says that it would help.</summary>
    public bool OpensGearAndBursts { get; set; } = true;

    /// <summary>Otherwise the player presses on enemies and grenades, and holds still.</summary>
    public bool Drags { get; init; } = true;

    /// <summary>Fights the battle that has begun, to its end.</summary>
    public Outcome Fight()
    {
        var (mission, start) = (game.Location, game.Host.Clock.Time);
        var power = game.Heroes.SessionTeamPowerRating / mission.LevelPower;
        var isWon = mission.IsStealthPuzzle ? new Sniper(game).Solve() : FightInStreet();
        var health = game.Heroes.CurrentSessionPlayerTeam.Average(static hero => hero.HealthRatio.ToDoubleUnsafe());
        return new(mission.LevelNumber, isWon, game.Host.Clock.Time - start, power.ToDoubleUnsafe(), health);
    }

    bool FightInStreet()
    {
        var bot = new Bot(game) { Drags = Drags };
        game.RunUntil(() => bot.IsWon || game.Heroes.IsSessionTeamDead, LongestFight, () =>
        {
            // Newcomers leave a button alone until they are told of it.
            bot.CastsSkills = Lessons.WasTold(CoreConstants.Tutorials.USE_ABILITY);
            if (Lessons.IsTold(CoreConstants.Tutorials.TAKE_COVER))
                TakeCover(bot);
            else if (Lessons.IsTold(CoreConstants.Tutorials.THROW_GRENADE))
                bot.FollowGrenade();
            else
                bot.Act();
        });
        bot.Release();
        return bot.IsWon;
    }

    void TakeCover(Bot bot)
    {
        bot.Release();
        game.RunFrames(1);
        game.Click(game.Host.Screen.Size / 2);
        game.Click(game.Host.Screen.Size / 2);
        Look();
    }

    /// <summary>Reads on the page after a defeat what would make the squad stronger, and does it before anything else.</summary>
    public void FollowAdvice()
    {
        game.RunUntil(() => game.Reads("MISSION_FAILED"));
        Look();
        var advice = Array.Find(WaysToPower, way => game.Reads("MISSION_FAILED_Squad_" + way));
        ReturnToHub();
        if (advice == "Calls")
            CallHeroes();
        if (advice is "Weak" or "Bucks")
            BuyBucks();
        if (advice is null or "Calls")
            return;
        Open("Heroes");
        if (advice is "Weak" or "Change")
            ChooseSquad();
        if (advice == "Gear")
            Equip();
        else
            Train(withBursts: advice == "Bursts");
    }

    /// <summary>Leaves whatever is open, from the result of a battle on, until only the hub is left.</summary>
    public void ReturnToHub()
    {
        game.Hurry(StepsPerSecondInHub);
        Look();
        while (game.Scene != SceneType.Hub || !HubScreens.IsHubFree || App.ExecutingFlow != null)
            GoOn();
    }

    /// <summary>Sees to the heroes and begins the next battle.</summary>
    public void SetOut()
    {
        looks = 0;
        if (TrainsHeroes)
            AnswerBadges();
        OpenMap();
        BeginBattle();
    }

    /// <summary>Begins the battle whose page is open.</summary>
    public void BeginBattle()
    {
        looks = 0;
        while (game.Scene == SceneType.Hub || !game.Sees("pause"))
        {
            if (buttons.IsBright("start"))
                Press("start");
            else if (buttons.IsBright("Best squad"))
                GatherTeam();
            else
                GoOn();
        }
        game.Hurry(StepsPerSecondInBattle);
    }

    // Nobody presses a button before reading the text above it.
    void GoOn()
    {
        var way = Array.Find(WaysOn, buttons.IsBright);
        Look();
        if (way == null || !buttons.IsBright(way))
            return;
        // Some lessons end at a price, and whoever presses beside it pays none.
        if (way == "spotlight" && !TrainsHeroes)
            game.Click(Vector2.One);
        else
            game.Tap(way);
        game.Run(SecondsToOpen);
    }

    public void AnswerBadges()
    {
        OpenMap();
        while (buttons.HasNews("income"))
            CollectIncome();
        while (buttons.HasNews("quests"))
            CollectQuests();
        if (buttons.HasNews("Store"))
            CollectGifts();
        if (buttons.HasNews("Recruit"))
            CallHeroes();
        Open("Heroes");
        if (buttons.IsBright("Change"))
            ChooseSquad();
        while (OpensGearAndBursts && buttons.HasNews("Gear"))
            Equip();
        Train(OpensGearAndBursts);
    }

    // Once a day the button for an advertisement shows none.
    void CollectIncome()
    {
        Press("income");
        Press(game.Reads("INCOME_FREE") ? "watch_ad_and_collect" : "collect");
        ReturnToHub();
    }

    void CollectQuests()
    {
        Press("quests");
        CollectFromTab();
        while (Array.Find(QuestTabs, buttons.HasNews) is { } tab)
        {
            Press(tab);
            CollectFromTab();
        }
        ReturnToHub();
    }

    // Special quests are more than fit on the screen. The button of the tab that is open leads nowhere.
    void CollectFromTab()
    {
        for (var screens = buttons.IsBright("special") ? 1 : 3; screens > 0; screens--)
        {
            while (Array.Find(QuestRewards, buttons.IsBright) is { } reward)
            {
                Press(reward);
                while (!game.Reads("QUESTS_TITLE"))
                    GoOn();
            }
            if (screens > 1)
                ScrollDown();
        }
    }

    void CollectGifts()
    {
        Open("Store");
        while (FindNews<StoreGiftItemView>() is { } gift)
        {
            game.Click(gift);
            ReturnToHub();
        }
    }

    void CallHeroes()
    {
        Open("Recruit");
        Press(buttons.IsBright("call_many") ? "call_many" : "call_one");
        ReturnToHub();
    }

    void BuyBucks()
    {
        Open("Store");
        while (FindPackOfBucks() is { } pack)
        {
            game.Click(pack);
            ReturnToHub();
        }
    }

    // They stand before everything else that gems buy. The last one whose price is green is the largest that the player can pay.
    Element? FindPackOfBucks() => game.Shown().Where(static card => card.Get<StoreCurrencyItemView>() != null).Take(PacksOfBucks)
        .LastOrDefault(card => game.Shown(card).Any(static element => element.Box?.Name == "btn-green"));

    void ChooseSquad()
    {
        Press("Change");
        Press("Best squad");
        ReturnToHub();
    }

    public void Equip()
    {
        Press("Gear");
        if (buttons.IsBright("equip_best"))
            Press("equip_best");
        while (FindNews<EquipmentSlotView>() is { } weakest)
        {
            game.Click(weakest);
            Press("upgrade");
            Hold("buy");
            while (!game.Sees("equip_best"))
                GoOn();
        }
        ReturnToHub();
    }

    // Whoever leaves bursts alone passes heroes by who have nothing else to learn.
    void Train(bool withBursts)
    {
        var passed = 0;
        while (FindNews<HeroItemView>(passed) is { } weakest)
        {
            game.Click(weakest);
            Look();
            var way = Array.Find(WaysToLearn, way => buttons.HasNews(way) && (withBursts || way != Burst));
            if (way != null)
            {
                Press(way);
                Hold("buy");
            }
            passed = way == null ? passed + 1 : 0;
            ReturnToHub();
        }
    }

    // The one with the lowest number on it, which is the level of heroes and gear.
    Element? FindNews<TCard>(int passed = 0) where TCard : ElementBehaviour =>
        buttons.WithNews.Where(static button => button.GetInParents<TCard>() != null)
            .OrderBy(button => buttons.ReadNumber(button.GetInParents<TCard>()!.Element)).Skip(passed).FirstOrDefault();

    public void Press(string button)
    {
        while (!buttons.IsBright(button))
            GoOn();
        game.Tap(button);
        Look();
    }

    public void Hold(string button)
    {
        game.RunUntil(() => game.Sees(button));
        var place = game.Host.FindOnScreen(button)!.Value;
        game.Point(PointerAction.Press, place);
        game.Run(SecondsToHold);
        game.Point(PointerAction.Release, place);
        Look();
    }

    public void ScrollDown()
    {
        var place = game.Host.Screen.Size / 2;
        game.Point(PointerAction.Press, place);
        for (var step = 0; step < 10; step++)
            game.Point(PointerAction.Move, place += new Vector2(0, game.Host.Screen.Size.Y / 40));
        game.Point(PointerAction.Release, place);
        Look();
    }

    void Look()
    {
        if (++looks > Patience)
            throw new TimeoutException($"There is no way on from here: {string.Join(", ", game.Shown().OfType<Text>().Select(static text => text.Content.ToString()))}");
        game.Run(SecondsToLook);
    }

    // The next mission can be begun when the hero has walked there.
    public void OpenMap()
    {
        while (!buttons.IsBright("start") && !game.Reads("ROAD_FREE"))
            if (HubScreens.IsHubFree && game.Sees("Map"))
                Press("Map");
            else
                GoOn();
    }

    /// <summary>Goes to a tab. The button of the one that is open leads nowhere.</summary>
    public void Open(string tab)
    {
        ReturnToHub();
        if (!buttons.IsBright(tab))
            return;
        Press(tab);
        ReturnToHub();
    }

    // Some missions have a team of their own.
    void GatherTeam()
    {
        Press("Best squad");
        Press("Battle");
    }

    /// <summary>Power is the squad's, as a share of what the mission asks for. Health is the share that is left.</summary>
    public readonly record struct Outcome(int Mission, bool IsWon, double Seconds, double Power, double Health);
}
