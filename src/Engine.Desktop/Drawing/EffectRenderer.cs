using System.Numerics;
using Engine.Cameras;
using Engine.Effects;
using Engine.Scenes;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// Draws everything that shines, smokes and trails, in one call.
sealed unsafe class EffectRenderer : IDisposable
{
    // What the library's shaders know the values of a corner by.
    const uint PositionSlot = 0;
    const uint TextureSlot = 1;
    const uint ColourSlot = 3;

    const int Floats = 0x1406;
    const int Bytes = 0x1401;

    readonly QuadBatch batch = new();
    readonly Texture2D forms = ParticleForms.Make();
    readonly uint array = Rlgl.LoadVertexArray();
    readonly uint corners;
    readonly uint indices;

    public EffectRenderer(Quality quality)
    {
        Paint = new Paint("effects.vert", "effects.frag", quality) { Texture = forms };
        Rlgl.EnableVertexArray(array);
        corners = Rlgl.LoadVertexBuffer(null, QuadBatch.MostQuads * 4 * sizeof(QuadCorner), true);
        Bind(PositionSlot, 3, Floats, offset: 0);
        Bind(TextureSlot, 2, Floats, sizeof(Vector3));
        Bind(ColourSlot, 4, Bytes, sizeof(Vector3) + sizeof(Vector2));
        indices = Rlgl.LoadVertexBufferElement(null, QuadBatch.MostQuads * 6 * sizeof(ushort), true);
        Rlgl.DisableVertexArray();
    }

    public Paint Paint { get; }

    public void Draw(SceneTree scenes, Camera camera, Eye eye)
    {
        batch.Collect(scenes, camera.Transform, camera.Layers);
        if (batch.Indices.IsEmpty)
            return;
        // The library unbinds the corners when the blend mode changes, so that comes first.
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.EnableVertexArray(array);
        fixed (QuadCorner* data = batch.Corners)
            Rlgl.UpdateVertexBuffer(corners, data, batch.Corners.Length * sizeof(QuadCorner), 0);
        fixed (ushort* data = batch.Indices)
            Rlgl.UpdateVertexBufferElements(indices, data, batch.Indices.Length * sizeof(ushort), 0);
        Paint.Set("toPicture", eye.ToPicture);
        Paint.Begin();
        Rlgl.DrawVertexArrayElements(0, batch.Indices.Length, null);
        Paint.End();
        Rlgl.DisableVertexArray();
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    public void Dispose()
    {
        Paint.Dispose();
        Raylib.UnloadTexture(forms);
        Rlgl.UnloadVertexArray(array);
        Rlgl.UnloadVertexBuffer(corners);
        Rlgl.UnloadVertexBuffer(indices);
    }

    static void Bind(uint slot, int numbers, int type, int offset)
    {
        Rlgl.SetVertexAttribute(slot, numbers, type, normalized: type == Bytes, sizeof(QuadCorner), offset);
        Rlgl.EnableVertexAttribute(slot);
    }
}
