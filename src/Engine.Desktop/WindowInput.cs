using System.Numerics;
using Engine.Canvas;
using Engine.Hosting;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Turns the mouse into one finger, and Esc into the back key. F11 and Alt+Enter fill the monitor.</summary>
sealed class WindowInput
{
    // In milliseconds.
    const int TimeBetweenLooks = 150;

    readonly Window window;

    // While the mouse is caught, this place moves on beyond the screen, and the system's own mouse is put back into the window again and again.
    Vector2 mouse = Raylib.GetMousePosition();
    bool isCaught;

    // Where the system's mouse was found or put last, where the hand itself took it last, and how far it went in the last frame.
    Vector2 onScreen;
    Vector2 handOnScreen;
    Vector2 way;

    // The window's size as the interface knows it, and where the caught mouse is in the interface's own units.
    Vector2 knownSize;
    Vector2 placeInUnits;

    // As the window library reports it.
    Vector2 reported = Raylib.GetMousePosition();
    bool isDown;
    bool isMouseShown = true;
    bool wasPut;

    // Whether the game doesn't know yet where the mouse is now.
    bool isMoveDue;
    long looked;

    public WindowInput(Window window)
    {
        this.window = window;
        if (OperatingSystem.IsLinux())
            XButtons.Listen();
        else if (OperatingSystem.IsWindows())
            WindowsMouse.Listen();
        else if (OperatingSystem.IsMacOS())
            MacMouse.Listen();
    }

    static Vector2 WindowSize => new(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());

    public void Read(GameInput input)
    {
        var hasMoved = reported != Raylib.GetMousePosition();
        reported = Raylib.GetMousePosition();
        var before = mouse;
        // While the window is minimised, nothing asks the interface whether it still catches the mouse.
        isCaught &= Raylib.IsWindowFocused();
        if (isCaught)
            FollowHand();
        else if (hasMoved)
            mouse = reported;
        var position = Window.ToPixels(mouse);
        // Screens come and go under a mouse that rests.
        var looksAgain = !isDown && Environment.TickCount64 - looked >= TimeBetweenLooks && Raylib.IsCursorOnScreen();
        if (looksAgain)
            looked = Environment.TickCount64;
        // A window that fills the monitor while the player aims is no move of the hand.
        var changesSize = isCaught && knownSize != Window.Size;
        isMoveDue = (mouse != before || wasPut || looksAgain) && !changesSize;
        wasPut = false;

        ReadButtons(input, position, hasMoved);

        // This queue also has keys that went down and up again within one frame.
        var isAltDown = Raylib.IsKeyDown(KeyboardKey.LeftAlt) || Raylib.IsKeyDown(KeyboardKey.RightAlt);
        while ((KeyboardKey)Raylib.GetKeyPressed() is var key and not KeyboardKey.Null)
        {
            isAltDown |= key is KeyboardKey.LeftAlt or KeyboardKey.RightAlt;
            if (key == KeyboardKey.Escape)
                input.AddBack();
            else if (key == KeyboardKey.F11 || key == KeyboardKey.Enter && isAltDown)
                window.ToggleFullScreen();
        }
    }

    /// <summary>Shows or hides the mouse's arrow, catches the mouse or lets it go, and takes it where the interface wants to have it.</summary>
    public void Serve(CanvasRoot canvas)
    {
        Show(!canvas.IsMouseHidden);
        var isFreed = isCaught && !canvas.IsMouseCaught;
        if (canvas.IsMouseCaught && !isCaught)
        {
            var found = FindMouse();
            See(reported + found.OnScreen - found.InWindow);
        }
        else if (isCaught && knownSize != canvas.ScreenSize)
            mouse = Window.FromPixels(canvas.ToScreen(placeInUnits));
        isCaught = canvas.IsMouseCaught;
        (knownSize, placeInUnits) = (canvas.ScreenSize, canvas.FromScreen(Window.ToPixels(mouse)));

        // Whoever has changed to another program needs the mouse there.
        if (Raylib.IsWindowFocused() && (isFreed || canvas.MouseGoal != null))
        {
            var place = canvas.MouseGoal is { } goal ? Window.FromPixels(canvas.ToScreen(goal)) : mouse;
            See(FindMouse().OnScreen);
            mouse = PutMouse(Vector2.Clamp(Vector2.Round(place), Vector2.Zero, WindowSize - Vector2.One));
            wasPut = true;
        }
        canvas.MouseGoal = null;
    }

