using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Finds and moves the mouse under Windows, in pixels from the window's upper left corner.</summary>
static unsafe partial class WindowsMouse
{
    const string Library = "user32.dll";

    public static bool TryFind(out Vector2 place)
    {
        var isFound = GetCursorPos(out var point) != 0 && ScreenToClient((nint)Raylib.GetWindowHandle(), ref point) != 0;
        place = new Vector2(point.X, point.Y);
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
