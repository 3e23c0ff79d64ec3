using Engine.Hosting;

namespace Engine.Canvas;

/// <summary>The one finger on the canvas. A mouse is a finger that can also hover.</summary>
sealed class Finger(CanvasRoot canvas)
{
    // A finger that presses a button trembles. Only a longer way than this, in units, is a scroll.
    const float ScrollStart = 24;

    // Longer than the time between the clicks of a double click.
    const float HabitSeconds = 0.4f;

    readonly List<PointerBehaviour> touched = [];
    (Element? Target, Vector2 Place, double Time) click;
    Element? target;
    Element? pressed;
    Scroll? scroll;
    Vector2 place;
    Vector2 start;
    bool isDown;

    // The last press, and how far it has come: the newest move, or its end.
    PointerEvent lastPress;
    PointerEvent lastOfPress;

    public bool IsHidden => touched.Exists(static pointer => (pointer.IsHeld || pointer.IsTouched) && pointer.HidesMouse);

    public bool IsCaught => touched.Exists(static pointer => pointer is { IsHeld: true, CatchesMouse: true });

    /// <summary>Brings an event to what it touches; false leaves it to the world behind. Whichever of the two gets the press gets everything up to the release.</summary>
    public bool Handle(PointerEvent pointer)
    {
        if (pointer.Action == PointerAction.Press)
            lastPress = pointer;
        if (pointer.Action == PointerAction.Press || isDown && pointer.Action != PointerAction.Scroll)
            lastOfPress = pointer;
        place = canvas.FromScreen(pointer.Position);
        var surface = canvas.FindTouched(place);
        switch (pointer.Action)
        {
            case PointerAction.Press:
                Press(surface);
                break;
            case PointerAction.Move when isDown:
                Drag(surface);
                break;
            case PointerAction.Move:
                Touch(TargetAt(surface));
                foreach (var hovered in touched)
                    hovered.Hover(place);
                break;
            case PointerAction.Release:
                return Release(surface);
            case PointerAction.Scroll:
                ScrollAt(surface)?.Motion.Turn(pointer.Lines);
                break;
        }
        return isDown ? pressed != null : surface != null;
    }

    public void RepeatPress()
    {
        var last = lastOfPress;
        Cancel();
        click = default; // the repeated press is no second click
        Handle(lastPress);
        if (last != lastPress)
            Handle(last);
    }

    /// <summary>Takes the touch away from what doesn't want it any more.</summary>
    public void LeaveRefusing()
    {
        if (target is { IsInteractableHere: false })
            Cancel();
        if (scroll is { IsInteractableHere: false })
            LetScrollGo();
    }

    /// <summary>Takes the touch away from whatever has it.</summary>
    public void Cancel()
    {
        foreach (var pointer in touched)
            pointer.Cancel();
    }

    // A second click right after a page has closed isn't meant for what lies behind it. In a list that closes up under quick clicks, each of them counts.
    bool IsHabit =>
        click.Target is { IsLive: false } gone && canvas.Clock.UnscaledTime - click.Time < HabitSeconds
        && Vector2.Distance(place, click.Place) < ScrollStart && WasOnPage(gone);

    void Press(Element? surface)
    {
        (isDown, pressed, start) = (true, surface, place);
        canvas.MouseGoal = null; // the player has pressed before the mouse was taken there
        // Whoever stops a running list does not want to press what happens to pass by.
        if (ScrollAt(surface) is { Motion.IsGliding: true } running)
        {
            Touch(null);
            TakeOver(running, place);
            return;
        }
        Touch(IsHabit ? null : TargetAt(surface));
        foreach (var pointer in touched)
            pointer.Press(place);
    }

    void Drag(Element? surface)
    {
        if (scroll == null && FindScrollForWay() is { } wanted)
        {
            Cancel();
            // Within a slow frame the finger comes far. Only the first bit of its way was no scroll yet.
            TakeOver(wanted, Vector2.Lerp(start, place, ScrollStart / MathF.Abs(wanted.Along(place - start))));
        }
        if (scroll != null)
        {
            scroll.Motion.Follow(scroll.Along(place - start));
            return;
        }
        var isInside = TargetAt(surface) == target;
        foreach (var pointer in touched)
            pointer.Drag(place, isInside);
    }

    bool Release(Element? surface)
    {
        var isOurs = pressed != null;
        (isDown, pressed) = (false, null);
        LetScrollGo();
        var isInside = TargetAt(surface) == target;
        if (isInside && target != null)
            click = (target, place, canvas.Clock.UnscaledTime);
        foreach (var pointer in touched)
            pointer.Release(place, isInside);
        Touch(null);
        return isOurs;
    }

    void Touch(Element? element)
    {
        if (element != target)
        {
            foreach (var pointer in touched)
                pointer.Leave(place);
            touched.Clear();
            target = element;
            element?.AddPointersTo(touched);
        }
        foreach (var pointer in touched)
            pointer.Enter(place);
    }

    void TakeOver(Scroll taking, Vector2 from)
    {
        (scroll, start) = (taking, from);
        scroll.Motion.Grab();
    }

    void LetScrollGo()
    {
        scroll?.Motion.LetGo(canvas.Clock.FrameSeconds);
        scroll = null;
    }

    // Of scrolls within each other, the one that the finger's way suits best.
    Scroll? FindScrollForWay()
    {
        var found = default(Scroll);
        var longest = ScrollStart;
        for (var element = pressed; element != null && !KeepsDrags(element); element = element.Parent)
            if (element is Scroll { CanScroll: true, IsInteractableHere: true } around && MathF.Abs(around.Along(place - start)) is var way && way > longest)
                (found, longest) = (around, way);
        return found;
    }

    bool KeepsDrags(Element element) => element == target && touched.Exists(static pointer => pointer is { IsHeld: true, KeepsDrags: true });

    static bool WasOnPage(Element gone)
    {
        while (gone.Parent is { IsLive: false } parent)
            gone = parent;
        return gone.Frame.Height > PortraitColumn.Size.Y - 1;
    }

    static Element? TargetAt(Element? surface)
    {
        if (surface is not { IsInteractableHere: true })
            return null;
        while (surface is { ListensToTouches: false })
            surface = surface.Parent;
        return surface;
    }

    static Scroll? ScrollAt(Element? surface)
    {
        if (surface is not { IsInteractableHere: true })
            return null;
        while (surface is not (null or Scroll { CanScroll: true }))
            surface = surface.Parent;
        return surface as Scroll;
    }
}