    // The library tells whether the button is down now and how the wheel turned last. On a slow frame, or under a quick hand, more has happened.
    void ReadButtons(GameInput input, Vector2 position, bool hasMoved)
    {
        var wasDown = isDown;
        isDown = Raylib.IsMouseButtonDown(MouseButton.Left);
        var (presses, lines) = CountSinceLastFrame(wasDown, hasMoved);
        if (isCaught)
            ClickPlaces.Forget(); // the crosshair is elsewhere
        if (wasDown && (!isDown || presses > 0))
            Add(input, PointerAction.Release, position);
        for (var clicks = isDown ? presses - 1 : presses; clicks > 0; clicks--)
        {
            Add(input, PointerAction.Press, position);
            Add(input, PointerAction.Release, position);
        }
        if (isDown && (!wasDown || presses > 0))
            Add(input, PointerAction.Press, position);
        ClickPlaces.Forget();
        TellMove(input, position);
        if (Raylib.GetMouseWheelMove() is var last and not 0)
            input.Add(new PointerEvent(PointerAction.Scroll, position, MathF.Abs(lines) > MathF.Abs(last) ? lines : last));
    }

    // Within a slow frame the mouse goes far before a click and after it. What it did after the last one comes last, or the click would be a scroll.
    void Add(GameInput input, PointerAction action, Vector2 position)
    {
        var place = ClickPlaces.Next(action == PointerAction.Press) is { } heard ? Window.ToPixels(heard) : position;
        isMoveDue |= place != position;
        TellMove(input, place);
        input.Add(new PointerEvent(action, place));
        isMoveDue = place != position;
    }

    void TellMove(GameInput input, Vector2 place)
    {
        if (isMoveDue)
            input.Add(new PointerEvent(PointerAction.Move, place));
        isMoveDue = false;
    }

    (int Presses, float Lines) CountSinceLastFrame(bool wasDown, bool hasMoved) =>
        OperatingSystem.IsLinux() ? XButtons.Take(isDown) : OperatingSystem.IsWindows() ? WindowsMouse.Take() : (MacMouse.Take(wasDown || isDown, hasMoved), 0);

    void FollowHand()
    {
        // The window may move meanwhile, so only the way on the screen is the hand's.
        var found = FindMouse();
        way = found.OnScreen == onScreen ? Vector2.Zero : Likelier(found.OnScreen - onScreen, found.OnScreen - handOnScreen);
        mouse += way;
        See(found.OnScreen);
        var middle = WindowSize / 2;
        var away = found.InWindow - middle;
        if (MathF.Abs(away.X) < middle.X / 2 && MathF.Abs(away.Y) < middle.Y / 2)
            return;
        // On the other side there is most room for what the hand does next, and it is easiest told from a leap back.
        PutMouse(middle - Vector2.Clamp(away, middle * -0.4f, middle * 0.4f));
    }

    // A mouse goes on from where it was put. Touch screens, pens and remote desktops tell a place, and go on from where the hand was.
    Vector2 Likelier(Vector2 fromMouse, Vector2 fromHand) => Leap(fromMouse) <= Leap(fromHand) ? fromMouse : fromHand;

    float Leap(Vector2 next) => next.Length() + Vector2.Distance(next, way);

    void See(Vector2 place)
    {
        if (place != onScreen)
            onScreen = handOnScreen = place;
    }

    void Show(bool isShown)
    {
        if (isShown == isMouseShown)
            return;
        isMouseShown = isShown;
        if (OperatingSystem.IsLinux())
            XMouse.Show(isShown);
        else if (isShown)
            Raylib.ShowCursor();
        else
            Raylib.HideCursor();
    }

    // The library hears of a move only with the next frame.
    static (Vector2 InWindow, Vector2 OnScreen) FindMouse()
    {
        if (OperatingSystem.IsLinux() && XMouse.TryFind(out var inWindow, out var onScreen) || OperatingSystem.IsWindows() && WindowsMouse.TryFind(out inWindow, out onScreen))
            return (inWindow, onScreen);
        return (Raylib.GetMousePosition(), Raylib.GetMousePosition());
    }

    // Tells where in the window the mouse is then: not every desktop obeys.
    Vector2 PutMouse(Vector2 place)
    {
        if (OperatingSystem.IsLinux())
            XMouse.Put(place);
        else if (OperatingSystem.IsWindows())
            WindowsMouse.Put(place);
        (var inWindow, onScreen) = FindMouse();
        return inWindow;
    }
}
