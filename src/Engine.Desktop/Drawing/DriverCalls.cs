using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>Finds calls of the graphics driver that the window library knows but doesn't offer.</summary>
static unsafe class DriverCalls
{
    static readonly nint library = NativeLibrary.TryLoad("raylib", typeof(Raylib).Assembly, null, out var found) ? found : 0;

    /// <summary>Where a call is, or 0 if the driver lacks it. Ask when there is a window, and anew for the next one: the driver may lie elsewhere by then.</summary>
    public static nint Find(string name) => NativeLibrary.TryGetExport(library, "glad_" + name, out var place) ? *(nint*)place : 0;
}
