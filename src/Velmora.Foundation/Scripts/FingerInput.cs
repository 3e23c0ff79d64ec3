using System.Numerics;
using Engine.Hosting;

namespace Velmora.Scripts;

/// <summary>Nothing in this game uses it. Tells once a frame what the finger does to the world. One that came down on the interface doesn't count.</summary>
public sealed class FingerInput
{
    Vector2 place;
    bool isDown;
    bool hasComeDown;
    bool isFollowed;

    /// <summary>Follows the finger of a game.</summary>
    public FingerInput(GameInput input) => input.Pointer += Follow;

    /// <summary>What the finger has done since the last call, and where it is in pixels.</summary>
    public FingerState GetFingerState(out Vector2 position)
    {
        position = place;
        if (hasComeDown)
        {
            (hasComeDown, isFollowed) = (false, true);
            return FingerState.Down;
        }
        if (isFollowed && isDown)
            return FingerState.Pressed;
        if (isFollowed)
        {
            isFollowed = false;
            return FingerState.Up;
        }
        position = Vector2.Zero;
        return FingerState.None;
    }

    void Follow(PointerEvent pointer)
    {
        place = pointer.Position;
        if (pointer.Action == PointerAction.Press)
            (isDown, hasComeDown) = (true, true);
        else if (pointer.Action == PointerAction.Release)
            isDown = false;
    }
}
