using Engine.Canvas;
using Engine.Hosting;

namespace Velmora.UI.Tutorials;

/// <summary>Shows and hides the signs with which tutorials point at parts of views, by their keys.</summary>
public static class TutorialObjectGlobal
{
    static readonly KeyedRegistry<(string, string?), Element> Signs = new();

    /// <summary>The sign that is shown now, or nothing.</summary>
    public static Element? Shown { get; private set; }

    /// <summary>Puts a sign under two keys.</summary>
    public static void Register(string primary, string? secondary, Element controller) => Signs.Add((primary, secondary), controller);

    /// <summary>Takes a sign away from its keys, if it is there.</summary>
    public static void Unregister(string primary, string? secondary, Element controller)
    {
        Signs.Remove((primary, secondary), controller);
        if (Shown == controller)
            Shown = null;
    }

    /// <summary>Forgets all signs, when a game has ended.</summary>
    public static void Clear()
    {
        Signs.Clear();
        Shown = null;
    }

    /// <summary>Shows the signs with two keys.</summary>
    public static void Enable(string primary, string? secondary) => SetEnabled(primary, secondary, true);

    /// <summary>Hides the signs with two keys.</summary>
    public static void Disable(string primary, string? secondary) => SetEnabled(primary, secondary, false);

    static void SetEnabled(string primary, string? secondary, bool enabled)
    {
        // A copy, because views that appear may register others.
        Element[] signs = [.. Signs[(primary, secondary)]];
        if (signs.Length == 0)
            Log.Error($"Failed to {(enabled ? "enable" : "disable")} tutorial object ({primary}, {secondary}): no found");
        foreach (var sign in signs)
            sign.IsShown = enabled;
        if (enabled)
            PointAt(Array.FindLast(signs, static sign => sign.IsLive) ?? signs.LastOrDefault());
        else if (signs.Contains(Shown))
            Shown = null;
    }

    // The sign that came last is on the page that lies over the others.
    static void PointAt(Element? sign)
    {
        Shown = sign;
        for (var around = sign?.Parent; around != null; around = around.Parent)
            (around as Scroll)?.ScrollTo(sign!);
    }
}
