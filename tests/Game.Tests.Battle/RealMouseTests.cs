/*
 * Drives the game in a real window with xdotool and checks that presses, clicks, drags and wheel
 * turns arrive as the hand made them. The nested Mouse turns game coordinates into tool commands
 * and waits for each command to end. The game plays frames only when a test runs them, so whatever
 * the mouse does between two runs falls into a single frame, which is how a slow machine is
 * imitated. The mouse belongs to the whole system and outlives a test, so each test must leave its
 * button up.
 */
using System.Diagnostics;
using System.Globalization;
using System.Numerics;
using Engine.Canvas;
using Game.Domain;
using Game.Domain.Tutorials;
using Game.ECS.Components.Aiming;
using Game.ECS.Components.Heroes;
using Game.ECS.Requests.Units;
using Game.ECS.Systems.Aiming;
using Game.UI.Flows.Heroes;
using Game.UI.Flows.Hub;
using Velmora;

namespace Game.Tests.Battle;

/// <summary>The system's own mouse over a real window, which xdotool moves as a hand would.</summary>
public sealed class RealMouseTests
{
    static readonly Vector2[] Sizes = [new(540, 960), new(360, 640), new(1920, 1080)];

    [WindowFact]
    public void Every_press_on_an_enemy_ends_with_the_crosshair_on_them()
    {
        foreach (var size in Sizes)
        {
            using var street = new QuietStreet(WholeGame.InWindow(size, withMouse: true));
            var (game, mouse, hero) = (street.Game, new Mouse(size), street.Played);
            game.Get<TutorialsModel>().ShootingTip.FinishedAtLocation = true;
            game.Switch(GameProperties.Booleans.UseAimLock, false);
            game.RunUntil(() => game.Sees("Touch Zone"));

            for (var i = 0; i < 30; i++)
            {
                // Thirty places in five columns of six: z goes from 2.5 to 27.5 and x from -2.8 to
                // 2.8. Enemy 13, for example, stands at z = 2.5 + 1 * 5 = 7.5 and x = (2 - 2) *
                // 1.4 = 0.
                var z = 2.5f + i % 6 * 5;
                var enemy = street.Spawn(x: (i / 6 - 2) * 1.4f, z: z);
                // Enough health to outlive the shots that the hero fires while the button is down,
                // as the enemy is still needed for the measurement.
                street.EnemyOf(enemy).CurrentHealth = 1e6;
                // A function rather than a value, because the enemy may move between the move of
                // the mouse and the measurement.
                Vector3 Body() => game.Get<LinesOfFire>().PointOf(enemy, AimSpot.Body);

                mouse.MoveTo(game.SeenAt(Body()));
                game.RunFrames(2);
                mouse.Press();
                game.RunUntil(() => street.Has<AimingMarker>(hero), seconds: 1);
                // Measured in the first frame in which the hero aims, before a longer hold could
                // bring the crosshair any closer.
                var way = game.Get<HeroSights>().WayTo(hero, Body());
                Assert.True(way.Length() < 20, $"{size}, enemy {i}: the crosshair is {way:0} units away");

                mouse.Release();
                game.RunUntil(() => street.Has<HeroStates.Cover>(hero), seconds: 1);
                game.Run(0.7f);
                // After the release the aim must lie under the mouse again, within two pixels, or
                // the next press would start from the wrong place.
                var aim = game.SeenAt(street.Get<AimTargetComponent>(hero).targetPosition);
                Assert.True(Vector2.Distance(aim, mouse.Place) < 2, $"{size}, enemy {i}: the mouse lies at {mouse.Place:0}, the aim at {aim:0}");
                // Leaves the street empty for the next enemy, so that nobody else stands in the
                // line of fire.
                street.Publish(new UnitDestroyRequest(enemy));
            }
        }
    }

    [WindowFact]
    public void Each_click_counts_however_short_and_without_a_move()
    {
        using var game = WholeGame.InWindow(Sizes[0], preset: "middle", withMouse: true);
        var (mouse, hero) = (new Mouse(Sizes[0]), game.Heroes.Values.First(static hero => hero.InSquad));
        game.Have("Bucks", 1e12);
        game.EnterHub();
        game.World.InitiateFlow(new OpenHeroLevelUpMenuFlow(hero.Guid));
        game.RunUntil(() => game.Sees("buy"));
        game.Run(1);
        mouse.MoveTo(game.Host.FindOnScreen("buy")!.Value);
        game.RunFrames(2);

        // The mouse stays where it is between the rounds. The three clicks come a millisecond
        // apart and before the next frame, so each of them has to be kept and not just the last
        // state of the button.
        foreach (var clicks in (int[])[1, 1, 3, 1])
        {
            var level = hero.Lvl;
            mouse.Click(clicks);
            game.RunFrames(2);
            Assert.Equal(level + clicks, hero.Lvl);
        }
    }

