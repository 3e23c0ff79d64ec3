using Engine.Cameras;
using Engine.Effects;
using Engine.Scenes;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>Draws everything that shines, smokes and trails, in one call.</summary>
sealed class EffectRenderer : IDisposable
{
    readonly QuadBatch batch = new();
    readonly QuadBuffer<QuadCorner> quads = new(numbersOfPlace: 3);
    readonly Texture2D forms;

    public EffectRenderer(Quality quality)
    {
        forms = ParticleForms.Make(quality);
        Paint = new Paint("effects.vert", "effects.frag", quality) { Texture = forms };
    }

    public Paint Paint { get; }

    public void Draw(SceneTree scenes, Camera camera, Eye eye)
    {
        batch.Collect(scenes, camera.Transform, camera.Layers);
        if (batch.Indices.IsEmpty)
            return;
        // The library unbinds the corners when the blend mode changes, so that comes first.
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        quads.Begin();
        quads.Write(batch.Corners);
        quads.Write(batch.Indices);
        Paint.Set("toPicture", eye.ToPicture);
        Paint.Begin();
        quads.Draw(0, batch.Indices.Length / 6);
        Paint.End();
        quads.End();
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    public void Dispose()
    {
        Paint.Dispose();
        Raylib.UnloadTexture(forms);
        quads.Dispose();
    }
}
