using Engine.Assets;

namespace Engine.Figures;

/// <summary>Where many copies of one recipe lie: at random, or in rows like tiles. The same line always gives the same places.</summary>
sealed class Spread
{
    readonly int number;
    readonly Vector2 low;
    readonly Vector2 high;
    readonly Vector2 sizes;
    readonly float clear;
    readonly float missing;
    readonly int seed;

    /// <summary>Reads the rest of a line; without a number of copies they lie in rows.</summary>
    public Spread(TextLine line, int number)
    {
        this.number = number;
        var corners = line.Points("two corners");
        if (corners.Length != 2)
            throw line.Fault("an area needs two corners: x,z/x,z");
        (low, high) = (Flat(corners[0]), Flat(corners[1]));
        sizes = Flat(line.Vector(number > 0 ? "smallest and largest scale" : "width and depth of a tile"));
        if (sizes.X <= 0 || sizes.Y <= 0)
            throw line.Fault("both sizes must be above 0");
        clear = line.Number("clear", 0);
        missing = line.Number("missing", 0);
        seed = (int)line.Number("seed", 1);
    }

    public IEnumerable<Matrix4x4> Places() => number > 0 ? Scattered() : Rows();

    static Vector2 Flat(Vector3 point) => new(point.X, point.Y);

    IEnumerable<Matrix4x4> Scattered()
    {
        var random = new Random(seed);
        for (var left = number; left > 0; left--)
        {
            var part = new Vector2(random.NextSingle(), random.NextSingle());
            var place = low + (high - low) * part;
            // Whatever would lie on the middle line moves to its side.
            if (MathF.Abs(place.X) < clear)
                place.X = MathF.CopySign(float.Lerp(clear, MathF.Max(-low.X, high.X), MathF.Abs(place.X) / clear), place.X);
            yield return Matrix4x4.CreateScale(float.Lerp(sizes.X, sizes.Y, random.NextSingle())) * Matrix4x4.CreateRotationY(random.NextSingle() * MathF.Tau)
                * Matrix4x4.CreateTranslation(place.X, -0.02f, place.Y);
        }
    }

    // Tiles are missing in patches, not here and there.
    IEnumerable<Matrix4x4> Rows()
    {
        var random = new Random(seed);
        var row = 0;
        for (var z = low.Y; z < high.Y; z += sizes.Y, row++)
            for (var x = low.X + row % 2 * sizes.X / 2; x < high.X; x += sizes.X)
            {
                var (a, b, c) = (random.NextSingle() - 0.5f, random.NextSingle() - 0.5f, random.NextSingle() - 0.5f);
                var patch = MathF.Sin(x * 1.1f + MathF.Sin(z * 0.7f) * 1.4f + seed) + MathF.Sin(z * 0.9f + x * 0.4f + seed * 2);
                if (patch / 4 + 0.5f + a * 0.35f >= missing)
                    yield return Matrix4x4.CreateFromYawPitchRoll(b * 0.14f, c * 0.05f, a * 0.05f)
                        * Matrix4x4.CreateTranslation(x + a * 0.05f, b * 0.02f, z + c * 0.05f);
            }
    }
}
