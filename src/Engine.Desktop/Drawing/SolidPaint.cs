using System.Numerics;
using Engine.Drawing;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>One way to draw solid things, for those that keep their form and for those that bones move.</summary>
sealed class SolidPaint : IDisposable
{
    readonly Paint still;
    readonly Paint moved;

    // Most of the picture is scenery, which has neither tint nor coat.
    readonly Paint scenery;

    // One white point: nothing stands between it and the sun.
    readonly Texture2D noShadows = new() { Id = Rlgl.GetTextureIdDefault() };

    // The coat that each paint was last told of.
    Coat? stillCoat;
    Coat? movedCoat;

    public SolidPaint(string fragmentFile, Quality quality, string define = "")
    {
        still = new Paint("surface.vert", fragmentFile, quality, define);
        moved = new Paint("surface.vert", fragmentFile, quality, $"#define BONES {Animation.Skeleton.MostBones}\n{define}");
        scenery = new Paint("surface.vert", fragmentFile, quality, $"#define SCENERY\n{define}");
        All = [still, moved, scenery];
    }

    public Paint[] All { get; }

    public Texture2D Texture
    {
        set
        {
            foreach (var paint in All)
                paint.Texture = value;
        }
    }

    public Texture2D ShadowMap
    {
        private get;
        set
        {
            field = value;
            foreach (var paint in All)
                paint.ShadowMap = value;
        }
    }

    public void Set(string name, float value)
    {
        foreach (var paint in All)
            paint.Set(name, value);
    }

    public void Set(string name, Vector2 value)
    {
        foreach (var paint in All)
            paint.Set(name, value);
    }

    public void Set(string name, Vector3 value)
    {
        foreach (var paint in All)
            paint.Set(name, value);
    }

    public void Set(string name, Matrix4x4 value)
    {
        foreach (var paint in All)
            paint.Set(name, value);
    }

    public void Draw(in SolidItem item, bool fromFar = false)
    {
        var paint = item.Bones == null ? still : moved;
        paint.Colour = item.Tint;
        paint.ShadowMap = item.TakesShadow ? ShadowMap : noShadows;
        PutOn(paint, ref item.Bones == null ? ref stillCoat : ref movedCoat, item.Coat);
        (fromFar ? item.FarMesh : item.Mesh).Draw(paint, item.Place, item.Bones);
    }

    /// <summary>Draws what an eye sees of scenery.</summary>
    public void Draw(UploadedMesh mesh, Matrix4x4 place, in Eye eye) => mesh.Draw(scenery, place, eye);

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
        foreach (var paint in All)
            paint.Dispose();
    }
}
