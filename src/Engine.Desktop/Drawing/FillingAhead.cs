using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>A program that stands in for a graphics card begins to fill a picture only when all of it was described. Being told now and then,
/// its other threads fill what is known while this one goes on.</summary>
static unsafe class FillingAhead
{
    // Each time its threads must wait for each other.
    const int TrianglesAtOnce = 15_000;

    static delegate* unmanaged<void> begin;
    static int waiting;

    /// <summary>Call it when there is a window, and only if there is no graphics card.</summary>
    public static void Allow()
    {
        // The library knows the system's function for it, but has none of its own.
        if (NativeLibrary.TryLoad("raylib", typeof(Raylib).Assembly, null, out var library) && NativeLibrary.TryGetExport(library, "glad_glFlush", out var place))
            begin = *(delegate* unmanaged<void>*)place;
    }

    /// <summary>So many more triangles were described.</summary>
    public static void Drawn(int triangles)
    {
        if ((waiting += triangles) >= TrianglesAtOnce)
            Begin();
    }

    /// <summary>Begins to fill what was described so far.</summary>
    public static void Begin()
    {
        waiting = 0;
        if (begin != null)
            begin();
    }
}
