using System.Runtime.InteropServices;
using Engine.Hosting;

namespace Engine.Desktop;

/// <summary>Tells why the game can't start: on the console, in the log, and where nobody could read either, in a message of the system.</summary>
public static partial class FailedStart
{
    const uint ErrorSign = 0x10;

    /// <summary>What the game is called.</summary>
    public static string Title { get; set; } = "";

    /// <summary>The data folder, once it is known.</summary>
    public static string? DataFolder { get; set; }

    /// <summary>Whether somebody could answer a message.</summary>
    public static bool IsAttended { get; set; } = true;

    /// <summary>Tells the reason in a sentence, and waits until the player has closed the message. One who has read it already gets none.</summary>
    public static void Tell(string reason, bool wasShown = false)
    {
        Console.Error.WriteLine(reason);
        if (DataFolder != null)
            LogFile.AppendTo(DataFolder, reason);
        if (OperatingSystem.IsWindows() && IsAttended && !wasShown && Console.OpenStandardError() == Stream.Null)
            _ = MessageBoxW(0, reason, Title, ErrorSign);
    }

    [LibraryImport("user32.dll", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBoxW(nint owner, string text, string caption, uint type);
}
