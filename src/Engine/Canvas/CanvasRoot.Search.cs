namespace Engine.Canvas;

// How scripts find what they are to touch.
public sealed partial class CanvasRoot
{
    /// <summary>Where the player could touch the frontmost element that has a name or shows a text, in the canvas's units; nothing when there is none, or when it is covered, cut off, moving past or not to be pressed.</summary>
    public Vector2? FindTouchable(string name) => FindTouchable(this, name, Surface);

    /// <summary>The frontmost element that would stop a touch at a place, in the canvas's units, or the frontmost of those that a filter accepts.</summary>
    public Element? FindAt(Vector2 place, Predicate<Element>? filter = null) => FindTouched(place, filter);

    Vector2? FindTouchable(Element element, string name, Rect window)
    {
        if (!element.IsShown || !element.IsInteractable || element.Alpha <= 0 || element is Scroll { Motion.IsGliding: true })
            return null;
        var inside = element.Clip is { } edges ? element.Surface.Inside(edges).Under(element.ToCanvas).And(window) : window;
        for (var i = element.Children.Count - 1; i >= 0; i--)
            if (FindTouchable(element.Children[i], name, inside) is { } found)
                return found;
        if (element.Name != name && !element.Shows(name))
            return null;
        var seen = element.Surface.Under(element.ToCanvas).And(window);
        return seen is { Width: > 0, Height: > 0 } && IsUncovered(element, seen.Centre) ? seen.Centre : null;
    }

    // A touch may also reach what the element stands on, or something on it: a label is pressed with its button.
    bool IsUncovered(Element element, Vector2 place) =>
        FindTouched(place) is not { } touched || touched.IsWithin(element) || element.IsWithin(touched) || IsInFront(element, touched);

    // Neither element stands in the other. In the nearest parent around both, the later child is in front.
    static bool IsInFront(Element element, Element other)
    {
        var parent = element.Parent!;
        while (!other.IsWithin(parent))
            (element, parent) = (parent, parent.Parent!);
        while (other.Parent != parent)
            other = other.Parent!;
        return parent.IndexOf(element) > parent.IndexOf(other);
    }
}
