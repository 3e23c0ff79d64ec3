using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Hosting;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Brings what the window library has to say into the game's log.</summary>
static unsafe class RaylibLog
{
    // No such screen, no driver, or one that is too old.
    static readonly string[] ErrorsWithoutWindow = ["Error: 65542", "Error: 65543", "Error: 65545", "Error: 65550"];

    /// <summary>What draws the pictures: a graphics card or a software renderer.</summary>
    public static GraphicsDescription Graphics { get; private set; } = new();

    /// <summary>Keeps complaints back that the player need not hear.</summary>
    public static bool IsQuiet { get; set; }

    public static void Connect()
    {
        Raylib.SetTraceLogCallback(&Write);
        Raylib.SetTraceLogLevel(TraceLogLevel.Info);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Write(int level, sbyte* format, sbyte* arguments)
    {
        var message = Logging.GetLogMessage((nint)format, (nint)arguments);
        if (level < (int)TraceLogLevel.Warning)
        {
            Graphics = message.Trim().Split(':', 2, StringSplitOptions.TrimEntries) switch
            {
                ["> Renderer", var name] => Graphics with { Name = name },
                ["> Vendor", var vendor] => Graphics with { Vendor = vendor },
                ["> Version", var version] => Graphics with { Version = version },
                ["> GLSL", var version] => Graphics with { ShaderVersion = version },
                _ => Graphics,
            };
            return;
        }
        if (ErrorsWithoutWindow.Any(message.Contains))
            EndGame(message[(message.IndexOf("Description:", StringComparison.Ordinal) + "Description:".Length)..].Trim());
        if (IsQuiet)
            return;
        if (level == (int)TraceLogLevel.Warning)
            Log.Warning(message);
        else
            Log.Error(message);
    }

    // After such an error the library goes on without a window and crashes, and no exception finds its way through the
    // library's code. So the game ends right here, as Main would end it.
    static void EndGame(string reason)
    {
        FailedStart.Tell($"The game needs a screen and a graphics driver with OpenGL 3.3, but the system answers: {reason}.");
        Environment.Exit(1);
    }
}
