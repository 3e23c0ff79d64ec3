using System.Numerics;
using Engine.Hosting;
using Raylib_cs;

namespace Engine.Desktop;

/// Turns the mouse into one finger, and Esc into the back key.
sealed class WindowInput
{
    Vector2 position;
    bool isDown;

    public void Read(GameInput input)
    {
        var scale = Window.Size / new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        var mouse = Raylib.GetMousePosition() * scale;
        mouse.Y = Window.Size.Y - mouse.Y;
        if (mouse != position)
            input.Add(new PointerEvent(PointerAction.Move, position = mouse));

        if (Raylib.IsMouseButtonDown(MouseButton.Left) != isDown)
        {
            isDown = !isDown;
            input.Add(new PointerEvent(isDown ? PointerAction.Press : PointerAction.Release, position));
        }
        if (Raylib.GetMouseWheelMove() is var lines and not 0)
            input.Add(new PointerEvent(PointerAction.Scroll, position, lines));

        // The queue knows keys that went down and up again within one frame.
        while (Raylib.GetKeyPressed() is var key and not 0)
            if (key == (int)KeyboardKey.Escape)
                input.AddBack();
    }
}
