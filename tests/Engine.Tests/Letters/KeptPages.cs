using Engine.Canvas;
using Engine.Canvas.Art;

namespace Engine.Tests.Letters;

/// <summary>Keeps the pages of the atlas in memory.</summary>
sealed class KeptPages : IAtlasPages
{
    public List<List<Rect>> Pictures { get; } = [];

    public int MostPages { get; private set; }

    /// <summary>The strongest alpha found at the very edge of a picture, just inside its clear border. What is strong there was cut off.</summary>
    public int StrongestEdge { get; set; }

    public void Add(int size)
    {
        Pictures.Add([]);
        MostPages = Math.Max(MostPages, Pictures.Count);
    }

    public void Upload(int page, int left, int top, int width, int height, ReadOnlySpan<byte> pixels)
    {
        Pictures[page].Add(new Rect(left, top, width, height));
        for (var x = 1; x < width - 1; x++)
            StrongestEdge = Math.Max(StrongestEdge, Math.Max(pixels[(width + x) * 4 + 3], pixels[((height - 2) * width + x) * 4 + 3]));
        for (var y = 1; y < height - 1; y++)
            StrongestEdge = Math.Max(StrongestEdge, Math.Max(pixels[(y * width + 1) * 4 + 3], pixels[(y * width + width - 2) * 4 + 3]));
    }

    public void Clear() => Pictures.Clear();
}
