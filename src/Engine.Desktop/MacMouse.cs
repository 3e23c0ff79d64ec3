using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Counts on a Mac how often the mouse's left button is pressed. A tap on a trackpad presses it and lets go at once.</summary>
static unsafe partial class MacMouse
{
    const string Library = "/usr/lib/libobjc.dylib";

    static delegate* unmanaged<nint, nint, nint, void> pressListener;
    static delegate* unmanaged<nint, nint, nint, void> releaseListener;
    static int presses;
    static Vector2 drag;

    /// <summary>Begins to count, once for all windows.</summary>
    public static void Listen()
    {
        if (pressListener != null)
            return;
        pressListener = ListenBefore("mouseDown:", &HearPress);
        releaseListener = ListenBefore("mouseUp:", &HearRelease);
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

    // Each press on the window and each release comes by here on its way to the library, which has heard of all moves before it.
    [UnmanagedCallersOnly]
    static void HearPress(nint view, nint selector, nint press)
    {
        ClickPlaces.Note(isPress: true, Raylib.GetMousePosition());
        presses++;
        pressListener(view, selector, press);
    }

    [UnmanagedCallersOnly]
    static void HearRelease(nint view, nint selector, nint release)
    {
        ClickPlaces.Note(isPress: false, Raylib.GetMousePosition());
        releaseListener(view, selector, release);
    }

    static delegate* unmanaged<nint, nint, nint, void> ListenBefore(string method, delegate* unmanaged<nint, nint, nint, void> listener)
    {
        var found = class_getInstanceMethod(objc_getClass("GLFWContentView"), sel_registerName(method));
        return found == 0 ? null : (delegate* unmanaged<nint, nint, nint, void>)method_setImplementation(found, (nint)listener);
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