    [WindowFact]
    public void On_a_slow_machine_a_click_counts_where_the_mouse_was()
    {
        using var game = WholeGame.InWindow(Sizes[0], preset: "middle", withMouse: true);
        var (mouse, hero) = (new Mouse(Sizes[0]), game.Heroes.GetByKey("HeroAssaultJohn")!);
        game.Have("Bucks", 1e12);
        game.EnterHub();
        game.World.InitiateFlow(new OpenHeroLevelUpMenuFlow(hero.Guid));
        game.RunUntil(() => game.Sees("buy"));
        game.Run(1);
        var (button, beside) = (game.Host.FindOnScreen("buy")!.Value, new Vector2(30, 500));
        for (var clicks = 1; clicks <= 5; clicks++)
        {
            var level = hero.Lvl;
            mouse.MoveTo(beside);
            game.RunFrames(2);
            // Going to the button, clicking and coming back all happen before the next frame. A
            // game that looked only at the mouse's latest place would find it beside the button,
            // and the level would not rise.
            mouse.Flick([button], after: beside);
            game.RunFrames(2);
            Assert.Equal(level + 1, hero.Lvl);
        }
    }

    [WindowFact]
    public void On_a_slow_machine_a_click_in_a_list_is_no_scroll_though_the_mouse_goes_on_at_once()
    {
        using var game = WholeGame.InWindow(Sizes[0], preset: "late", withMouse: true);
        var mouse = new Mouse(Sizes[0]);
        var list = OpenStore(game);
        // The card is put first in the list and carries a button of its own, so that clicks can be
        // counted without buying anything.
        var (card, clicks) = (list.Add(new Element { Height = 300, CatchesTouches = true }, index: 0), 0);
        card.Add(new Button()).Clicked += () => clicks++;
        game.Run(1);
        var place = game.MiddleOf(card);

        mouse.MoveTo(place);
        game.RunFrames(2);
        mouse.Flick([place], after: place - new Vector2(0, 200));
        game.RunFrames(2);
        // The 200 pixels were covered after the button was up, so they must count as a click and
        // must not drag the list.
        Assert.Equal((1, 0), (clicks, list.Offset));

        // The next frame begins while the button is down.
        mouse.MoveTo(place);
        mouse.Press();
        game.RunFrames(1);
        // The letting go and the move both fall between two frames, so the game must still keep
        // them in order: first the click, then a move without a button.
        mouse.Release();
        mouse.MoveTo(place - new Vector2(0, 200));
        game.RunFrames(2);
        Assert.Equal((2, 0), (clicks, list.Offset));
    }

    [WindowFact]
    public void On_a_slow_machine_a_list_is_flung_within_a_frame()
    {
        using var game = WholeGame.InWindow(Sizes[0], preset: "late", withMouse: true);
        var mouse = new Mouse(Sizes[0]);
        var list = OpenStore(game);
        // A frame now lasts 100 ms, longer than the 40 ms or so of pauses in the flick below.
        game.Time.FramesPerSecond = 10;
        var place = game.MiddleOf(list);
        mouse.MoveTo(place);
        game.RunFrames(2);

        // The button goes down at 0 and up at 90 pixels, in steps of 10; the way from 90 to 150 is
        // made with the button up. The speed of the fling has to come from the moves within the
        // frame, as there is no earlier frame to compare with.
        mouse.Flick([.. Enumerable.Range(0, 10).Select(i => place + new Vector2(0, 10 * i))], after: place + new Vector2(0, 150));
        game.Run(2);

        Assert.InRange(list.Offset, 400, 1500);
    }

    [WindowFact]
    public void Each_turn_of_the_wheel_counts_however_fast()
    {
        using var game = WholeGame.InWindow(Sizes[0], preset: "late", withMouse: true);
        var mouse = new Mouse(Sizes[0]);
        var list = OpenStore(game);
        mouse.MoveTo(game.MiddleOf(list));
        game.RunFrames(2);

        var way = new List<float>();
        foreach (var turns in (int[])[1, 4])
        {
            mouse.Turn(turns);
            game.Run(1);
            // Keeps only what this round added: if the list stands at 50 after the first round and
            // at 250 after the second, way holds 50 and 200.
            way.Add(list.Offset - way.Sum());
        }

        Assert.Equal(way[0] * 4, way[1], tolerance: 20);
    }

