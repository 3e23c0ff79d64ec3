using System.Numerics;
using Engine.Audio;
using Engine.Canvas;
using Engine.Hosting;
using Game.Domain;
using Game.Domain.Currencies;
using Game.Domain.Definitions;
using Game.Domain.Heroes;
using Velmora;
using Velmora.GameProperties;
using Velmora.Localization;
using Velmora.Numerics;

namespace Game.Players;

/// <summary>Does what no sensible player would: anything, at any moment, too fast and twice.</summary>
public sealed class Monkey(WholeGame game, int seed)
{
    static readonly int[] FrameRates = [10, 20, 30, 60, 144, 240];
    static readonly Vector2[] Sizes = [new(360, 640), new(540, 960), new(1080, 1920), new(1920, 1080), new(3440, 1440), new(400, 1200)];

    const string SummonBox = "SUMMON_TAP_BOX";

    readonly Random random = new(seed);

    // Before that nothing can be bought.
    bool HasBegun => game.Boot.UpdateCount > 0;

    bool IsInBattle => HasBegun && game.Scene == SceneType.Location && game.Sees("pause");

    Vector2 Anywhere => game.Screen.Size * new Vector2(random.NextSingle(), random.NextSingle());

    HeroModel AnyHero => Any(game.Heroes.CurrentSessionPlayerTeam);

    // Where the finger would reach a button, be it grey.
    Vector2[] Buttons =>
    [
        .. from element in game.Shown()
           where element.Get<Button>() is { IsLive: true }
           let place = game.MiddleOf(element)
           where FindAt(place)?.IsWithin(element) ?? false
           select place,
    ];

    BigDouble[] Balances => [.. game.Get<CurrenciesModel>().Values.Select(static currency => currency.Amount.Value)];

    public void Act()
    {
        switch (random.Next(100))
        {
            case < 30 when Buttons is { Length: > 0 } buttons: Click(Any(buttons)); break;
            case < 40 when HasBegun && !IsInBattle && Buttons is { Length: > 0 } buttons: Hold(Any(buttons)); break;
            case < 46: Click(Anywhere); break;
            case < 52: Click(game.Screen.Size * new Vector2(random.NextSingle(), 0.08f)); break; // the heroes' cards
            case < 60: Send(PointerAction.Press, Anywhere); break;
            case < 72: Send(PointerAction.Move, Anywhere * 1.4f - game.Screen.Size * 0.2f); break;
            case < 74: Send(PointerAction.Release, Anywhere * 1.4f); break;
            case < 76: game.Host.Input.Add(new PointerEvent(PointerAction.Scroll, Anywhere, random.Next(-8, 8))); break;
            case < 81: game.Host.Input.AddBack(); break;
            case < 83: LookAway(); break;
            case < 86: game.Time.FramesPerSecond = Any(FrameRates); break;
            case < 88: game.Screen.Size = Any(Sizes); break;
            case < 94 when IsInBattle: game.Execute(new GainEnergyHeroCommand(AnyHero.Guid, 1)); break;
            case < 97 when IsInBattle: game.Hurt(AnyHero); break;
            case < 98 when IsInBattle: game.WinBattle(); break;
            case < 99 when IsInBattle: game.FellEnemies(); break;
        }
        game.RunFrames(random.Next(3) == 0 ? random.Next(30) : random.Next(3));
    }

    /// <summary>Lets go of the mouse, and gives the window back its usual size and pace.</summary>
    public void CalmDown()
    {
        Send(PointerAction.Release, Vector2.Zero);
        (game.Time.FramesPerSecond, game.Screen.Size) = (60, PortraitColumn.Size);
        game.Run(1);
    }

    /// <summary>The back key closes whatever is open, and the tab of the map leads from all others, until a battle runs or the hub waits.</summary>
    public void FindTheWayBack()
    {
        for (var tries = 0; !(App.ExecutingFlow == null && (game.Sees("pause") || game.Sees("start") || game.Reads("ROAD_FREE"))); tries++)
        {
            if (tries == 20)
                Assert.Fail($"There is no way on. {App.ExecutingFlow} {game.Errors.FirstOrDefault()} " +
                    string.Join(" | ", game.Shown().OfType<Text>().Select(static text => text.Content.ToString())));
            if (game.Reads(SummonBox))
                game.Tap(LocalizationService.Localize(SummonBox));
            else if (game.Reads("Map_TAB"))
                game.Tap(LocalizationService.Localize("Map_TAB")); // in whatever language the monkey has chosen
            else if (!game.Sees("pause"))
                game.Host.Input.AddBack();
            game.Run(0.7f);
        }
        Assert.False(game.Host.Clock.IsPaused);
        var volume = game.Get<GamePropertiesModel>().Get(GameProperties.Booleans.Sound) ? 1 : 0;
        Assert.Equal((volume, volume), (game.Host.Sounds.GetVolume(SoundGroup.Effects), game.Host.Sounds.GetVolume(SoundGroup.Ambience)));
    }

    void Click(Vector2 place)
    {
        Send(PointerAction.Release, place);
        for (var clicks = random.Next(1, 4); clicks > 0; clicks--)
        {
            Send(PointerAction.Press, place);
            game.RunFrames(random.Next(2));
            Send(PointerAction.Release, place);
            game.RunFrames(random.Next(3));
        }
    }

    // The screen may close meanwhile. From then on, or from the release on, nothing may be spent. Whoever holds what a lesson points at goes on, though, with
    // what lies below it.
    void Hold(Vector2 place)
    {
        Send(PointerAction.Release, place);
        var (held, isLesson) = (FindAt(place), game.Sees("spotlight"));
        Send(PointerAction.Press, place);
        for (var frames = random.Next(200); frames > 0 && held is { IsLive: true }; frames--)
        {
            game.RunFrames(1);
            if (random.Next(100) == 0)
                game.Host.Input.AddBack();
            if (random.Next(200) == 0)
                LookAway();
        }
        if (isLesson || held is { IsLive: true })
            Send(PointerAction.Release, place);
        game.Run(1); // a summon is paid when its box is there
        var before = Balances;
        game.Run(1.2f); // a held button repeats once a second at first
        Assert.True(Balances.Zip(before).All(static balance => balance.First >= balance.Second), "A button that nobody holds goes on spending.");
    }

    void LookAway()
    {
        game.Screen.HasFocus = false;
        game.RunFrames(random.Next(1, 20));
        game.Screen.HasFocus = true;
    }

    Element? FindAt(Vector2 place) => game.Host.Canvas.FindAt(game.Host.Canvas.FromScreen(place));

    void Send(PointerAction action, Vector2 place) => game.Host.Input.Add(new PointerEvent(action, place));

    T Any<T>(T[] choices) => choices[random.Next(choices.Length)];
}
