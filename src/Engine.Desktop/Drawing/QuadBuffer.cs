using System.Numerics;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>Quads in the memory of the graphics card, written anew for each frame. A corner has a place, a place in the texture and a colour, in this order.</summary>
sealed unsafe class QuadBuffer<TCorner> : IDisposable where TCorner : unmanaged
{
    // Corners are counted with 16 bits.
    public const int MostQuads = ushort.MaxValue / 4;

    // The slots in which the library's shaders expect the values of a corner.
    const uint PlaceSlot = 0;
    const uint TextureSlot = 1;
    const uint ColourSlot = 3;

    const int Floats = 0x1406;
    const int Bytes = 0x1401;

    readonly uint array = Rlgl.LoadVertexArray();
    readonly uint corners;
    readonly uint indices;

    /// <summary>Places have two numbers on the screen and three in the world.</summary>
    public QuadBuffer(int numbersOfPlace)
    {
        Begin();
        corners = Rlgl.LoadVertexBuffer(null, MostQuads * 4 * sizeof(TCorner), true);
        var placeSize = numbersOfPlace * sizeof(float);
        Bind(PlaceSlot, numbersOfPlace, Floats, offset: 0);
        Bind(TextureSlot, 2, Floats, placeSize);
        Bind(ColourSlot, 4, Bytes, placeSize + sizeof(Vector2));
        indices = Rlgl.LoadVertexBufferElement(null, MostQuads * 6 * sizeof(ushort), true);
        End();
    }

    public void Begin() => Rlgl.EnableVertexArray(array);

    public void End() => Rlgl.DisableVertexArray();

    public void Write(ReadOnlySpan<TCorner> written)
    {
        fixed (TCorner* data = written)
            Rlgl.UpdateVertexBuffer(corners, data, written.Length * sizeof(TCorner), 0);
    }

    /// <summary>Which corners make the triangles, three each.</summary>
    public void Write(ReadOnlySpan<ushort> written)
    {
        fixed (ushort* data = written)
            Rlgl.UpdateVertexBufferElements(indices, data, written.Length * sizeof(ushort), 0);
    }

    public void Draw(int first, int count) => Rlgl.DrawVertexArrayElements(first * 6, count * 6, null);

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(array);
        Rlgl.UnloadVertexBuffer(corners);
        Rlgl.UnloadVertexBuffer(indices);
    }

    static void Bind(uint slot, int numbers, int type, int offset)
    {
        Rlgl.SetVertexAttribute(slot, numbers, type, normalized: type == Bytes, sizeof(TCorner), offset);
        Rlgl.EnableVertexAttribute(slot);
    }
}
