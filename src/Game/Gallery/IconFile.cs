using Engine.Canvas.Pictures;
using Engine.Hosting;
using SkiaSharp;

namespace Game.Gallery;

/// <summary>Draws the icon that Windows shows for the program. The build takes it from a file of its own, because it can't draw.</summary>
static class IconFile
{
    public const string Name = "Game.ico";

    static readonly int[] Sides = [16, 24, 32, 48, 64, 128, 256];

    public static void Write(Artwork icon, string folder)
    {
        Directory.CreateDirectory(folder);
        var path = Path.Combine(folder, Name);
        using var writer = new BinaryWriter(File.Create(path));
        var pictures = Sides.Select(side => Encode(icon, side)).ToArray();
        const int HeaderLength = 6;
        const int EntryLength = 16;
        writer.Write([0, 0, 1, 0, (byte)pictures.Length, 0]);
        var start = HeaderLength + EntryLength * pictures.Length;
        for (var i = 0; i < pictures.Length; i++)
        {
            var side = (byte)Sides[i]; // 0 stands for 256
            writer.Write([side, side, 0, 0, 1, 0, 32, 0]);
            writer.Write(pictures[i].Length);
            writer.Write(start);
            start += pictures[i].Length;
        }
        foreach (var picture in pictures)
            writer.Write(picture);
        Log.Info($"Wrote '{path}'");
    }

    static byte[] Encode(Artwork icon, int side)
    {
        using var square = icon.DrawSquare(side);
        using var picture = square.Encode(SKEncodedImageFormat.Png, quality: 100);
        return picture.ToArray();
    }
}
