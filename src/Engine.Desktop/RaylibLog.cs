using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Hosting;
using Raylib_cs;

namespace Engine.Desktop;

/// Brings what the window library has to say into the game's log.
static unsafe class RaylibLog
{
    const string RendererLabel = "> Renderer:";

    /// What draws the pictures: the name of a graphics card, or of a program that does its work.
    public static string Renderer { get; private set; } = "";

    /// The last complaint, for the time when nobody should hear more than one sentence.
    public static string LastProblem { get; private set; } = "";

    /// Complaints are only remembered.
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
            if (message.IndexOf(RendererLabel, StringComparison.Ordinal) is var start and >= 0)
                Renderer = message[(start + RendererLabel.Length)..].Trim();
            return;
        }
        LastProblem = message;
        if (IsQuiet)
            return;
        if (level == (int)TraceLogLevel.Warning)
            Log.Warning(message);
        else
            Log.Error(message);
    }
}