    [WindowFact]
    public void The_aim_goes_as_far_as_the_hand_even_beyond_the_edge_of_the_screen()
    {
        using var game = WholeGame.InWindow(Sizes[0], preset: "hub", withMouse: true);
        game.EnterMission("Mission_1_7");
        game.Tap("scope");
        game.Run(1);
        var (mouse, aims) = (new Mouse(Sizes[0]), game.World.Store<HeroAimFromInputComponent>());
        var hero = game.World.Filter.With<HeroSelectedMarker>().Build().First();

        // A mouse tells how far it went, a touch screen or a remote desktop where it is.
        foreach (var (tellsPlace, stepsBack) in new[] { (true, 10), (false, 33) })
        {
            // Close to the right edge of a window 540 wide. Ten steps of -40 lead to 135; ten
            // steps back end at 535 again, while 33 steps add 1320 and so go far beyond the edge.
            var place = new Vector2(535, 500);
            mouse.MoveTo(place);
            game.RunFrames(2);
            mouse.Press();
            game.Run(3); // until the breath is held

            var ways = new List<float>();
            foreach (var way in Enumerable.Repeat(-40, 10).Concat(Enumerable.Repeat(40, stepsBack)))
            {
                var before = aims.Get(hero).screenPosition.X;
                place.X += way;
                if (tellsPlace)
                    mouse.MoveTo(place);
                else
                    mouse.MoveBy(new Vector2(way, 0));
                game.RunFrames(2);
                // Dividing by the signed way gives the aim's travel per pixel of the hand, the
                // same for both directions: -60 for -40 and 60 for 40 both give 1.5.
                ways.Add((aims.Get(hero).screenPosition.X - before) / way);
            }
            mouse.Release();
            game.Run(1);

            // An aim that stuck at the edge or jumped would give at least one step a different
            // ratio.
            Assert.All(ways, way => Assert.Equal(ways[0], way, tolerance: 0.01));
        }
    }

    [WindowFact]
    public void However_a_press_ends_the_mouse_is_free_and_in_the_window()
    {
        using var street = new QuietStreet(WholeGame.InWindow(Sizes[0], withMouse: true));
        var (game, mouse) = (street.Game, new Mouse(Sizes[0]));
        game.RunUntil(() => game.Sees("Touch Zone"));
        for (var i = 0; i < 100; i++)
        {
            mouse.MoveTo(new Vector2(100 + i * 3, 500));
            game.RunFrames(2);
            mouse.Press();
            // Holds from 1 to 25 frames, so that the press ends at different stages of the hero's
            // getting up and aiming.
            game.RunFrames(1 + i % 25);
            // Wider than the window, so the hand pushes against the edge or past it while the
            // button is down.
            mouse.MoveBy(new Vector2(700, 300));
            game.RunFrames(2);
            // Every tenth round, from i = 3 on, ends by going back with the button still down; the
            // others end by letting go.
            if (i % 10 == 3)
                game.Back();
            game.RunFrames(1);
            if (i % 10 != 3)
                mouse.Release();
            game.RunFrames(2);

            Assert.InRange(mouse.Place.X, 0, 540);
            Assert.InRange(mouse.Place.Y, 0, 960);
            mouse.MoveTo(new Vector2(20, 480 + i));
            game.RunFrames(3);
            // The pointer must stay where it was put; if the game still held it, it would be
            // pulled away within these three frames.
            Assert.Equal(new Vector2(20, 480 + i), mouse.Place);
            if (i % 10 != 3)
                continue;
            // In the rounds that went back, the button has been down until now. It must come up
            // before Continue can be tapped and the next round can press again.
            mouse.Release();
            game.Tap("Continue");
            game.RunUntil(() => game.Sees("Touch Zone"));
        }
    }

    [WindowFact]
    public void Filling_the_monitor_and_going_back_moves_neither_the_aim_nor_the_window()
    {
        using var street = new QuietStreet(WholeGame.InWindow(Sizes[0], withMouse: true));
        var (game, mouse, hero) = (street.Game, new Mouse(Sizes[0]), street.Played);
        game.RunUntil(() => game.Sees("Touch Zone"));
        var corner = mouse.Corner;
        mouse.MoveTo(new Vector2(200, 500));
        game.RunFrames(2);
        mouse.Press();
        game.RunUntil(() => street.Has<AimingMarker>(hero), seconds: 1);
        game.Run(1);
        var aim = Aim();

        // The button is still down, so the change of size comes in the middle of aiming.
        mouse.Key("F11");
        game.RunUntil(() => game.Host.Screen.Size.X > 1000, seconds: 5);
        game.Run(0.5f);
        Assert.InRange(Vector3.Distance(aim, Aim()), 0, 0.05f);
        mouse.MoveBy(new Vector2(100, 0));
        game.Run(0.5f);
        // The aim must still follow the hand in the new size; standing still alone would also pass
        // if the mouse had been lost.
        Assert.NotInRange(Vector3.Distance(aim, Aim()), 0, 0.5f);
        // The aim has moved on purpose, so the way back is measured from here.
        aim = Aim();
        mouse.Key("alt+Return");
        game.RunUntil(() => game.Host.Screen.Size == Sizes[0], seconds: 5);
        game.Run(0.5f);
        Assert.InRange(Vector3.Distance(aim, Aim()), 0, 0.05f);
        Assert.Equal(corner, mouse.Corner);
        mouse.Release(); // the next test has the same mouse

        Vector3 Aim() => street.Get<AimTargetComponent>(hero).targetPosition;
    }

