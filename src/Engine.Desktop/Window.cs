using System.Numerics;
using Engine.Canvas.Pictures;
using Engine.Hosting;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>The game's window: portrait at first, then as the player left it.</summary>
sealed class Window : IDisposable
{
    const int SmallestWidth = 360;
    const int SmallestHeight = 640;
    const string LeftKey = "window.left";
    const string TopKey = "window.top";
    const string WidthKey = "window.width";
    const string HeightKey = "window.height";
    const string MaximisedKey = "window.maximised";
    const string FullKey = "window.full";

    // Room for the title bar and whatever else the desktop keeps at its edges.
    const float PartOfMonitor = 0.88f;

    // As much of its upper edge must be on a monitor that the mouse can take hold of the window.
    const float Handle = 100;

    // In milliseconds.
    const int LongestWaitForSize = 200;
    const int TimeBetweenLooks = 300;

    const int UsualRefreshRate = 60;

    // The window waits for its monitor. The library's own limit only holds up drivers that don't, and must never be the first to wait.
    const float AboveRefreshRate = 1.1f;

    // The desktop takes the one that fits its place best.
    static readonly int[] IconSides = [16, 24, 32, 48, 64, 128];

    readonly Preferences? rememberedIn;
    Place? normal;
    Place? seen;
    bool isMaximised;
    bool isFull;
    bool wasFull;
    bool hadFocus;
    long looked;
    int limit;

    /// <summary>Opens the window as it was left. One of a forced size, or without preferences, is like new and leaves no trace.</summary>
    public Window(string title, Preferences? preferences, Vector2? forcedSize)
    {
        if (OperatingSystem.IsLinux() && string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY")))
            throw new StartFailedException("The game needs a screen, but DISPLAY names none.");

        RaylibLog.Connect();
        DrawingMemory.Keep();
        var flags = ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint | ConfigFlags.AlwaysRunWindow | ConfigFlags.HiddenWindow;
        // Other systems count a window's size in pixels anyway, and the library would scale it twice.
        if (OperatingSystem.IsMacOS())
            flags |= ConfigFlags.HighDpiWindow;
        Raylib.SetConfigFlags(flags);
        Raylib.InitWindow(SmallestWidth, SmallestHeight, title);
        if (OperatingSystem.IsLinux())
            XWindow.Find();
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(SmallestWidth, SmallestHeight);
        if (forcedSize == null)
            rememberedIn = preferences;
        var place = RememberedPlace() ?? InMiddle(forcedSize ?? FirstSize());
        var pixels = place.Size * Size / new Vector2(SmallestWidth, SmallestHeight);
        Raylib.SetWindowSize((int)place.Size.X, (int)place.Size.Y);
        Raylib.SetWindowPosition((int)place.Corner.X, (int)place.Corner.Y);
        WaitForSize(pixels);
        normal = place;
        isMaximised = rememberedIn?.GetInt(MaximisedKey) == 1;
        var fillsMonitor = rememberedIn?.GetInt(FullKey) == 1;
        // Under X the desktop keeps both in mind. Elsewhere the window is maximised when it goes back.
        if (isMaximised && (!fillsMonitor || OperatingSystem.IsLinux()))
            Raylib.MaximizeWindow();
        if (fillsMonitor)
            FillMonitor(true);
        // The framebuffer takes the new size only after it was shown once.
        Raylib.BeginDrawing();
        Raylib.EndDrawing();
        Look();
    }

    /// <summary>The most frames to show in a second. From 60 on the monitor sets the pace.</summary>
    public int TargetFrameRate
    {
        get;
        set
        {
            field = value;
            KeepPace();
        }
    } = UsualRefreshRate;

    /// <summary>How often the window's monitor refreshes in a second.</summary>
    public int RefreshRate { get; private set; } = UsualRefreshRate;

    /// <summary>Size in pixels. On a dense screen that is more than the size that the desktop counts in.</summary>
    public static Vector2 Size => new(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());

    /// <summary>The desktop counts from the upper left corner, the game from the lower left one.</summary>
    public static Vector2 ToPixels(Vector2 point)
    {
        var pixels = point * Size / new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        return pixels with { Y = Size.Y - pixels.Y };
    }

    /// <summary>Turns a point in the game's pixels back into the desktop's units.</summary>
    public static Vector2 FromPixels(Vector2 pixels) =>
        new Vector2(pixels.X, Size.Y - pixels.Y) * new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight()) / Size;

    /// <summary>Brings what was drawn to the screen. The window appears with the first picture, not black before it.</summary>
    public static void ShowFrame()
    {
        if (Raylib.IsWindowHidden())
            Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
        Raylib.EndDrawing();
    }

    /// <summary>The sign that stands for the game in the window's bar and among the other programs.</summary>
    public static unsafe void SetIcon(Artwork icon)
    {
        if (OperatingSystem.IsMacOS())
            return; // its windows have none
        var squares = IconSides.Select(icon.DrawSquare).ToArray();
        var images = squares.Select(square => new Image
        {
            Data = (void*)square.GetPixels(),
            Width = square.Width,
            Height = square.Height,
            Mipmaps = 1,
            Format = PixelFormat.UncompressedR8G8B8A8,
        }).ToArray();
        fixed (Image* first = images)
            Raylib.SetWindowIcons(first, images.Length);
        foreach (var square in squares)
            square.Dispose();
    }

