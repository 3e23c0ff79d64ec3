/*
 * Feeds a running game random taps, drags, back keys, window changes and battle commands. Each Act
 * draws one action and then lets a few frames pass, or none, so that actions can pile up within a
 * frame. Every choice comes from the one Random made from the seed, so a draw that is added or
 * removed changes all that follow it. CalmDown ends such a run.
 */
using System.Numerics;
using Engine.Hosting;
using Game.Domain.Definitions;
using Game.Domain.Heroes;

namespace Game.Tests;

/// Does what no sensible player would: anything, at any moment, too fast and twice.
public sealed class Monkey(WholeGame game, int seed)
{
    static readonly string[] Buttons =
    [
        "pause", "select", "cast_ability", "auto_aim", "auto_cast", "close", "leave", "open_drop_info", "open_info", "start",
        "settings", "toggle", "next", "previous", "Exit", "Continue", "Yes", "No",
    ];

    static readonly int[] FrameRates = [10, 20, 30, 60, 144, 240];
    static readonly Vector2[] Sizes = [new(360, 640), new(540, 960), new(1080, 1920), new(1920, 1080), new(3440, 1440), new(400, 1200)];

    readonly Random random = new(seed);

    bool IsInBattle => game.Scene == SceneType.Location && game.Sees("pause");

    Vector2 Anywhere => game.Screen.Size * new Vector2(random.NextSingle(), random.NextSingle());

    HeroModel AnyHero => Any(game.Heroes.CurrentSessionPlayerTeam);

    public void Act()
    {
        // Each bound is a running total, so an action's share is the gap to the bound before: 42
        // to 50 gives the cards 8 in 100. From 88 on a battle is needed, and without one only
        // frames pass; 98 and 99 never do more.
        switch (random.Next(100))
        {
            case < 30: TapButton(); break;
            case < 42: Click(Anywhere); break;
            case < 50: Click(game.Screen.Size * new Vector2(random.NextSingle(), 0.08f)); break; // the heroes' cards
            case < 60: Send(PointerAction.Press, Anywhere); break;
            // Reaches from -0.2 to 1.2 of the screen, so a drag can leave the window on any side.
            case < 72: Send(PointerAction.Move, Anywhere * 1.4f - game.Screen.Size * 0.2f); break;
            case < 76: Send(PointerAction.Release, Anywhere * 1.4f); break;
            case < 81: game.Host.Input.AddBack(); break;
            case < 83: LookAway(); break;
            case < 86: game.Time.FramesPerSecond = Any(FrameRates); break;
            case < 88: game.Screen.Size = Any(Sizes); break;
            case < 94 when IsInBattle: game.Execute(new GainEnergyHeroCommand(AnyHero.Guid, 1)); break;
            case < 97 when IsInBattle: game.Hurt(AnyHero); break;
            case < 98 when IsInBattle: game.Location.CurrentKillCount = game.Location.GlobalSpawnCount; break;
        }
        // Two times in three at most 2 frames pass, otherwise up to 29.
        game.RunFrames(random.Next(3) == 0 ? random.Next(30) : random.Next(3));
    }

    /// Lets go of the mouse, and gives the window back its usual size and pace.
    public void CalmDown()
    {
        // Act may have left a press without its release.
        Send(PointerAction.Release, Vector2.Zero);
        (game.Time.FramesPerSecond, game.Screen.Size) = (60, PortraitColumn.Size);
        game.Run(1);
    }

    void TapButton()
    {
        // No frame may run between Sees and FindOnScreen, or the button could be gone and Value
        // would throw.
        if (Buttons.Where(game.Sees).ToArray() is { Length: > 0 } seen)
            Click(game.Host.FindOnScreen(Any(seen))!.Value);
    }

    void Click(Vector2 place)
    {
        // Ends a press that an earlier act left held, so that the first click starts with the
        // button up.
        Send(PointerAction.Release, place);
        for (var clicks = random.Next(1, 4); clicks > 0; clicks--)
        {
            Send(PointerAction.Press, place);
            // Next(2) may give 0, and then press and release fall into the same frame.
            game.RunFrames(random.Next(2));
            Send(PointerAction.Release, place);
            game.RunFrames(random.Next(3));
        }
    }

    void LookAway()
    {
        game.Screen.HasFocus = false;
        game.RunFrames(random.Next(1, 20));
        game.Screen.HasFocus = true;
    }

    void Send(PointerAction action, Vector2 place) => game.Host.Input.Add(new PointerEvent(action, place));

    /// <summary>
    /// The array must not be empty: Next(0) gives 0, and the index throws.
    /// </summary>
    T Any<T>(T[] choices) => choices[random.Next(choices.Length)];
}
