using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>A software renderer takes fresh memory for every picture and gives it back.
/// The system clears what it hands out, which would take as long as drawing, so the process keeps what it has.</summary>
static partial class DrawingMemory
{
    const int TrimThreshold = -1;
    const int GrowthAtLeast = -2;
    const int MapThreshold = -3;
    const int Megabyte = 1 << 20;

    public static void Keep()
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            SetOption(MapThreshold, 32 * Megabyte);
            SetOption(TrimThreshold, 512 * Megabyte);
            SetOption(GrowthAtLeast, 16 * Megabyte);
        }
        catch (Exception exception) when (exception is DllNotFoundException or EntryPointNotFoundException)
        {
            // Other C libraries have no such options.
        }
    }

    [LibraryImport("libc.so.6", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
