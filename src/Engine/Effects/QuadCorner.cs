using System.Runtime.InteropServices;
using Engine.Drawing;

namespace Engine.Effects;

/// <summary>A corner of a quad: place in the world, place in the texture from 0 to 1, and colour, premultiplied. Without alpha the quad only adds light.</summary>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct QuadCorner(Vector3 Position, Vector2 Texture, Colour Colour);
