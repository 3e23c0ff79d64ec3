using Engine.Canvas;
using Engine.Hosting;
using Game.Domain.Definitions;
using Game.UI.Views.Heroes;
using Game.UI.Views.Store;
using Velmora;
using Velmora.UI;

namespace Game.Tests;

/// Plays the campaign as most people would, with the mouse and with nothing to go by but what is on the screen: fights by hand, follows the lessons,
/// answers every badge but that of the bosses, and spends everything at once on whoever is weakest.
public sealed class OrdinaryPlayer(WholeGame game)
{
    const int Patience = 500;
    const float SecondsToLook = 1;
    const float SecondsToHold = 2;

    // Screens change no faster than people look.
    const int FramesPerSecondInHub = 20;

    // What leads on from the screens between two battles. A lesson lies on top of the others.
    static readonly string[] WaysOn = ["spotlight", "Continue", "leave", "call", "Tap the box!", "Collect", "claim", "close", "return"];

    readonly VisibleButtons buttons = new(game);
    int looks;

    public bool TrainsHeroes { get; init; } = true;

    /// Fights the battle that has begun, to its end.
    public Outcome Fight()
    {
        var (mission, start) = (game.Location, game.Host.Clock.Time);
        var power = game.Heroes.SessionTeamPowerRating / mission.LevelPower;
        var isWon = mission.IsStealthPuzzle ? new Sniper(game).Solve() : new Bot(game).Fight();
        var health = game.Heroes.CurrentSessionPlayerTeam.Average(static hero => hero.HealthRatio.ToDoubleUnsafe());
        return new(mission.LevelNumber, isWon, game.Host.Clock.Time - start, power.ToDoubleUnsafe(), health);
    }

    /// Leaves whatever is open, from the result of a battle on, until only the hub is left.
    public void ReturnToHub()
    {
        Look();
        while (game.Scene != SceneType.Hub || !HubScreens.IsHubFree || App.ExecutingFlow != null)
            GoOn();
    }

    /// Sees to the heroes and begins the next battle.
    public void SetOut()
    {
        looks = 0;
        game.Time.FramesPerSecond = FramesPerSecondInHub;
        if (TrainsHeroes)
            AnswerBadges();
        OpenMap();
        while (game.Scene == SceneType.Hub || !game.Sees("pause"))
        {
            if (buttons.IsBright("start"))
                Press("start");
            else if (buttons.IsBright("Best squad"))
                GatherTeam();
            else
                GoOn();
        }
        game.Time.FramesPerSecond = 60;
    }

    // What was bought may have been the condition of a lesson, which lies on top of everything.
    void GoOn()
    {
        if (Array.Find(WaysOn, buttons.IsBright) is { } way)
            game.Tap(way);
        Look();
    }

    void AnswerBadges()
    {
        OpenMap();
        while (buttons.HasNews("income"))
            CollectIncome();
        if (buttons.HasNews("quests"))
            CollectQuests();
        if (buttons.HasNews("Store"))
            CollectGifts();
        while (buttons.HasNews("Recruit"))
        {
            Open("Recruit");
            Press(buttons.IsBright("call_many") ? "call_many" : "call_one");
            ReturnToHub();
        }
        Open("Heroes");
        ChooseSquad();
        if (buttons.HasNews("Equipment"))
            Equip();
        Train();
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
        while (Array.Find(["finish", "collect_all"], game.Sees) is { } reward)
        {
            Press(reward);
            while (!game.Reads("QUESTS_TITLE"))
                GoOn();
        }
        ReturnToHub();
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

    void ChooseSquad()
    {
        if (!game.Sees("Edit"))
            return;
        Use("Edit", "Best squad");
    }

    void Equip()
    {
        Press("Equipment");
        if (buttons.IsBright("equip_best"))
            Press("equip_best");
        ReturnToHub();
    }

    void Train()
    {
        while (FindNews<HeroItemView>() is { } weakest)
            foreach (var way in (string[])["fuse", "level_up"])
            {
                game.Click(weakest);
                Look();
                if (buttons.HasNews(way))
                {
                    Press(way);
                    Hold("buy");
                }
                ReturnToHub();
            }
    }

    // Opens something, presses a button there and comes back.
    void Use(string place, string button)
    {
        Press(place);
        Press(button);
        ReturnToHub();
    }

    Element? FindNews<TView>() where TView : AutoView => buttons.WithNews.Where(static button => button.Get<TView>() != null).MinBy(buttons.ReadNumber);

    void Press(string button)
    {
        while (!buttons.IsBright(button))
            GoOn();
        game.Tap(button);
        Look();
    }

    void Hold(string button)
    {
        game.RunUntil(() => game.Sees(button));
        var place = game.Host.FindOnScreen(button)!.Value;
        game.Point(PointerAction.Press, place);
        game.Run(SecondsToHold);
        game.Point(PointerAction.Release, place);
        Look();
    }

    void Look()
    {
        if (++looks > Patience)
            throw new TimeoutException($"There is no way on from here: {string.Join(", ", game.Shown().OfType<Text>().Select(static text => text.Content.ToString()))}");
        game.Run(SecondsToLook);
    }

    // Whatever is new comes up when the hero has walked to the next mission.
    void OpenMap()
    {
        while (!buttons.IsBright("start"))
            if (HubScreens.IsHubFree && game.Sees("Map"))
                Press("Map");
            else
                GoOn();
    }

    // The tab that is open already has no name to tap.
    void Open(string tab)
    {
        if (game.Sees(tab))
            game.Tap(tab);
        ReturnToHub();
    }

    // Some missions have a team of their own.
    void GatherTeam()
    {
        Press("Best squad");
        Press("Battle");
    }

    /// Power is the squad's, as a share of what the mission asks for. Health is the share that is left.
    public readonly record struct Outcome(int Mission, bool IsWon, double Seconds, double Power, double Health);
}
