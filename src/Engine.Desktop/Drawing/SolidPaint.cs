using System.Numerics;
using Engine.Drawing;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// One way to draw solid things, for those that keep their form and for those that bones move.
sealed class SolidPaint(string fragmentFile, Quality quality, string define = "") : IDisposable
{
    // The coat that each paint was last told of.
    Coat? stillCoat;
    Coat? movedCoat;

    public Paint Still { get; } = new("surface.vert", fragmentFile, quality, define);

    public Paint Moved { get; } = new("surface.vert", fragmentFile, quality, $"#define BONES {Animation.Skeleton.MostBones}\n{define}");

    public Texture2D Texture { set => Still.Texture = Moved.Texture = value; }

    public Texture2D ShadowMap { set => Still.ShadowMap = Moved.ShadowMap = value; }

    public void Set(string name, float value)
    {
        Still.Set(name, value);
        Moved.Set(name, value);
    }

    public void Set(string name, Vector2 value)
    {
        Still.Set(name, value);
        Moved.Set(name, value);
    }

    public void Set(string name, Vector3 value)
    {
        Still.Set(name, value);
        Moved.Set(name, value);
    }

    public void Set(string name, Matrix4x4 value)
    {
        Still.Set(name, value);
        Moved.Set(name, value);
    }

    public void Draw(in SolidItem item, bool fromFar = false)
    {
        var paint = item.Bones == null ? Still : Moved;
        paint.Colour = item.Tint;
        PutOn(paint, ref item.Bones == null ? ref stillCoat : ref movedCoat, item.Coat);
        (fromFar ? item.FarMesh : item.Mesh).Draw(paint, item.Place, item.Bones);
    }

    /// Draws what an eye sees of a thing that keeps its form and its colours.
    public void Draw(UploadedMesh mesh, Matrix4x4 place, in Eye eye)
    {
        Still.Colour = Color.White;
        PutOn(Still, ref stillCoat, null);
        mesh.Draw(Still, place, eye);
    }

    // Few things wear a coat, so the values are only sent when one is put on or taken off.
    static void PutOn(Paint paint, ref Coat? worn, Coat? coat)
    {
        if (coat is { IsIdle: true })
            coat = null;
        if (coat == null && worn == null)
            return;
        worn = coat;
        paint.Set("coatGlow", coat == null ? Vector4.Zero : new Vector4(coat.Glow.Rgb * coat.Glow.Rgb * coat.GlowStrength, coat.GlowPower));
        paint.Set("coatLine", coat?.Line is { } line ? new Vector4(line.Rgb, 1) : Vector4.Zero);
        paint.Set("clearness", 1 - (coat?.Opacity ?? 1));
    }

    public void Dispose()
    {
        Still.Dispose();
        Moved.Dispose();
    }
}
