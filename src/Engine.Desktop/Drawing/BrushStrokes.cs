using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>The texture that makes flat colours look painted. Red: patches with crisp edges over fine grain. Green: loose strokes.</summary>
static unsafe class BrushStrokes
{
    const int Size = 512;

    /// <summary>They take as long to paint as a window takes to open, so another thread does it meanwhile.</summary>
    public static Task<Color[]> Pixels { get; } = Task.Run(Paint);

    public static Texture2D Make(Quality quality)
    {
        fixed (Color* data = Pixels.Result)
        {
            var image = new Image { Data = data, Width = Size, Height = Size, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 };
            var texture = Raylib.LoadTextureFromImage(image);
            Raylib.GenTextureMipmaps(ref texture);
            Raylib.SetTextureFilter(texture, quality == Quality.High ? TextureFilter.Trilinear : TextureFilter.Bilinear);
            Raylib.SetTextureWrap(texture, TextureWrap.Repeat);
            return texture;
        }
    }

    static Color[] Paint()
    {
        var random = new Random(5);
        var (large, medium, streaks, grain, strokes) = (Layer(random, 7, 9), Layer(random, 17, 13), Layer(random, 70, 22), Layer(random, 160, 160), Layer(random, 26, 40));
        var pixels = new Color[Size * Size];
        for (var i = 0; i < pixels.Length; i++)
        {
            var patch = Steps(large[i] * 0.42f + medium[i] * 0.36f + streaks[i] * 0.22f);
            var red = 0.5f + (patch - 0.5f) * 0.55f + (streaks[i] - 0.5f) * 0.28f + (grain[i] - 0.5f) * 0.16f;
            var green = (strokes[i] * 0.55f + streaks[i] * 0.45f - 0.5f) * 1.8f + 0.5f;
            pixels[i] = new Color(Math.Clamp(red, 0, 1), Math.Clamp(green, 0, 1), 0, 1);
        }
        return pixels;
    }

    // Four flat shades with narrow passages between them.
    static float Steps(float value)
    {
        var scaled = Math.Clamp((value - 0.5f) * 1.9f + 0.5f, 0, 0.999f) * 4;
        var step = MathF.Floor(scaled);
        return (step + Math.Clamp((scaled - step - 0.5f) * 22 + 0.5f, 0, 1)) / 4;
    }

    // Random values on a grid of cells, blended smoothly; opposite sides fit together.
    static float[] Layer(Random random, int columns, int rows)
    {
        var grid = new float[columns * rows];
        foreach (ref var cell in grid.AsSpan())
            cell = random.NextSingle();

        float Cell(int column, int row) => grid[row % rows * columns + column % columns];

        var layer = new float[Size * Size];
        for (var y = 0; y < Size; y++)
            for (var x = 0; x < Size; x++)
            {
                var (column, row) = (x * (float)columns / Size, y * (float)rows / Size);
                var (left, top) = ((int)column, (int)row);
                var (across, down) = (Smooth(column - left), Smooth(row - top));
                layer[y * Size + x] = float.Lerp(
                    float.Lerp(Cell(left, top), Cell(left + 1, top), across),
                    float.Lerp(Cell(left, top + 1), Cell(left + 1, top + 1), across),
                    down);
            }
        return layer;
    }

    static float Smooth(float part) => part * part * (3 - 2 * part);
}
