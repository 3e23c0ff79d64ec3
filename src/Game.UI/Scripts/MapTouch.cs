using System.Numerics;
using Engine.Canvas;

namespace Game.UI.Scripts;

/// Tells where the map was clicked beside everything that lies over it.
public sealed class MapTouch : PointerBehaviour
{
    public event Action<Vector2>? Clicked;

    protected override void OnPointerClick(PointerTouch touch) => Clicked?.Invoke(touch.OnCanvas);
}
