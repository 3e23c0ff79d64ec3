using System.Runtime.InteropServices;
using Engine.Drawing;

namespace Engine.Canvas.Art;

// Brings quads to the screen: places, clips and collects them.
public sealed partial class CanvasPainter
{
    readonly List<CanvasRun> runs = [];
    CanvasVertex[] vertices = new CanvasVertex[4096];
    int vertexCount;
    int page;

    // From pixels about a place's lower left corner to the screen's.
    Matrix3x2 toScreen;
    bool isUpright;

    /// <summary>Four corners for each quad of the frame, round its edge.</summary>
    public ReadOnlySpan<CanvasVertex> Vertices => vertices.AsSpan(0, vertexCount);

    /// <summary>Which quads come from which page, in the order in which they are drawn.</summary>
    public ReadOnlySpan<CanvasRun> Runs => CollectionsMarshal.AsSpan(runs);

    // Whatever stands upright at its own size lands on whole pixels; the rest is animated and gets soft edges.
    void Stand(Rect place)
    {
        var corner = Vector2.Transform(new Vector2(place.Left, place.Bottom), Transform);
        var scale = 1 / sprites.Scale;
        toScreen = new Matrix3x2(Transform.M11 * scale, Transform.M12 * scale, Transform.M21 * scale, Transform.M22 * scale, corner.X, corner.Y);
        isUpright = toScreen is { M12: 0, M21: 0, M11: > 0, M22: > 0 };
        if (isUpright && MathF.Abs(toScreen.M11 - 1) < 1e-4f && MathF.Abs(toScreen.M22 - 1) < 1e-4f)
            toScreen = Matrix3x2.CreateTranslation(Round(corner));
    }

    void Add(in CanvasQuad quad)
    {
        if (!isUpright)
        {
            AddTurned(quad);
            return;
        }
        var left = quad.Place.Left * toScreen.M11 + toScreen.M31;
        var bottom = quad.Place.Bottom * toScreen.M22 + toScreen.M32;
        var right = left + quad.Place.Width * toScreen.M11;
        var top = bottom + quad.Place.Height * toScreen.M22;
        var (start, end) = (quad.UpperLeft, quad.LowerRight);
        if (left < Clip.Left || bottom < Clip.Bottom || right > Clip.Right || top > Clip.Top)
        {
            var shown = new Rect(left, bottom, right - left, top - bottom).And(Clip);
            if (shown.Width <= 0 || shown.Height <= 0)
                return;
            var texels = (end - start) / new Vector2(right - left, top - bottom);
            end = start + new Vector2(shown.Right - left, top - shown.Bottom) * texels;
            start += new Vector2(shown.Left - left, top - shown.Top) * texels;
            (left, bottom, right, top) = (shown.Left, shown.Bottom, shown.Right, shown.Top);
        }
        var (above, below) = (Shown(quad.Top), Shown(quad.Bottom));
        Write(
            quad.Page,
            new CanvasVertex(new Vector2(left, top), start, above),
            new CanvasVertex(new Vector2(left, bottom), new Vector2(start.X, end.Y), below),
            new CanvasVertex(new Vector2(right, bottom), end, below),
            new CanvasVertex(new Vector2(right, top), new Vector2(end.X, start.Y), above));
    }

    void AddTurned(in CanvasQuad quad)
    {
        var (above, below) = (Shown(quad.Top), Shown(quad.Bottom));
        AddFree(quad.Page, Corner(quad, 0, 1, above), Corner(quad, 0, 0, below), Corner(quad, 1, 0, below), Corner(quad, 1, 1, above));
    }

    // A slice is made of triangles from the middle to the edge, one for each side of the square that it touches.
    void AddSlice(in CanvasQuad quad, float from, float to)
    {
        var colour = Shown(quad.Top);
        var middle = Corner(quad, 0.5f, 0.5f, colour);
        while (from < to)
        {
            var nextCorner = MathF.Floor(from * 4 + 0.5f) / 4 + 0.125f;
            var end = MathF.Min(to, nextCorner);
            var last = OnEdge(quad, end);
            AddFree(quad.Page, middle, OnEdge(quad, from), last, last);
            from = end;
        }

        CanvasVertex OnEdge(in CanvasQuad quad, float part)
        {
            var (x, y) = MathF.SinCos(part * MathF.Tau);
            var reach = 0.5f / MathF.Max(MathF.Abs(x), MathF.Abs(y));
            return Corner(quad, 0.5f + x * reach, 0.5f + y * reach, colour);
        }
    }

    // A point of a quad, from (0, 0) at its lower left to (1, 1) at its upper right.
    CanvasVertex Corner(in CanvasQuad quad, float x, float y, Colour colour) => new(
        Vector2.Transform(new Vector2(quad.Place.Left + x * quad.Place.Width, quad.Place.Bottom + y * quad.Place.Height), toScreen),
        new Vector2(float.Lerp(quad.UpperLeft.X, quad.LowerRight.X, x), float.Lerp(quad.LowerRight.Y, quad.UpperLeft.Y, y)),
        colour);

    // Corners that form no upright rectangle are not cut, only left out when none of them can be seen.
    void AddFree(int ofPage, in CanvasVertex a, in CanvasVertex b, in CanvasVertex c, in CanvasVertex d)
    {
        var low = Vector2.Min(Vector2.Min(a.Position, b.Position), Vector2.Min(c.Position, d.Position));
        var high = Vector2.Max(Vector2.Max(a.Position, b.Position), Vector2.Max(c.Position, d.Position));
        if (high.X > Clip.Left && high.Y > Clip.Bottom && low.X < Clip.Right && low.Y < Clip.Top)
            Write(ofPage, a, b, c, d);
    }

    void Write(int ofPage, in CanvasVertex a, in CanvasVertex b, in CanvasVertex c, in CanvasVertex d)
    {
        if (vertexCount + 4 > vertices.Length)
            Array.Resize(ref vertices, vertices.Length * 2);
        if (ofPage != page)
        {
            page = ofPage;
            runs.Add(new CanvasRun(page, vertexCount / 4));
        }
        vertices[vertexCount] = a;
        vertices[vertexCount + 1] = b;
        vertices[vertexCount + 2] = c;
        vertices[vertexCount + 3] = d;
        vertexCount += 4;
    }

    Colour Shown(Colour colour) => Alpha >= 1 ? colour : colour.Faded(Alpha);

    // Halves are always rounded the same way; otherwise neighbours would come closer and part again while they move.
    static Vector2 Round(Vector2 pixels) => new(MathF.Floor(pixels.X + 0.5f), MathF.Floor(pixels.Y + 0.5f));
}
