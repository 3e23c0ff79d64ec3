using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Counts under X11 what the mouse's buttons do, wherever the mouse is. A turn of the wheel is a button's press, too.</summary>
static unsafe partial class XButtons
{
    const string Library = "libX11.so.6";
    const string InputLibrary = "libXi.so.6";
    const int Press = 15;
    const int Release = 16;
    const int Left = 1;
    const int WheelUp = 4;
    const int WheelDown = 5;
    const int MostButtons = 256;

    static int extension;
    static bool isHeld;
    static bool isLastUnseen;

    // The last press or release, while the library hasn't heard of it.
    static (bool IsPress, Vector2 Place)? unseen;

    /// <summary>Begins to count. Without the extension for it, there is never anything to tell.</summary>
    public static void Listen()
    {
        if (XWindow.Display == 0 || XQueryExtension(XWindow.Display, "XInputExtension", out extension, out _, out _) == 0)
            return;
        try
        {
            // Older versions keep silent while somebody holds on to the mouse, as the window does while a button is down.
            var (major, minor) = (2, 2);
            _ = XIQueryVersion(XWindow.Display, ref major, ref minor);
            const int AllMice = 1;
            var events = 1 << Press | 1 << Release;
            var mask = new Mask { Device = AllMice, Length = sizeof(int), Events = &events };
            _ = XISelectEvents(XWindow.Display, XWindow.Desktop, ref mask, 1);
            Take(isDown: false); // those of an earlier window
        }
        catch (DllNotFoundException)
        {
            extension = 0;
        }
    }

    /// <summary>The presses of the left button on the window and the lines that the wheel has turned since the last call, given whether the library sees the button down now.</summary>
    public static (int Presses, float Lines) Take(bool isDown)
    {
        if (extension == 0)
            return default;
        if (isDown && !isHeld)
            _ = XSync(XWindow.Display, false); // what the library has heard of has arrived here then too
        var (presses, isNew, lines) = (isLastUnseen ? 1 : 0, false, 0);
        if (unseen is { } before)
            ClickPlaces.Note(before.IsPress, before.Place);
        unseen = null;
        while (XPending(XWindow.Display) > 0)
        {
            _ = XNextEvent(XWindow.Display, out var message);
            if (message.Extension != extension || XGetEventData(XWindow.Display, ref message) == 0)
                continue;
            var isPress = message.Kind == Press;
            switch (MeaningOf(message.Data->Button))
            {
                case Left:
                    if (XMouse.FindAt(message.Data->Time) is { } place)
                    {
                        ClickPlaces.Note(isPress, place);
                        unseen = (isPress, place);
                    }
                    isHeld = isPress;
                    isNew |= isPress;
                    presses += isPress ? 1 : 0;
                    break;
                case WheelUp when isPress:
                    lines++;
                    break;
                case WheelDown when isPress:
                    lines--;
                    break;
            }
            XFreeEventData(XWindow.Display, ref message);
        }
        if (isHeld == isDown)
            unseen = null;
        // The library may hear of the last press only with the next frame. If it doesn't even then, somebody else was meant, such as the window's frame.
        var isUnseen = isHeld && !isDown && presses > 0;
        isLastUnseen = isUnseen && isNew;
        if (isUnseen)
            presses--;
        return (Raylib.IsWindowFocused() && Raylib.IsCursorOnScreen() ? presses : 0, lines);
    }

    // Left-handed players may have changed the buttons, others the way of the wheel.
    static int MeaningOf(int button)
    {
        var meanings = stackalloc byte[MostButtons];
        return button <= XGetPointerMapping(XWindow.Display, meanings, MostButtons) ? meanings[button - 1] : 0;
    }

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial int XQueryExtension(nint display, string name, out int opcode, out int firstEvent, out int firstError);

    [LibraryImport(Library)]
    private static partial int XSync(nint display, [MarshalAs(UnmanagedType.Bool)] bool discard);

    [LibraryImport(Library)]
    private static partial int XPending(nint display);

    [LibraryImport(Library)]
    private static partial int XNextEvent(nint display, out Message message);

    [LibraryImport(Library)]
    private static partial int XGetEventData(nint display, ref Message message);

    [LibraryImport(Library)]
    private static partial void XFreeEventData(nint display, ref Message message);

    [LibraryImport(Library)]
    private static partial int XGetPointerMapping(nint display, byte* meanings, int length);

    [LibraryImport(InputLibrary)]
    private static partial int XIQueryVersion(nint display, ref int major, ref int minor);

    [LibraryImport(InputLibrary)]
    private static partial int XISelectEvents(nint display, nint window, ref Mask masks, int count);

    struct Mask
    {
        public int Device, Length;
        public int* Events;
    }

    // As large as the largest of all events, as the server's library wants it.
    [StructLayout(LayoutKind.Explicit, Size = 192)]
    struct Message
    {
        [FieldOffset(32)] public int Extension;
        [FieldOffset(36)] public int Kind;
        [FieldOffset(48)] public RawButton* Data;
    }

    [StructLayout(LayoutKind.Explicit)]
    struct RawButton
    {
        [FieldOffset(40)] public nuint Time;
        [FieldOffset(56)] public int Button;
    }
}
