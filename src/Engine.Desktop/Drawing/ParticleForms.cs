using System.Numerics;
using Engine.Effects;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>The texture of all particle forms. Colours are premultiplied, and shaded forms are lit from the upper left.</summary>
static unsafe class ParticleForms
{
    const int Side = 128;
    const int Size = Side * QuadBatch.FormsInRow;

    static readonly Vector3 Light = Vector3.Normalize(new Vector3(-0.5f, 0.7f, 0.5f));
    static readonly Vector3[] PuffLumps = Lumps(new Random(3), 0.46f, 0.28f);
    static readonly Vector3[] CloudLumps = Lumps(new Random(8), 0.5f, 0.34f);
    static readonly Vector2[] BoltCorners = [new(-0.9f, 0.1f), new(-0.35f, 0.35f), new(-0.2f, -0.25f), new(0.25f, 0.3f), new(0.4f, -0.2f), new(0.9f, 0.05f)];

    /// <summary>Painted while the window opens.</summary>
    public static Task<Color[]> Pixels { get; } = Task.Run(Paint);

    public static Texture2D Make(Quality quality)
    {
        fixed (Color* data = Pixels.Result)
        {
            var texture = Raylib.LoadTextureFromImage(new Image { Data = data, Width = Size, Height = Size, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 });
            Raylib.GenTextureMipmaps(ref texture);
            Raylib.SetTextureFilter(texture, quality == Quality.High ? TextureFilter.Trilinear : TextureFilter.Bilinear);
            return texture;
        }
    }

    static Color[] Paint()
    {
        var pixels = new Color[Size * Size];
        for (var y = 0; y < Size; y++)
            for (var x = 0; x < Size; x++)
            {
                var form = (ParticleForm)(y / Side * QuadBatch.FormsInRow + x / Side);
                var point = new Vector2((x % Side + 0.5f) / Side * 2 - 1, 1 - (y % Side + 0.5f) / Side * 2);
                var (alpha, light) = Look(form, point);
                // Shade is a little violet, as it is on everything else.
                pixels[y * Size + x] = new Color(float.Lerp(light, 1, 0.14f) * alpha, light * alpha, float.Lerp(light, 1, 0.1f) * alpha, alpha);
            }
        return pixels;
    }

    // How solid and how light a form is at a point from (-1, -1) to (1, 1).
    static (float Alpha, float Light) Look(ParticleForm form, Vector2 point)
    {
        var (x, y, radius, angle) = (point.X, point.Y, point.Length(), MathF.Atan2(point.Y, point.X));
        switch (form)
        {
            case ParticleForm.Glow:
                return (MathF.Pow(MathF.Max(0, 1 - radius), 2.2f), 1);
            case ParticleForm.Star:
                const int Points = 7;
                var turn = (angle / MathF.Tau + 1) * Points;
                var tip = 0.66f + 0.3f * MathF.Abs(MathF.Sin(MathF.Floor(turn) % Points * 2.2f));
                tip = 0.27f + (tip - 0.27f) * MathF.Pow(1 - MathF.Abs(turn % 1 * 2 - 1), 2);
                return (Step(tip + 0.03f, tip - 0.04f, radius), 0.82f + 0.18f * Step(tip, tip * 0.5f, radius));
            case ParticleForm.Puff:
                return Lumpy(point, PuffLumps, softness: 0);
            case ParticleForm.Cloud:
                return Lumpy(point, CloudLumps, softness: 0.12f);
            case ParticleForm.Ring:
                return (Step(0.98f, 0.9f, radius) * Step(0.55f, 0.9f, radius), 1);
            case ParticleForm.Streak:
                var along = (x + 1) / 2;
                return (Step(1, 0, MathF.Abs(y) / MathF.Max(0.02f, MathF.Min(1, along * 1.2f))) * Step(0, 0.25f, along) * Step(1, 0.93f, along), 1);
            case ParticleForm.Beam:
                return (Step(0.96f, 0.1f, MathF.Abs(y)), 1);
            case ParticleForm.Chunk:
                var edge = float.MinValue;
                for (var side = 0; side < 5; side++)
                    edge = MathF.Max(edge, MathF.Cos(angle - side * 1.32f) * radius - 0.5f - side % 2 * 0.14f);
                return (Filled(edge), y > x * 0.6f ? 1 : 0.6f);
            case ParticleForm.Strip:
                return (Filled(Block(point, 0.9f, 0.36f)), y > 0.05f ? 1 : 0.68f);
            case ParticleForm.Cross:
                return (Filled(MathF.Min(Block(point, 0.82f, 0.27f), Block(point, 0.27f, 0.82f))), 1);
            case ParticleForm.Arrow:
                return (Filled(MathF.Abs(y - 0.35f + MathF.Abs(x) * 0.8f) - 0.24f) * Step(0.86f, 0.8f, MathF.Abs(x)), 1);
            case ParticleForm.Twinkle:
                return (Step(1, 0.62f, MathF.Sqrt(MathF.Abs(x)) + MathF.Sqrt(MathF.Abs(y))), 1);
            case ParticleForm.Bolt:
                return (Step(0.09f, 0.03f, ToLine(point, BoltCorners)), 1);
            case ParticleForm.Hexagon:
                var rim = MathF.Max(MathF.Abs(x) * 0.866f + MathF.Abs(y) * 0.5f, MathF.Abs(y)) - 0.84f;
                return (Filled(rim) * float.Lerp(0.25f, 1, Step(-0.26f, -0.08f, rim)), 1);
            case ParticleForm.Flame:
                var height = (y + 1) / 2;
                var width = 0.72f * MathF.Sqrt(MathF.Max(0, height)) * (1 - height) * 2 + 0.001f;
                var bent = MathF.Abs(x - 0.18f * MathF.Sin(height * 5)) / width;
                return (Step(1, 0.86f, bent) * Step(0, 0.06f, height), 0.62f + 0.38f * Step(0.75f, 0.5f, bent + height * 0.35f));
            default:
                var tooth = 0.66f + 0.2f * Step(-0.25f, 0.25f, MathF.Cos(angle * 8));
                return (Filled(radius - tooth) * Step(0.26f, 0.32f, radius), 1);
        }
    }

