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
    const string WidthKey = "window.width";
    const string HeightKey = "window.height";

    // Room for the title bar and whatever else the desktop keeps at its edges.
    const float PartOfMonitor = 0.88f;

    // In milliseconds.
    const int LongestWaitForSize = 200;

    // The desktop takes the one that fits its place best.
    static readonly int[] IconSides = [16, 24, 32, 48, 64, 128];

    readonly Preferences? rememberedIn;

    public Window(string title, Preferences preferences, Vector2? forcedSize)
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
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(SmallestWidth, SmallestHeight);
        if (forcedSize == null)
            rememberedIn = preferences;
        var monitor = Raylib.GetCurrentMonitor();
        var monitorSize = new Vector2(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        var size = forcedSize ?? RememberedSize(preferences, monitorSize * PartOfMonitor);
        var corner = Raylib.GetMonitorPosition(monitor) + Vector2.Max(Vector2.Zero, monitorSize - size) / 2;
        var pixels = size * Size / new Vector2(SmallestWidth, SmallestHeight);
        Raylib.SetWindowSize((int)size.X, (int)size.Y);
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
        WaitForSize(pixels);
        // The framebuffer takes the new size only after it was shown once.
        Raylib.BeginDrawing();
        Raylib.EndDrawing();
    }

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

    public void Dispose()
    {
        // A minimised window has no size.
        if (rememberedIn != null && !Raylib.IsWindowMaximized() && !Raylib.IsWindowMinimized())
        {
            rememberedIn.SetInt(WidthKey, Raylib.GetScreenWidth());
            rememberedIn.SetInt(HeightKey, Raylib.GetScreenHeight());
        }
        Raylib.CloseWindow();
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

    static Vector2 RememberedSize(Preferences preferences, Vector2 room)
    {
        var portrait = PortraitColumn.Size * MathF.Min(1, new PortraitColumn(room).Scale);
        var size = new Vector2(preferences.GetInt(WidthKey, (int)portrait.X), preferences.GetInt(HeightKey, (int)portrait.Y));
        return Vector2.Max(Vector2.Min(size, room), new Vector2(SmallestWidth, SmallestHeight));
    }
}
