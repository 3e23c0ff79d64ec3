namespace Engine.Desktop.Drawing;

/// <summary>A software renderer begins to fill a picture only when all of it has been submitted. Told to begin now and then,
/// its threads fill what is there while this one submits the rest.</summary>
static unsafe class FillingAhead
{
    // With smaller numbers its threads would wait for each other too often.
    const int TrianglesAtOnce = 15_000;

    static delegate* unmanaged<void> begin;
    static int waiting;

    /// <summary>Call it when there is a window, and only if there is no graphics card.</summary>
    public static void Allow() => begin = (delegate* unmanaged<void>)DriverCalls.Find("glFlush");

    /// <summary>Counts triangles that were submitted.</summary>
    public static void Drawn(int triangles)
    {
        if ((waiting += triangles) >= TrianglesAtOnce)
            Begin();
    }

    /// <summary>Begins to fill what was submitted so far.</summary>
    public static void Begin()
    {
        waiting = 0;
        if (begin != null)
            begin();
    }
}
