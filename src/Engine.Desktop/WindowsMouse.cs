using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Finds and moves the mouse under Windows.</summary>
static unsafe partial class WindowsMouse
{
    const string Library = "user32.dll";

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
