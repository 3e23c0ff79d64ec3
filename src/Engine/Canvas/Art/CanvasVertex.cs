using System.Runtime.InteropServices;
using Engine.Drawing;

namespace Engine.Canvas.Art;

/// <summary>A corner of a quad: pixels from the screen's lower left corner, place in the atlas page from 0 to 1, and colour, premultiplied.</summary>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct CanvasVertex(Vector2 Position, Vector2 Texture, Colour Colour);
