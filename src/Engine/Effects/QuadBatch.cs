using Engine.Drawing;
using Engine.Scenes;

namespace Engine.Effects;

/// <summary>Everything that shines, smokes and trails, as quads that turn to one camera. What is far away is drawn first.</summary>
public sealed class QuadBatch
{
    /// <summary>Corners are counted with 16 bits; whatever is beyond this many quads is left out.</summary>
    public const int MostQuads = ushort.MaxValue / 4;

    /// <summary>The texture has this many rows and columns of particle forms.</summary>
    public const int FormsInRow = 4;

    // Smaller textures are blurred beyond the edges of a form.
    const float Border = 0.006f;

    // The bits of a positive number grow with it. Without the lowest ones, they count depths in steps of a fifth of a percent.
    const int LeftOutBits = 14;
    const float Nearest = 0.2f;
    const float Farthest = 1000;

    static readonly int FirstStep = StepOf(Nearest);

    readonly int[] quadsAtStep = new int[StepOf(Farthest) - FirstStep + 1];
    QuadCorner[] corners = new QuadCorner[4 * 1024];
    ushort[] steps = new ushort[1024];
    ushort[] indices = new ushort[6 * 1024];
    Vector3 eye;
    Vector3 ahead;
    int count;

    /// <summary>Four corners a quad, round its edge.</summary>
    public ReadOnlySpan<QuadCorner> Corners => corners.AsSpan(0, count * 4);

    /// <summary>Two triangles a quad, in the order in which they must be drawn.</summary>
    public ReadOnlySpan<ushort> Indices => indices.AsSpan(0, count * 6);

    /// <summary>The camera's own right, in the world.</summary>
    internal Vector3 Right { get; private set; }

    /// <summary>The camera's own up, in the world.</summary>
    internal Vector3 Up { get; private set; }

    /// <summary>Takes all live effects as they look from a camera.</summary>
    public void Collect(SceneTree scenes, Transform camera, LayerMask layers)
    {
        (eye, ahead, Right, Up) = (camera.Position, camera.Forward, camera.Right, camera.Up);
        count = 0;
        Array.Clear(quadsAtStep);
        foreach (var effect in scenes.Track<Effect>())
            if (layers.Contains(effect.Object.Layer))
                effect.AddTo(this);
        Sort();
    }

    /// <summary>Adds a quad. Right and up lead from its middle to its edges.</summary>
    internal void Add(Vector3 middle, Vector3 right, Vector3 up, ParticleForm form, Colour colour)
    {
        if (!TryBegin(middle, out var four))
            return;
        var left = (int)form % FormsInRow / (float)FormsInRow + Border;
        var top = (int)form / FormsInRow / (float)FormsInRow + Border;
        const float Side = 1f / FormsInRow - 2 * Border;
        four[0] = new QuadCorner(middle - right - up, new Vector2(left, top + Side), colour);
        four[1] = new QuadCorner(middle + right - up, new Vector2(left + Side, top + Side), colour);
        four[2] = new QuadCorner(middle + right + up, new Vector2(left + Side, top), colour);
        four[3] = new QuadCorner(middle - right + up, new Vector2(left, top), colour);
    }

    /// <summary>Adds a piece of a ray. The sides lead from the line to the ray's edge.</summary>
    internal void AddRay(Vector3 from, Vector3 fromSide, Colour fromColour, Vector3 to, Vector3 toSide, Colour toColour)
    {
        if (!TryBegin((from + to) / 2, out var four))
            return;
        const float Middle = ((int)ParticleForm.Beam % FormsInRow + 0.5f) / FormsInRow;
        const float Top = (int)ParticleForm.Beam / FormsInRow / (float)FormsInRow + Border;
        const float Bottom = Top + 1f / FormsInRow - 2 * Border;
        four[0] = new QuadCorner(from - fromSide, new Vector2(Middle, Bottom), fromColour);
        four[1] = new QuadCorner(to - toSide, new Vector2(Middle, Bottom), toColour);
        four[2] = new QuadCorner(to + toSide, new Vector2(Middle, Top), toColour);
        four[3] = new QuadCorner(from + fromSide, new Vector2(Middle, Top), fromColour);
    }

    /// <summary>Adds a quad of plain colours. Its corners go round its edge.</summary>
    internal void AddFlat((Vector3 Place, Colour Colour) first, (Vector3 Place, Colour Colour) second, (Vector3 Place, Colour Colour) third, (Vector3 Place, Colour Colour) fourth)
    {
        if (!TryBegin((first.Place + third.Place) / 2, out var four))
            return;
        // The middle of a ray is solid.
        var solid = new Vector2((int)ParticleForm.Beam % FormsInRow + 0.5f, (int)ParticleForm.Beam / FormsInRow + 0.5f) / FormsInRow;
        four[0] = new QuadCorner(first.Place, solid, first.Colour);
        four[1] = new QuadCorner(second.Place, solid, second.Colour);
        four[2] = new QuadCorner(third.Place, solid, third.Colour);
        four[3] = new QuadCorner(fourth.Place, solid, fourth.Colour);
    }

    /// <summary>How far a ray's edge is from its line, so that its flat side turns to the camera.</summary>
    internal Vector3 SideOf(Vector3 point, Vector3 direction, float width)
    {
        var side = Vector3.Cross(direction, eye - point);
        var length = side.Length();
        return length > 1e-6f ? side * (width / 2 / length) : Vector3.Zero;
    }

    /// <summary>Makes a colour ready to be drawn. What glows adds its light instead of covering what is behind it.</summary>
    internal static Colour Shown(Vector4 colour, float glow)
    {
        var alpha = Math.Clamp(colour.W, 0, 1);
        var shown = Vector4.Clamp(new Vector4(colour.X * alpha, colour.Y * alpha, colour.Z * alpha, alpha * (1 - glow)), Vector4.Zero, Vector4.One);
        shown = shown * 255 + new Vector4(0.5f);
        return new Colour((byte)shown.X, (byte)shown.Y, (byte)shown.Z, (byte)shown.W);
    }

    static int StepOf(float depth) => BitConverter.SingleToInt32Bits(depth) >> LeftOutBits;

    bool TryBegin(Vector3 middle, out Span<QuadCorner> four)
    {
        four = default;
        var depth = Vector3.Dot(middle - eye, ahead);
        if (depth is not (> Nearest and < Farthest) || count == MostQuads)
            return false;
        if (count == steps.Length)
            Grow();
        var step = StepOf(depth) - FirstStep;
        steps[count] = (ushort)step;
        quadsAtStep[step]++;
        four = corners.AsSpan(count * 4, 4);
        count++;
        return true;
    }

    void Grow()
    {
        Array.Resize(ref steps, steps.Length * 2);
        Array.Resize(ref corners, steps.Length * 4);
        Array.Resize(ref indices, steps.Length * 6);
    }

    // A counting sort: each step of depth gets its place behind all farther ones; then the quads go there, one after the other.
    void Sort()
    {
        var before = 0;
        for (var step = quadsAtStep.Length - 1; step >= 0; step--)
            (quadsAtStep[step], before) = (before, before + quadsAtStep[step]);
        for (var quad = 0; quad < count; quad++)
        {
            var two = indices.AsSpan(quadsAtStep[steps[quad]]++ * 6, 6);
            var first = quad * 4;
            (two[0], two[1], two[2]) = ((ushort)first, (ushort)(first + 1), (ushort)(first + 2));
            (two[3], two[4], two[5]) = ((ushort)first, (ushort)(first + 2), (ushort)(first + 3));
        }
    }
}
