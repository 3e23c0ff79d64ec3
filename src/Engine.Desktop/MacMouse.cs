using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Counts on a Mac how often the mouse's left button is pressed. A tap on a trackpad presses it and lets go at once.</summary>
static unsafe partial class MacMouse
{
    const string Library = "/usr/lib/libobjc.dylib";

    static delegate* unmanaged<nint, nint, nint, void> listener;
    static int presses;
    static Vector2 drag;

    /// <summary>Begins to count, once for all windows.</summary>
    public static void Listen()
    {
        var method = class_getInstanceMethod(objc_getClass("GLFWContentView"), sel_registerName("mouseDown:"));
        if (listener == null && method != 0)
            listener = (delegate* unmanaged<nint, nint, nint, void>)method_setImplementation(method, (nint)(delegate* unmanaged<nint, nint, nint, void>)&Hear);
    }

    /// <summary>The presses since the last call, given whether the button was down then or is now, and whether the mouse has moved meanwhile.</summary>
    public static int Take(bool isHeld, bool hasMoved)
    {
        // The library remembers a click, too, though not a second one in the same place: a press sets its drag to zero, the next move to something else.
        var before = drag;
        drag = Raylib.GetGestureDragVector();
        var wasClicked = !isHeld && drag == Vector2.Zero && (hasMoved || before != Vector2.Zero);
        var taken = Math.Max(presses, wasClicked ? 1 : 0);
        presses = 0;
        return taken;
    }

    // Each press on the window comes by here on its way to the library.
    [UnmanagedCallersOnly]
    static void Hear(nint view, nint selector, nint press)
    {
        presses++;
        listener(view, selector, press);
    }

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint objc_getClass(string name);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint sel_registerName(string name);

    [LibraryImport(Library)]
    private static partial nint class_getInstanceMethod(nint type, nint selector);

    [LibraryImport(Library)]
    private static partial nint method_setImplementation(nint method, nint implementation);
}
