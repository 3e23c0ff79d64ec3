using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Hides the mouse's arrow over the window under X11, finds the mouse and moves it. When the window library does it, it also ends the window's
/// hold on a pressed mouse, and moves and the release beyond the window's edge are lost. So the game asks the X server by itself.</summary>
static unsafe partial class XMouse
{
    const string Library = "libX11.so.6";

    static nint display;
    static nint window;
    static nint nothing;

    /// <summary>Fails as long as the window doesn't have the focus.</summary>
    public static bool TryShow(bool isShown)
    {
        if (window == 0 && !TryFindWindow())
            return false;
        if (isShown)
            XUndefineCursor(display, window);
        else
            XDefineCursor(display, window, nothing);
        XFlush(display);
        return true;
    }

    /// <summary>Where the mouse is, in pixels from the window's upper left corner.</summary>
    public static bool TryFind(out Vector2 place)
    {
        place = default;
        if (window == 0 && !TryFindWindow())
            return false;
        var isOnScreen = XQueryPointer(display, window, out _, out _, out _, out _, out var x, out var y, out _) != 0;
        place = new Vector2(x, y);
        return isOnScreen;
    }

    public static void Put(Vector2 place)
    {
        if (window == 0 && !TryFindWindow())
            return;
        XWarpPointer(display, 0, window, 0, 0, 0, 0, (int)place.X, (int)place.Y);
        XFlush(display);
    }

    // The library keeps the window's number to itself, but whoever presses the mouse in the game has given it the focus.
    static bool TryFindWindow()
    {
        if (display == 0 && (display = XOpenDisplay(null)) == 0)
            return false;
        const int LastSpecial = 1; // 0 is no window, 1 the one under the mouse
        XGetInputFocus(display, out var focused, out _);
        if (!Raylib.IsWindowFocused() || focused <= LastSpecial)
            return false;
        window = focused;
        byte clear = 0;
        Colour colour = default;
        var pixel = XCreateBitmapFromData(display, window, &clear, 1, 1);
        nothing = XCreatePixmapCursor(display, pixel, pixel, &colour, &colour, 0, 0);
        return true;
    }

    [LibraryImport(Library)]
    private static partial nint XOpenDisplay(byte* name);

    [LibraryImport(Library)]
    private static partial int XGetInputFocus(nint display, out nint window, out int revertTo);

    [LibraryImport(Library)]
    private static partial nint XCreateBitmapFromData(nint display, nint window, byte* data, uint width, uint height);

    [LibraryImport(Library)]
    private static partial nint XCreatePixmapCursor(nint display, nint shape, nint mask, Colour* fore, Colour* back, uint x, uint y);

    [LibraryImport(Library)]
    private static partial int XDefineCursor(nint display, nint window, nint cursor);

    [LibraryImport(Library)]
    private static partial int XUndefineCursor(nint display, nint window);

    [LibraryImport(Library)]
    private static partial int XQueryPointer(nint display, nint window, out nint root, out nint child, out int rootX, out int rootY, out int x, out int y, out uint pressed);

    [LibraryImport(Library)]
    private static partial int XWarpPointer(nint display, nint from, nint to, int fromX, int fromY, uint fromWidth, uint fromHeight, int x, int y);

    [LibraryImport(Library)]
    private static partial int XFlush(nint display);

    struct Colour
    {
        public nuint Pixel;
        public ushort Red, Green, Blue;
        public byte Flags, Padding;
    }
}
