/*
 * Turns the painted interface into draw calls. CanvasPainter makes vertices and runs of quads from
 * the canvas, and is handed this object to manage the atlas pages. Draw then sends the vertices in
 * portions that fit the quad buffer, and DrawQuads binds the right texture for each run within a
 * portion.
 */
using System.Numerics;
using Engine.Canvas;
using Engine.Canvas.Art;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>Draws the interface over the finished scene, and keeps the pages of its atlas on the graphics card.</summary>
sealed unsafe class CanvasRenderer : IAtlasPages, IDisposable
{
    const int MostQuads = QuadBuffer<CanvasVertex>.MostQuads;

    readonly CameraPictures pictures;
    readonly CanvasPainter painter;
    /// <summary>
    /// A page's number is its position here, so pages may only be added at the end or cleared
    /// together.
    /// </summary>
    readonly List<Texture2D> pages = [];
    readonly Shader shader = Raylib.LoadShaderFromMemory(null!, $"#version 330\n{Paint.Read("canvas.frag")}");
    readonly QuadBuffer<CanvasVertex> quads = new(numbersOfPlace: 2);

    public CanvasRenderer(CameraPictures pictures)
    {
        this.pictures = pictures;
        painter = new CanvasPainter(this);
        // The corner numbers are the same for any quads, so they are written once and serve every
        // later frame.
        quads.Begin();
        quads.Write(TwoTrianglesAQuad());
        quads.End();
    }

    public void Draw(CanvasRoot canvas)
    {
        painter.Paint(canvas);
        // Draws what the library has still queued, before the blending and culling it was meant
        // for are changed.
        Rlgl.DrawRenderBatchActive();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableShader(shader.Id);
        SetShader(canvas.ScreenSize);
        Rlgl.ActiveTextureSlot(0);
        quads.Begin();
        // Four vertices make a quad. With two and a half times MostQuads this takes three turns,
        // the last one half full.
        for (var first = 0; first * 4 < painter.Vertices.Length; first += MostQuads)
            DrawQuads(first, Math.Min(MostQuads, painter.Vertices.Length / 4 - first));
        quads.End();
        Rlgl.DisableTexture();
        Rlgl.DisableShader();
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    public void Add(int size)
    {
        // Pages begin with whatever is in the memory: each picture brings a clear border.
        var page = new Texture2D
        {
            Id = Rlgl.LoadTexture(null, size, size, PixelFormat.UncompressedR8G8B8A8, 1),
            Width = size,
            Height = size,
            Mipmaps = 1,
            Format = PixelFormat.UncompressedR8G8B8A8,
        };
        Raylib.SetTextureFilter(page, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(page, TextureWrap.Clamp);
        pages.Add(page);
    }

    public void Upload(int page, int left, int top, int width, int height, ReadOnlySpan<byte> pixels)
    {
        // Holds the pixels in place while the library reads them; it expects four bytes for each
        // pixel of the rectangle.
        fixed (byte* data = pixels)
            Raylib.UpdateTextureRec(pages[page], new Rectangle(left, top, width, height), data);
    }

    public void Clear()
    {
        foreach (var page in pages)
            Raylib.UnloadTexture(page);
        pages.Clear();
    }

    /// <summary>
    /// The camera pictures were handed in, and their owner disposes of them.
    /// </summary>
    public void Dispose()
    {
        Clear();
        Raylib.UnloadShader(shader);
        quads.Dispose();
    }

    void DrawQuads(int first, int count)
    {
        quads.Write(painter.Vertices.Slice(first * 4, count * 4));
        var runs = painter.Runs;
        for (var i = 0; i < runs.Length; i++)
        {
            // Cuts the run to this portion. A run of quads 900 to 1199 in a portion that begins at
            // 1000 gives start 1000 and end 1200, drawn as 200 quads from place 0.
            var start = Math.Max(runs[i].FirstQuad, first);
            var end = Math.Min(i + 1 < runs.Length ? runs[i + 1].FirstQuad : int.MaxValue, first + count);
            if (start >= end)
                continue;
            // Negative numbers stand for pictures of second cameras, the others for atlas pages.
            var texture = runs[i].Page < 0 ? pictures.Texture(runs[i].Page) : pages[runs[i].Page];
            if (texture.Id == 0)
                continue; // a second camera draws its first picture in the next frame
            Rlgl.EnableTexture(texture.Id);
            quads.Draw(start - first, end - start);
        }
    }

    // From pixels to the picture, which runs from -1 to 1. The library wants matrices transposed.
    void SetShader(Vector2 screenSize)
    {
        // On a screen 1000 wide, x = 250 becomes 250 × 2 / 1000 - 1 = -0.5.
        var toPicture = Matrix4x4.CreateScale(2 / screenSize.X, 2 / screenSize.Y, 1) * Matrix4x4.CreateTranslation(-1, -1, 0);
        Rlgl.SetUniformMatrix(shader.Locs[(int)ShaderLocationIndex.MatrixMvp], Matrix4x4.Transpose(toPicture));
    }

    static ushort[] TwoTrianglesAQuad()
    {
        var numbers = new ushort[MostQuads * 6];
        for (var quad = 0; quad < MostQuads; quad++)
            for (var i = 0; i < 6; i++)
                numbers[quad * 6 + i] = (ushort)(quad * 4 + "012023"[i] - '0');
        return numbers;
    }
}
