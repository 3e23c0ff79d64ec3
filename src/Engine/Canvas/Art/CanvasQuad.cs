using Engine.Drawing;

namespace Engine.Canvas.Art;

/// <summary>A part of an atlas page and where it is drawn, in pixels from the element's corner. Colours are premultiplied.</summary>
readonly record struct CanvasQuad(int Page, Rect Place, Vector2 UpperLeft, Vector2 LowerRight, Colour Top, Colour Bottom)
{
    public CanvasQuad(in AtlasSprite sprite, Vector2 origin, Colour top, Colour bottom)
        : this(sprite.Page, sprite.Place with { Left = sprite.Place.Left + origin.X, Bottom = sprite.Place.Bottom + origin.Y }, sprite.UpperLeft, sprite.LowerRight, top, bottom) { }
}
