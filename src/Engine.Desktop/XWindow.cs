using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>The game's window as the X server knows it. The window library keeps its number to itself.</summary>
static unsafe partial class XWindow
{
    const string Library = "libX11.so.6";
    const string MonitorLibrary = "libXinerama.so.1";
    const int Cardinals = 6;
    const int Atoms = 4;

    static nint fullScreen;
    static nint state;

    /// <summary>The game's own connection to the server, or 0 without one.</summary>
    public static nint Display { get; private set; }

    /// <summary>The window's number, or 0 if it was not found.</summary>
    public static nint Number { get; private set; }

    /// <summary>The window behind all others.</summary>
    public static nint Desktop => XDefaultRootWindow(Display);

    /// <summary>Whether the desktop fills the monitor with the window.</summary>
    public static bool IsFull
    {
        get
        {
            const int Most = 64;
            if (Number == 0 || XGetWindowProperty(Display, Number, state, 0, Most, false, Atoms, out _, out _, out var count, out _, out var values) != 0 || values == null)
                return false;
            var isFull = new ReadOnlySpan<nint>(values, (int)count).Contains(fullScreen);
            XFree(values);
            return isFull;
        }
    }

    /// <summary>Finds the window. Call it before the window is shown: the desktop puts those that are shown into frames of its own.</summary>
    public static void Find()
    {
        if (Display == 0 && (Display = XOpenDisplay(null)) == 0)
            return;
        var process = XInternAtom(Display, "_NET_WM_PID", false);
        (state, fullScreen) = (XInternAtom(Display, "_NET_WM_STATE", false), XInternAtom(Display, "_NET_WM_STATE_FULLSCREEN", false));
        Number = 0;
        XGrabServer(Display); // asking for a window that has just been closed would end the game
        if (XQueryTree(Display, Desktop, out _, out _, out var windows, out var count) != 0)
        {
            for (var i = 0; i < count; i++)
                if (Read(windows[i], process, Cardinals) == Environment.ProcessId)
                    Number = windows[i];
            XFree(windows);
        }
        XUngrabServer(Display);
        XFlush(Display);
    }

    /// <summary>How much of the desktop the monitor at a corner of it shows, or null if nobody tells. A desktop that is scaled has more or fewer pixels there than the monitor.</summary>
    public static Vector2? FindMonitor(Vector2 corner)
    {
        if (Display == 0)
            return null;
        try
        {
            Vector2? size = null;
            var monitors = XineramaQueryScreens(Display, out var count);
            for (var i = 0; i < count; i++)
                if (new Vector2(monitors[i].X, monitors[i].Y) == corner)
                    size = new Vector2(monitors[i].Width, monitors[i].Height);
            if (monitors != null)
                XFree(monitors);
            return size;
        }
        catch (DllNotFoundException)
        {
            return null;
        }
    }

    /// <summary>Lets the desktop fill the monitor with the window, or give it its old place. False if there is nobody who would.</summary>
    public static bool TryFillMonitor(bool isFull, bool isShown)
    {
        if (Number == 0 || Read(Desktop, XInternAtom(Display, "_NET_SUPPORTING_WM_CHECK", false), type: 0) == 0)
            return false;
        if (isShown)
        {
            const int ClientMessage = 33;
            const nint ToDesktop = 1 << 19 | 1 << 20;
            var message = new Message { Type = ClientMessage, Window = Number, Kind = state, Format = 32, Action = isFull ? 1 : 0, Property = fullScreen, Source = 1 };
            XSendEvent(Display, Desktop, false, ToDesktop, ref message);
        }
        else if (isFull)
        {
            const int Append = 2;
            XChangeProperty(Display, Number, state, Atoms, 32, Append, in fullScreen, 1);
        }
        XFlush(Display);
        return true;
    }

    // The first value of a property, or 0.
    static nint Read(nint window, nint property, nint type)
    {
        if (XGetWindowProperty(Display, window, property, 0, 1, false, type, out _, out _, out var count, out _, out var values) != 0 || values == null)
            return 0;
        var value = count > 0 ? *values : 0;
        XFree(values);
        return value;
    }

    [LibraryImport(Library)]
    private static partial nint XOpenDisplay(byte* name);

    [LibraryImport(Library)]
    private static partial nint XDefaultRootWindow(nint display);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XInternAtom(nint display, string name, [MarshalAs(UnmanagedType.Bool)] bool onlyIfExists);

    [LibraryImport(Library)]
    private static partial int XGrabServer(nint display);

    [LibraryImport(Library)]
    private static partial int XUngrabServer(nint display);

    [LibraryImport(Library)]
    private static partial int XQueryTree(nint display, nint window, out nint root, out nint parent, out nint* children, out uint count);

    [LibraryImport(Library)]
    private static partial int XGetWindowProperty(nint display, nint window, nint property, nint offset, nint length,
        [MarshalAs(UnmanagedType.Bool)] bool delete, nint wantedType, out nint type, out int format, out nint count, out nint left, out nint* values);

    [LibraryImport(Library)]
    private static partial int XChangeProperty(nint display, nint window, nint property, nint type, int format, int mode, in nint values, int count);

    [LibraryImport(Library)]
    private static partial int XSendEvent(nint display, nint window, [MarshalAs(UnmanagedType.Bool)] bool propagate, nint mask, ref Message message);

    [LibraryImport(Library)]
    private static partial int XFree(void* memory);

    [LibraryImport(Library)]
    private static partial int XFlush(nint display);

    [LibraryImport(MonitorLibrary)]
    private static partial Monitor* XineramaQueryScreens(nint display, out int count);

    [StructLayout(LayoutKind.Explicit, Size = 12)]
    struct Monitor
    {
        [FieldOffset(4)] public short X;
        [FieldOffset(6)] public short Y;
        [FieldOffset(8)] public short Width;
        [FieldOffset(10)] public short Height;
    }

    // As large as the largest of all events, as the server's library wants it.
    [StructLayout(LayoutKind.Sequential, Size = 192)]
    struct Message
    {
        public int Type;
        public nint Serial;
        public int IsSent;
        public nint Display, Window, Kind;
        public int Format;
        public nint Action, Property, SecondProperty, Source;
    }
}
