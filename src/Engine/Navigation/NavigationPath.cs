using System.Runtime.InteropServices;

namespace Engine.Navigation;

/// <summary>A way over the ground. Keep one and use it again: finding the next path then allocates nothing.</summary>
public sealed class NavigationPath
{
    readonly List<Vector3> corners = [];

    /// <summary>The points to walk to in straight lines, from the start to the end; none if there is no path.</summary>
    public ReadOnlySpan<Vector3> Corners => CollectionsMarshal.AsSpan(corners);

    /// <summary>Whether the path ends at the goal. Otherwise it ends as near to it as one can get.</summary>
    public bool IsComplete { get; internal set; }

    /// <summary>Forgets the path.</summary>
    public void Clear()
    {
        corners.Clear();
        IsComplete = false;
    }

    internal void Add(Vector3 corner) => corners.Add(corner);
}
