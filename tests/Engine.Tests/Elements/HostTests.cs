/*
 * Runs a whole game host with stepped time and no real screen, to check how its parts meet within
 * a frame: touches, reactions, world steps, sounds, signals from outside and the log. Each test
 * gets its own host on a temporary folder that holds one sound, and the first frame has run before
 * the test starts. Touches are given in pixels and elements in canvas units, with two units to a
 * pixel. Dispose ends the host before the data folder it uses, and deletes the files last.
 */
using System.Diagnostics;
using System.Numerics;
using Engine.Assets;
using Engine.Canvas;
using Engine.Hosting;
using Engine.Reactive;
using Engine.Tests.Ecs;

namespace Engine.Tests.Elements;

public sealed class HostTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;
    readonly DataFolder data;
    readonly GameHost host;
    readonly List<string> seen = [];

    // A window with half as many pixels as the canvas has units.
    public HostTests()
    {
        data = DataFolder.Open(Path.Combine(folder, "data"));
        // Written before the host is made, so that its sound bank finds "shot".
        File.WriteAllText(Path.Combine(Directory.CreateDirectory(Path.Combine(folder, "sounds")).FullName, "All.sounds"), "category gun\ngun shot\n  sine hz=400 decay=300ms");
        host = new GameHost(new HostSetup
        {
            Data = data,
            Preferences = new Preferences(data),
            Screen = new NoScreen(PortraitColumn.Size / 2),
            Assets = new AssetStore(folder),
            Time = new SteppedTime(),
        });
        host.Frame();
    }

    public void Dispose()
    {
        host.Dispose();
        data.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void The_world_only_hears_of_touches_that_the_interface_leaves_to_it()
    {
        // 200 units are 100 pixels, so the tap at 90 hits the button and the one at 110 misses it.
        // Only the second may reach the world, with both its press and its release.
        host.Canvas.Add(Box.At(0, 0, 200, 200)).Add(new Button()).Clicked += () => seen.Add("button");
        host.Input.Pointer += pointer => seen.Add($"world {pointer.Action}");
        host.Frame();

        Tap(90, 90);
        Tap(110, 110);

        Assert.Equal(["button", "world Press", "world Release"], seen);
    }

    // A marker over somebody's head would flash in the corner for one frame.
    [Fact]
    public void What_a_reaction_shows_has_its_place_before_late_systems_run()
    {
        using var game = Lifetime.Eternal.CreateNested();
        var isWanted = new Atom<bool>(false);
        var marker = host.Canvas.Add(Box.At(30, 40, 10, 10));
        // Runs at once and hides the marker, then again when the atom changes. It ends with the
        // lifetime of the game.
        Reaction.Run(game.Lifetime, () => marker.IsShown = isWanted.Value);
        var place = default(Vector2);
        host.World.Play(new LateTestSystem(() => place = marker.CanvasPosition));

        // The marker is shown before the frame and read by a late system in that same frame, so
        // the layout has to come between the two.
        isWanted.Value = true;
        host.Frame();

        Assert.Equal(new Vector2(30, 40), place);
    }

    [Fact]
    public void A_slow_machine_goes_through_as_many_steps_and_equal_sounds_of_one_frame_are_heard_as_one()
    {
        host.Sounds.Bank.Start();
        // The bank gets its sounds ready while the test goes on. Without the wait, "shot" might
        // not be there to be heard.
        Assert.True(SpinWait.SpinUntil(() => host.Sounds.Bank.IsComplete, TimeSpan.FromSeconds(30)));
        var steps = 0;
        host.World.Play(new TestSystem(() =>
        {
            steps++;
            host.Sounds.Play("shot");
        }));

        var loudness = new List<float>();
        foreach (var framesPerSecond in (int[])[10, 60])
        {
            ((SteppedTime)host.Time).FramesPerSecond = framesPerSecond;
            steps = 0;
            host.Frame();
            // The world takes 60 steps a second: a frame at 10 a second holds 6 of them, a frame
            // at 60 holds 1.
            Assert.Equal(60 / framesPerSecond, steps);
            var heard = new float[44100];
            host.Sounds.Mixer.Fill(heard);
            loudness.Add(heard.Max());
        }
        // Six shots in one frame must peak as high as a single one.
        Assert.Equal(loudness[0], loudness[1], 0.02f);
    }

    [Theory]
    [InlineData("buy", 50f, 50f)] // by its name
    [InlineData("BUY", 50f, 50f)] // by what is written on it
    [InlineData("card 2", 250f, 212.5f)] // half of it is below the edge of the list
    [InlineData("card 3", null, null)]
    [InlineData("covered", null, null)]
    [InlineData("leaving", null, null)]
    [InlineData("nobody", null, null)]
    public void Scripts_find_what_a_player_could_touch(string name, float? x, float? y)
    {
        // The box is 200 units wide, so its middle is at 100 units or 50 pixels. The label sits in
        // the middle of it, hence the same answer for both names.
        Add(new Element { Name = "buy", CatchesTouches = true }, 0, 0, 200, 200).Add(new Label("BUY") { Width = 60, Height = 20 });
        var list = Add(new Scroll(), 400, 400, 200, 250);
        // The list reaches from 400 to 650. Card 2 spans 350 to 450, so 400 to 450 shows, with its
        // middle at 425 units or 212.5 pixels. Card 3 ends at 350 and is out of sight.
        for (var i = 0; i < 4; i++)
            list.Add(new Element { Name = $"card {i}", Height = 100 });
        Add(new Element { Name = "covered" }, 700, 0, 50, 50);
        // Added later, so it lies over "covered" and takes its touches.
        Add(new Element { CatchesTouches = true }, 650, 0, 200, 100);
        // The parent refuses touches, so "leaving" cannot be touched although it is in sight.
        Add(new Element { IsInteractable = false }, 0, 1000, 200, 200).Add(new Element { Name = "leaving" });
        host.Frame();

        Assert.Equal(x is { } left && y is { } bottom ? new Vector2(left, bottom) : null, host.FindOnScreen(name));
    }

    [Theory]
    [InlineData("TERM")] // the machine shuts down
    [InlineData("HUP")] // the terminal was closed
    public void Whoever_ends_the_game_from_outside_lets_it_save(string signal)
    {
        if (OperatingSystem.IsWindows())
            return;
        // What nohup starts outlives its terminal, and so does whatever that starts in its turn: this game and a shell alike.
        var isDeadly = Run($"kill -{signal} $$") != 0;
        // Sent to the process of the tests itself, which lives on only because the host turns the
        // signal into a wish to quit.
        Run($"kill -{signal} {Environment.ProcessId}");
        // Where the shell survived its own signal, the signal is ignored here as well and no quit
        // may follow; 0.2 s is enough to look for that. Otherwise there are up to 30 s for it to
        // arrive.
        Assert.Equal(isDeadly, SpinWait.SpinUntil(() => host.Lifecycle.IsQuitRequested, TimeSpan.FromSeconds(isDeadly ? 30 : 0.2)));

        static int Run(string command)
        {
            using var shell = Process.Start("sh", ["-c", command]);
            Assert.True(shell.WaitForExit(TimeSpan.FromSeconds(30)));
            return shell.ExitCode;
        }
    }

    [Fact]
    public void Whoever_fails_when_the_game_is_put_away_keeps_nobody_else_from_saving()
    {
        // Subscribed first, so the handler below is reached only if the failure of this one is
        // caught.
        host.Lifecycle.PauseChanged += static _ => throw new InvalidOperationException("A service is out of order");
        host.Lifecycle.PauseChanged += isPaused => seen.Add(isPaused ? "saved" : "back");
        // Hiding the screen pauses the game at the next frame and showing it resumes it, so each
        // state needs its own frame.
        foreach (var isHidden in (bool[])[true, false])
        {
            ((NoScreen)host.Screen).IsHidden = isHidden;
            host.Frame();
        }
        Assert.Equal(["saved", "back"], seen);
    }

    [Fact]
    public void A_log_that_cannot_be_written_harms_nobody()
    {
        Action<LogEntry> write = _ => throw new IOException("The terminal was closed");
        Log.Written += write;
        try
        {
            // There is nothing to assert: the test passes if the handler's exception does not come
            // out of this call.
            Log.Error("Nobody reads this");
        }
        finally
        {
            // The log is shared by all tests, so the failing handler must go, whatever happens.
            Log.Written -= write;
        }
    }

    T Add<T>(T element, float left, float bottom, float width, float height) where T : Element
    {
        // The place and size belong to a box around the element, which leaves the element's own
        // settings as the test made them.
        host.Canvas.Add(Box.At(left, bottom, width, height)).Add(element);
        return element;
    }

    void Tap(float x, float y)
    {
        // Takes pixels. A frame after each event makes the host see the press and the release
        // apart.
        host.Input.Add(new PointerEvent(PointerAction.Press, new Vector2(x, y)));
        host.Frame();
        host.Input.Add(new PointerEvent(PointerAction.Release, new Vector2(x, y)));
        host.Frame();
    }

    sealed class Label(string text) : Element
    {
        /// <summary>
        /// Lets a search find the label by its text, which has to match in case too: "BUY" is the
        /// label and "buy" the name of the element around it.
        /// </summary>
        protected override bool Shows(string wanted) => text == wanted;
    }
}
