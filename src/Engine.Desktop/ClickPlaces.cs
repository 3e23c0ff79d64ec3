using System.Numerics;

namespace Engine.Desktop;

/// <summary>Remembers where in the window the mouse was when its left button went down and up. The library only tells where it is when a frame begins.</summary>
static class ClickPlaces
{
    static readonly Queue<(bool IsPress, Vector2 Place)> heard = new();

    public static void Note(bool isPress, Vector2 place) => heard.Enqueue((isPress, place));

    /// <summary>The place of the next press or release, or nothing if nobody was told.</summary>
    public static Vector2? Next(bool isPress)
    {
        while (heard.TryDequeue(out var next))
            if (next.IsPress == isPress)
                return next.Place;
        return null;
    }

    public static void Forget() => heard.Clear();
}