    // More than fits into the window.
    static Scroll OpenStore(WholeGame game)
    {
        game.EnterHub();
        game.World.InitiateFlow(new SwitchTabFlow("Locked"));
        game.Run(1);
        // Of all that is shown, the first vertical list whose content is longer than itself; First
        // throws if there is none.
        return game.Shown().OfType<Scroll>().First(static scroll => scroll is { CanScroll: true, IsHorizontal: false });
    }

    // In pixels from the window's lower left corner, as the game counts.
    sealed class Mouse(Vector2 windowSize)
    {
        /// <summary>
        /// A command of xdotool itself, so the pause happens within one run of the tool. The space
        /// at the end parts it from the next command.
        /// </summary>
        const string Moment = "sleep 0.004 ";

        /// <summary>
        /// Looked up once when the mouse is made, so the window must be open by then. The dots
        /// match the spaces of the title, which would otherwise split the argument.
        /// </summary>
        readonly string window = Run("search --name ^Hold.the.Street$").Split('\n')[0];

        /// <summary>
        /// The tool gives the place on the whole desktop, so the window's corner is taken off
        /// before the height is turned round.
        /// </summary>
        public Vector2 Place => ToGame(Find("getmouselocation --shell") - Corner);

        public Vector2 Corner => Find($"getwindowgeometry --shell {window}");

        public void Key(string keys) => Run($"key {keys}");

        public void MoveTo(Vector2 place) => Run($"mousemove --window {window} {ToGame(place).X:0} {ToGame(place).Y:0}");

        /// <summary>
        /// The tool counts downwards, hence the minus. The two dashes keep a negative number from
        /// being read as an option.
        /// </summary>
        public void MoveBy(Vector2 way) => Run($"mousemove_relative -- {way.X:0} {-way.Y:0}");

        public void Click(int count) => Run($"click --repeat {count} --delay 1 1");

        /// <summary>Presses at the first of some places, lets go at the last, and goes on.</summary>
        public void Flick(Vector2[] places, Vector2 after) =>
            Run($"{Go(places[0])} mousedown 1 {string.Concat(places.Skip(1).Select(place => Moment + Go(place)))} {Moment} mouseup 1 {Moment} {Go(after)}");

        /// <summary>
        /// Button 5 is the wheel turned down, one click for each line.
        /// </summary>
        public void Turn(int lines) => Run($"click --repeat {lines} --delay 1 5");

        public void Press() => Run("mousedown 1");

        public void Release() => Run("mouseup 1");

        /// <summary>
        /// The same as MoveTo, but as a piece of a longer command, so that Flick needs only one run
        /// of the tool and loses no time between its steps.
        /// </summary>
        string Go(Vector2 place) => $"mousemove --window {window} {ToGame(place).X:0} {ToGame(place).Y:0} ";

        /// <summary>
        /// Turns the height round: in a window 960 high, 500 from the bottom is 460 from the top.
        /// Applied twice it gives the same place again, so it serves both directions.
        /// </summary>
        Vector2 ToGame(Vector2 place) => place with { Y = windowSize.Y - place.Y };

        static Vector2 Find(string command)
        {
            // With --shell the tool prints lines such as X=10. Every line is parsed as a number,
            // whatever its key, so a command that prints text here would throw.
            var numbers = Run(command).Split('\n', StringSplitOptions.RemoveEmptyEntries)
                .Select(static line => line.Split('=')).ToDictionary(static pair => pair[0], static pair => float.Parse(pair[1], CultureInfo.InvariantCulture));
            return new Vector2(numbers["X"], numbers["Y"]);
        }

        /// <summary>
        /// Returns only when the tool has ended, so its input has been sent before the test plays
        /// the next frame. A tool that hangs for 30 seconds fails the test.
        /// </summary>
        static string Run(string command)
        {
            using var tool = Process.Start(new ProcessStartInfo("xdotool", command) { RedirectStandardOutput = true })!;
            if (!tool.WaitForExit(TimeSpan.FromSeconds(30)))
                throw new TimeoutException($"xdotool {command} doesn't end");
            return tool.StandardOutput.ReadToEnd();
        }
    }
}
