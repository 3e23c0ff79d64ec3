using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Engine.Canvas;

namespace Velmora.Scripts;

/// <summary>Nothing in this game uses it. Finds what lies under a point of the screen.</summary>
public static class UiRaycastUtility
{
    /// <summary>The frontmost thing of the interface at a place in pixels that a filter accepts.</summary>
    public static bool Raycast(CanvasRoot canvas, Vector2 screenPosition, [NotNullWhen(true)] out Element? hitObject, Predicate<Element>? filter = null) =>
        (hitObject = canvas.FindAt(canvas.FromScreen(screenPosition), filter)) != null;
}
