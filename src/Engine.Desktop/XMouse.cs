using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>Hides the mouse's arrow over the window under X11, finds the mouse and moves it. When the window library does it, it also ends the window's
/// hold on a pressed mouse, and moves and the release beyond the window's edge are lost. So the game asks the X server by itself.</summary>
static unsafe partial class XMouse
{
    const string Library = "libX11.so.6";

    // An arrow without a pixel, made when it is first needed.
    static nint nothing;

    public static void Show(bool isShown)
    {
        if (XWindow.Number == 0)
            return;
        if (isShown)
            XUndefineCursor(XWindow.Display, XWindow.Number);
        else
            XDefineCursor(XWindow.Display, XWindow.Number, nothing == 0 ? nothing = MakeNothing() : nothing);
        XFlush(XWindow.Display);
    }

    /// <summary>Where the mouse is, in pixels from the upper left corner of the window and of the screen.</summary>
    public static bool TryFind(out Vector2 inWindow, out Vector2 onScreen)
    {
        (inWindow, onScreen) = (default, default);
        if (XWindow.Number == 0)
            return false;
        var isOnScreen = XQueryPointer(XWindow.Display, XWindow.Number, out _, out _, out var screenX, out var screenY, out var x, out var y, out _) != 0;
        (inWindow, onScreen) = (new Vector2(x, y), new Vector2(screenX, screenY));
        return isOnScreen;
    }

    /// <summary>Where the mouse was at a moment of the server's time, in pixels from the upper left corner of the window.</summary>
    public static Vector2? FindAt(nuint time)
    {
        const int Now = 0;
        if (!TryFind(out var inWindow, out var place))
            return null;
        var corner = place - inWindow;
        // Each move that the server remembers tells where the mouse was before it, and 0 for a direction in which it didn't go.
        // Remote desktops and tablets move and press at the same moment, in this order.
        var moves = XGetMotionEvents(XWindow.Display, XWindow.Desktop, time + 1, Now, out var count);
        for (var i = count - 1; i >= 0; i--)
            place = new Vector2(moves[i].X == 0 ? place.X : moves[i].X, moves[i].Y == 0 ? place.Y : moves[i].Y);
        if (moves != null)
            _ = XFree(moves);
        return place - corner;
    }

    public static void Put(Vector2 place)
    {
        if (XWindow.Number == 0)
            return;
        XWarpPointer(XWindow.Display, 0, XWindow.Number, 0, 0, 0, 0, (int)place.X, (int)place.Y);
        XFlush(XWindow.Display);
    }

    static nint MakeNothing()
    {
        byte clear = 0;
        Colour colour = default;
        var pixel = XCreateBitmapFromData(XWindow.Display, XWindow.Number, &clear, 1, 1);
        return XCreatePixmapCursor(XWindow.Display, pixel, pixel, &colour, &colour, 0, 0);
    }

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
    private static partial Moment* XGetMotionEvents(nint display, nint window, nuint start, nuint stop, out int count);

    [LibraryImport(Library)]
    private static partial int XFree(void* data);

    [LibraryImport(Library)]
    private static partial int XWarpPointer(nint display, nint from, nint to, int fromX, int fromY, uint fromWidth, uint fromHeight, int x, int y);

    [LibraryImport(Library)]
    private static partial int XFlush(nint display);

    [StructLayout(LayoutKind.Explicit, Size = 16)]
    struct Moment
    {
        [FieldOffset(8)] public short X;
        [FieldOffset(10)] public short Y;
    }

    struct Colour
    {
        public nuint Pixel;
        public ushort Red, Green, Blue;
        public byte Flags, Padding;
    }
}