    // Balls that melt together, in three shades. The softer they are, the less the shades differ.
    static (float Alpha, float Light) Lumpy(Vector2 point, Vector3[] lumps, float softness)
    {
        var (alpha, nearest, shade) = (0f, float.MinValue, 0.4f);
        foreach (var lump in lumps)
        {
            var away = point - new Vector2(lump.X, lump.Y);
            alpha = MathF.Max(alpha, Step(lump.Z + 0.012f, lump.Z - 0.02f - softness, away.Length()));
            var height = lump.Z * lump.Z - away.LengthSquared();
            if (height <= 0 || MathF.Sqrt(height) < nearest)
                continue;
            nearest = MathF.Sqrt(height);
            shade = Vector3.Dot(new Vector3(away, nearest) / lump.Z, Light);
        }
        var light = 0.48f + 0.24f * Step(-0.05f, 0.12f, shade) + 0.28f * Step(0.5f, 0.72f, shade);
        return (alpha, float.Lerp(light, 1, softness * 4));
    }

    // One ball in the middle and smaller ones round it: place and radius.
    static Vector3[] Lumps(Random random, float middle, float others)
    {
        const float GoldenAngle = 2.399963f;
        var lumps = new Vector3[9];
        lumps[0] = new Vector3(0, 0, middle);
        for (var i = 1; i < lumps.Length; i++)
        {
            var (y, x) = MathF.SinCos(i * GoldenAngle + random.NextSingle());
            var radius = others * (0.8f + 0.5f * random.NextSingle());
            var away = MathF.Min(0.42f, 0.95f - radius);
            lumps[i] = new Vector3(x * away, y * away * 0.85f, radius);
        }
        return lumps;
    }

    // Distances to an edge are negative inside.
    static float Filled(float distance) => Step(0.02f, -0.03f, distance);

    static float Block(Vector2 point, float width, float height) => MathF.Max(MathF.Abs(point.X) - width, MathF.Abs(point.Y) - height);

    static float ToLine(Vector2 point, Vector2[] corners)
    {
        var least = float.MaxValue;
        for (var i = 1; i < corners.Length; i++)
        {
            var way = corners[i] - corners[i - 1];
            var part = Math.Clamp(Vector2.Dot(point - corners[i - 1], way) / way.LengthSquared(), 0, 1);
            least = MathF.Min(least, Vector2.Distance(point, corners[i - 1] + way * part));
        }
        return least;
    }

    // From 0 to 1 while the value goes from one bound to the other, whichever of them is greater.
    static float Step(float from, float to, float value)
    {
        var part = Math.Clamp((value - from) / (to - from), 0, 1);
        return part * part * (3 - 2 * part);
    }
}
