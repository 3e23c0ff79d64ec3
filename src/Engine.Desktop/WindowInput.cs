using System.Numerics;
using Engine.Hosting;
using Raylib_cs;

namespace Engine.Desktop;

/// Turns the mouse into one finger, and Esc into the back key.
sealed class WindowInput
{
    Vector2 mouse = Raylib.GetMousePosition();
    Vector2 drag;
    bool isDown;
    bool isMouseShown = true;

    public void Read(GameInput input)
    {
        var hasMoved = mouse != Raylib.GetMousePosition();
        mouse = Raylib.GetMousePosition();
        var position = Window.ToPixels(mouse);
        if (hasMoved)
            input.Add(new PointerEvent(PointerAction.Move, position));

        var wasClicked = WasClickedBetweenFrames(hasMoved);
        if (Raylib.IsMouseButtonDown(MouseButton.Left) != isDown)
        {
            isDown = !isDown;
            input.Add(new PointerEvent(isDown ? PointerAction.Press : PointerAction.Release, position));
        }
        else if (wasClicked && !isDown)
        {
            input.Add(new PointerEvent(PointerAction.Press, position));
            input.Add(new PointerEvent(PointerAction.Release, position));
        }
        if (Raylib.GetMouseWheelMove() is var lines and not 0)
            input.Add(new PointerEvent(PointerAction.Scroll, position, lines));

        // This queue also has keys that went down and up again within one frame.
        while (Raylib.GetKeyPressed() is var key and not 0)
            if (key == (int)KeyboardKey.Escape)
                input.AddBack();
    }

    public void ShowMouse(bool isShown)
    {
        if (isShown == isMouseShown)
            return;
        if (!OperatingSystem.IsLinux())
        {
            if (isShown)
                Raylib.ShowCursor();
            else
                Raylib.HideCursor();
        }
        else if (!XArrow.TryShow(isShown))
            return;
        isMouseShown = isShown;
    }

    // The library only knows whether a button is down when the frame ends, so a quick click on a slow frame would be lost.
    // But its drag gesture remembers: a press sets it to zero, any later move of the mouse to something else.
    bool WasClickedBetweenFrames(bool hasMoved)
    {
        var before = drag;
        drag = Raylib.GetGestureDragVector();
        return drag == Vector2.Zero && (hasMoved || before != Vector2.Zero);
    }
}
