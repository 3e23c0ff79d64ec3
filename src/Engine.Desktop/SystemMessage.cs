using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>Tells the player something when the game has no window. Where a terminal listens, the console is enough.</summary>
public static partial class SystemMessage
{
    const uint ErrorSign = 0x10;

    /// <summary>Shows a message until the player closes it, if nobody could read it otherwise.</summary>
    public static void Show(string title, string message)
    {
        if (OperatingSystem.IsWindows() && Console.OpenStandardError() == Stream.Null)
            _ = MessageBoxW(0, message, title, ErrorSign);
    }

    [LibraryImport("user32.dll", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBoxW(nint owner, string text, string caption, uint type);
}