    /// <summary>Sees now and then how the player has placed the window. Call it once a frame.</summary>
    public void Follow()
    {
        if (Environment.TickCount64 - looked >= TimeBetweenLooks)
            Look();
    }

    /// <summary>Fills the monitor, whose resolution stays, or goes back to the place before.</summary>
    public void ToggleFullScreen()
    {
        Look();
        FillMonitor(!isFull);
    }

    public void Dispose()
    {
        Look(isLast: true);
        if (normal is { } place)
            rememberedIn?.SetInts(
                (LeftKey, (int)place.Corner.X), (TopKey, (int)place.Corner.Y), (WidthKey, (int)place.Size.X), (HeightKey, (int)place.Size.Y),
                (MaximisedKey, isMaximised ? 1 : 0), (FullKey, isFull ? 1 : 0));
        Raylib.CloseWindow();
    }

    void Look(bool isLast = false)
    {
        looked = Environment.TickCount64;
        if (Raylib.IsWindowMinimized())
            return; // it has no size
        var now = new Place(Raylib.GetWindowPosition(), new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight()));
        // Asking for the monitor takes half a millisecond. The player may have changed it only by turning to another program.
        if (now != seen || Raylib.IsWindowFocused() != hadFocus)
        {
            hadFocus = Raylib.IsWindowFocused();
            var monitor = Raylib.GetCurrentMonitor();
            RefreshRate = Raylib.GetMonitorRefreshRate(monitor) is > 0 and var rate ? rate : UsualRefreshRate;
            KeepPace();
        }
        // Also the desktop's own keys make a window fill the monitor, and nobody tells the game. What the player has just asked for may take a moment.
        var fillsMonitor = OperatingSystem.IsLinux() && XWindow.IsFull || Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode);
        if (fillsMonitor != wasFull)
            isFull = wasFull = fillsMonitor;
        if (!isFull)
            isMaximised = Raylib.IsWindowMaximized(); // else it is what the window goes back to
        // On its way to another state the window has sizes that nobody chose, so a place counts when it is found twice.
        if (!isMaximised && !isFull && (isLast || now == seen))
            normal = now;
        seen = now;
    }

    void KeepPace()
    {
        var wanted = TargetFrameRate < UsualRefreshRate ? TargetFrameRate : (int)(RefreshRate * AboveRefreshRate);
        if (wanted != limit)
            Raylib.SetTargetFPS(limit = wanted);
    }

    void FillMonitor(bool fills)
    {
        isFull = fills; // the desktop takes its time, and the player may press the key again
        if (OperatingSystem.IsLinux() && XWindow.TryFillMonitor(fills, isShown: !Raylib.IsWindowHidden()))
            return;
        // The library goes back to the size that it finds here, which must not be that of a maximised window. One that is hidden would be shown by it, and isn't maximised yet.
        if (fills && isMaximised && !Raylib.IsWindowHidden())
            Raylib.RestoreWindow();
        Raylib.ToggleBorderlessWindowed();
        Raylib.ClearWindowState(ConfigFlags.TopmostWindow); // or no other program could come before it
        if (!fills && isMaximised)
            Raylib.MaximizeWindow();
    }

    // The desktop resizes a window in its own time, or not at all. The first frame should already have the right size.
    static void WaitForSize(Vector2 pixels)
    {
        for (var left = LongestWaitForSize; left > 0 && Vector2.Distance(Size, pixels) > 2; left--)
        {
            Thread.Sleep(1);
            Raylib.PollInputEvents();
        }
    }

    // Nothing if it lies on no monitor any more, or was never there.
    Place? RememberedPlace()
    {
        if (rememberedIn?.Has(LeftKey) != true)
            return null;
        var place = new Place(Remembered(LeftKey, TopKey), Remembered(WidthKey, HeightKey));
        for (var i = 0; i < Raylib.GetMonitorCount(); i++)
        {
            var (corner, size) = Monitor(i);
            var within = Vector2.Min(place.Corner + place.Size, corner + size) - Vector2.Max(place.Corner, corner);
            if (within.X >= Handle && within.Y >= Handle && place.Corner.Y >= corner.Y)
                return place with { Size = InBounds(place.Size, size) };
        }
        return null;
    }

    // The size may be known without a place.
    Vector2 FirstSize()
    {
        var room = Monitor(Raylib.GetCurrentMonitor()).Size * PartOfMonitor;
        var portrait = PortraitColumn.Size * MathF.Min(1, new PortraitColumn(room).Scale);
        return InBounds(rememberedIn?.Has(WidthKey) == true ? Remembered(WidthKey, HeightKey) : portrait, room);
    }

    static Place InMiddle(Vector2 size)
    {
        var (corner, room) = Monitor(Raylib.GetCurrentMonitor());
        return new Place(corner + Vector2.Max(Vector2.Zero, room - size) / 2, size);
    }

    static Vector2 InBounds(Vector2 size, Vector2 room) => Vector2.Max(Vector2.Min(size, room), new Vector2(SmallestWidth, SmallestHeight));

    Vector2 Remembered(string xKey, string yKey) => new(rememberedIn!.GetInt(xKey), rememberedIn.GetInt(yKey));

    static Place Monitor(int monitor)
    {
        var corner = Raylib.GetMonitorPosition(monitor);
        var size = OperatingSystem.IsLinux() ? XWindow.FindMonitor(corner) : null;
        return new Place(corner, size ?? new Vector2(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor)));
    }

    readonly record struct Place(Vector2 Corner, Vector2 Size);
}
