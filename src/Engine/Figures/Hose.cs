/*
 * Builds a tube by setting a ring of vertices around each point, joining each ring to the one
 * before it and closing both ends with a blunt tip. One sideways direction is carried from ring to
 * ring, so the order of the points matters. It needs at least two points.
 */
using Engine.Drawing;
using Engine.Drawing.Shapes;

namespace Engine.Figures;

/// <summary>A round form along a line of points with a radius at each: straps, cables, sleeves.</summary>
sealed record Hose(Vector3[] Points, float[] Radii, float Flatness) : Shape
{
    internal override void Build(MeshBuilder builder)
    {
        var sides = Math.Max(4, builder.Sides(Radii.Max()) * 3 / 4);
        // A cross product with a nearly parallel axis would vanish, so steep hoses start from Z.
        var side = Vector3.Cross(Way(0), MathF.Abs(Way(0).Y) > 0.9f ? Vector3.UnitZ : Vector3.UnitY);
        var first = builder.Count;
        for (var i = 0; i < Points.Length; i++)
        {
            // Removes only what points along the new way, which keeps neighbouring rings from
            // twisting against each other.
            side = Vector3.Normalize(side - Way(i) * Vector3.Dot(side, Way(i)));
            AddRing(builder, i, side, sides);
            if (i > 0)
                builder.Strip(builder.Count - 2 * (sides + 1), builder.Count - sides - 1, sides + 1);
        }
        AddEnd(builder, 0, first, sides);
        AddEnd(builder, Points.Length - 1, first + (Points.Length - 1) * (sides + 1), sides);
    }

    Vector3 Way(int point) => Vector3.Normalize(Points[Math.Min(point + 1, Points.Length - 1)] - Points[Math.Max(point - 1, 0)]);

    /// <summary>
    /// The last radius also serves the points beyond it.
    /// </summary>
    float Radius(int point) => Radii[Math.Min(point, Radii.Length - 1)];

    void AddRing(MeshBuilder builder, int point, Vector3 side, int sides)
    {
        var up = Vector3.Cross(side, Way(point)) * Flatness;
        var from = Math.Max(point, 1);
        // Growth of the radius per length, which tilts the normals backwards where the hose
        // widens.
        var slope = (Radius(from) - Radius(from - 1)) / MathF.Max(1e-4f, Vector3.Distance(Points[from], Points[from - 1]));
        // The last vertex repeats the first, so a ring has sides + 1.
        for (var i = 0; i <= sides; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / sides);
            var outwards = side * cos * Flatness + up * sin / Flatness;
            builder.Add(Points[point] + (side * cos + up * sin) * Radius(point), Vector3.Normalize(outwards) - Way(point) * slope);
        }
    }

    void AddEnd(MeshBuilder builder, int point, int ring, int sides)
    {
        var outwards = point == 0 ? -Way(0) : Way(point);
        var tip = builder.Add(Points[point] + outwards * Radius(point) * 0.35f, outwards);
        for (var i = 0; i < sides; i++)
            builder.Triangle(tip, ring + i, ring + i + 1);
    }
}
