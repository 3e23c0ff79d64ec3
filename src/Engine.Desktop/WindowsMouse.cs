using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Finds and moves the mouse under Windows, and counts what its buttons and its wheel do.</summary>
static unsafe partial class WindowsMouse
{
    const string Library = "user32.dll";

    static nint listener;
    static int presses;
    static float lines;

    /// <summary>Where the mouse is, in pixels from the upper left corner of the window and of the screen.</summary>
    public static bool TryFind(out Vector2 inWindow, out Vector2 onScreen)
    {
        var isFound = GetCursorPos(out var point) != 0;
        onScreen = new Vector2(point.X, point.Y);
        isFound &= ScreenToClient((nint)Raylib.GetWindowHandle(), ref point) != 0;
        inWindow = new Vector2(point.X, point.Y);
        return isFound;
    }

    public static void Put(Vector2 place)
    {
        var point = new Point { X = (int)place.X, Y = (int)place.Y };
        if (ClientToScreen((nint)Raylib.GetWindowHandle(), ref point) != 0)
            _ = SetCursorPos(point.X, point.Y);
    }

    /// <summary>Begins to count.</summary>
    public static void Listen()
    {
        const int Listener = -4;
        (presses, lines) = (0, 0);
        listener = SetWindowLongPtrW((nint)Raylib.GetWindowHandle(), Listener, (nint)(delegate* unmanaged<nint, uint, nint, nint, nint>)&Hear);
    }

    /// <summary>The presses of the left button and the lines that the wheel has turned since the last call.</summary>
    public static (int Presses, float Lines) Take()
    {
        var taken = (presses, lines);
        (presses, lines) = (0, 0);
        return taken;
    }

    // Each message for the window comes by here on its way to the library.
    [UnmanagedCallersOnly]
    static nint Hear(nint window, uint message, nint first, nint second)
    {
        const uint LeftButtonDown = 0x201;
        const uint LeftButtonUp = 0x202;
        const uint WheelTurned = 0x20A;
        const float Line = 120;
        if (message is LeftButtonDown or LeftButtonUp)
            ClickPlaces.Note(isPress: message == LeftButtonDown, new Vector2((short)second, (short)(second >> 16)));
        if (message == LeftButtonDown)
            presses++;
        else if (message == WheelTurned)
            lines += (short)(first >> 16) / Line;
        return CallWindowProcW(listener, window, message, first, second);
    }

    [LibraryImport(Library)]
    private static partial nint SetWindowLongPtrW(nint window, int index, nint value);

    [LibraryImport(Library)]
    private static partial nint CallWindowProcW(nint listener, nint window, uint message, nint first, nint second);

    [LibraryImport(Library)]
    private static partial int GetCursorPos(out Point place);

    [LibraryImport(Library)]
    private static partial int SetCursorPos(int x, int y);

    [LibraryImport(Library)]
    private static partial int ScreenToClient(nint window, ref Point place);

    [LibraryImport(Library)]
    private static partial int ClientToScreen(nint window, ref Point place);

    struct Point
    {
        public int X, Y;
    }
}
