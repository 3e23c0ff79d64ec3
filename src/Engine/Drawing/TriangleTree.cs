/*
 * Finds where a ray meets a mesh, by way of a tree that is built once in the constructor and only
 * read afterwards. Add and Split call each other to sort the triangles into boxes of up to eight
 * parts, down to groups of up to eight triangles. Cast and IsBlocked walk the tree with a stack of
 * waiting numbers: a box puts those of its parts that the ray meets on the stack through AddHit,
 * and a group is tested against the ray itself. Cast goes on until the stack is empty to find the
 * nearest hit, while IsBlocked stops at the first.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Engine.Drawing;

/// <summary>The triangles of a mesh in boxes within boxes, so that a ray finds the nearest of them quickly. It tries eight boxes or eight triangles at once.</summary>
sealed class TriangleTree
{
    const int AtOnce = 8;
    const int Halvings = 3;

    // Each box on the way down leaves up to seven others waiting.
    const int MostWaiting = 256;

    // A box is known by its number. Below zero are the groups of triangles: ~0 is the first.
    readonly List<Boxes> boxes = [];
    readonly List<Triangles> groups = [];
    /// <summary>
    /// Number of the root: box 0, or ~0 if the whole mesh fits into one group.
    /// </summary>
    readonly int whole;

    public TriangleTree(Vertex[] vertices, int[] indices)
    {
        var triangles = new Triangle[indices.Length / 3];
        for (var i = 0; i < triangles.Length; i++)
        {
            var corner = vertices[indices[i * 3]].Position;
            // Kept as one corner and the two edges that leave it, the form that Distances works
            // with.
            triangles[i] = new Triangle(corner, vertices[indices[i * 3 + 1]].Position - corner, vertices[indices[i * 3 + 2]].Position - corner);
        }
        whole = Add(triangles);
    }

    /// <summary>The distance to the nearest triangle, or the reach.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public float Cast(Vector3 origin, Vector3 direction, float reach, out bool fromBehind)
    {
        fromBehind = false;
        var ray = new Ray(origin, direction);
        // A box takes one place and fills up to eight, so 36 boxes below each other need at most 1
        // + 36 * 7 = 253.
        Span<int> waiting = stackalloc int[MostWaiting];
        waiting[0] = whole;
        var left = 1;
        while (left > 0)
        {
            var next = waiting[--left];
            if (next >= 0)
            {
                AddHit(next, ray, reach, waiting, ref left);
                continue;
            }
            var distances = CollectionsMarshal.AsSpan(groups)[~next].Distances(ray, out var facing);
            // Each bit stands for a triangle nearer than the reach, and hits & (hits - 1) clears
            // the lowest: 0b1010 gives triangle 1, then 3.
            for (var hits = Vector256.LessThan(distances, Vector256.Create(reach)).ExtractMostSignificantBits(); hits != 0; hits &= hits - 1)
            {
                var hit = BitOperations.TrailingZeroCount(hits);
                // Asked again because the reach shrinks within this loop: after a hit at 7, one at
                // 9 from the same mask must not replace it. The shorter reach also rules out boxes
                // that are tried later.
                if (distances[hit] < reach)
                    (reach, fromBehind) = (distances[hit], facing[hit] < 0);
            }
        }
        return reach;
    }

    /// <summary>Whether anything is in the way. What was there before is tried first, because neighbours are often hidden by the same thing.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public bool IsBlocked(Vector3 origin, Vector3 direction, float distance, ref int obstacle)
    {
        var ray = new Ray(origin, direction);
        Span<int> waiting = stackalloc int[MostWaiting];
        (waiting[0], waiting[1]) = (whole, obstacle);
        // The last entry is taken first, so the old obstacle comes before the root. Only numbers
        // below zero name a group; with zero or more the search starts at the root alone.
        var left = obstacle < 0 ? 2 : 1;
        while (left > 0)
        {
            var next = waiting[--left];
            if (next >= 0)
                AddHit(next, ray, distance, waiting, ref left);
            else if (Vector256.LessThanAny(CollectionsMarshal.AsSpan(groups)[~next].Distances(ray, out _), Vector256.Create(distance)))
            {
                // Remembered for the caller's next ray. If nothing is in the way, the old value
                // stays.
                obstacle = next;
                return true;
            }
        }
        return false;
    }

    /// <summary>
    /// Puts the parts of a box that the ray meets within its reach on the stack, in the order of
    /// their bits and not of their distance.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    void AddHit(int number, in Ray ray, float reach, Span<int> waiting, ref int left)
    {
        ref readonly var tried = ref CollectionsMarshal.AsSpan(boxes)[number];
        for (var hits = tried.Hits(ray, reach); hits != 0; hits &= hits - 1)
            waiting[left++] = tried.Inside[BitOperations.TrailingZeroCount(hits)];
    }

    /// <summary>
    /// Stores the triangles as a group or a box and returns its number. An empty mesh becomes a
    /// group without triangles, which no ray hits.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    int Add(Span<Triangle> triangles)
    {
        if (triangles.Length <= AtOnce)
        {
            groups.Add(new Triangles(triangles));
            return ~(groups.Count - 1);
        }
        var number = boxes.Count;
        // Takes the place now, because the parts add boxes of their own before this one is done.
        // They are gathered in a local, as the list may move its memory while it grows.
        boxes.Add(default);
        var parts = default(Boxes);
        Split(triangles, Halvings, ref parts);
        boxes[number] = parts;
        return number;
    }

    /// <summary>
    /// Halves the triangles up to three times, which makes at most 2 * 2 * 2 = 8 parts, and
    /// reorders them in place. The box of a part encloses whole triangles, but the cut goes by
    /// their centres.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Split(Span<Triangle> triangles, int halvings, ref Boxes parts)
    {
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        var (firstCentre, lastCentre) = (low, high);
        foreach (ref readonly var triangle in triangles)
        {
            (low, high) = (Vector3.Min(low, triangle.Low), Vector3.Max(high, triangle.High));
            (firstCentre, lastCentre) = (Vector3.Min(firstCentre, triangle.Centre), Vector3.Max(lastCentre, triangle.Centre));
        }
        if (halvings == 0 || triangles.Length <= AtOnce)
        {
            parts.Add(low, high, Add(triangles));
            return;
        }

        var size = lastCentre - firstCentre;
        var axis = size.X > size.Y && size.X > size.Z ? 0 : size.Y > size.Z ? 1 : 2;
        // The cut is half-way between the outermost centres, not at the median: centres at 1, 2
        // and 9 are parted at 5, into two and one.
        var middle = (firstCentre[axis] + lastCentre[axis]) / 2;
        var left = 0;
        // Swaps smaller centres to the front; everything before left is on the lower side.
        for (var i = 0; i < triangles.Length; i++)
            if (triangles[i].Centre[axis] < middle)
                (triangles[left], triangles[i], left) = (triangles[i], triangles[left], left + 1);
        // Without this one side would be empty and the other as large as before, and the recursion
        // might not end.
        if (left == 0)
            left = triangles.Length / 2; // all in one place
        Split(triangles[..left], halvings - 1, ref parts);
        Split(triangles[left..], halvings - 1, ref parts);
    }

    readonly record struct Triangle(Vector3 Corner, Vector3 First, Vector3 Second)
    {
        /// <summary>
        /// First and Second start at the corner, so zero stands for the corner itself.
        /// </summary>
        public Vector3 Low => Corner + Vector3.Min(Vector3.Zero, Vector3.Min(First, Second));

        public Vector3 High => Corner + Vector3.Max(Vector3.Zero, Vector3.Max(First, Second));

        public Vector3 Centre => Corner + (First + Second) / 3;
    }

    /// <summary>The same vector eight times, or eight vectors.</summary>
    readonly record struct Vectors(Vector256<float> X, Vector256<float> Y, Vector256<float> Z)
    {
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public Vectors(Vector3 all)
            : this(Vector256.Create(all.X), Vector256.Create(all.Y), Vector256.Create(all.Z))
        {
        }

        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public static Vectors operator -(in Vectors a, in Vectors b) => new(a.X - b.X, a.Y - b.Y, a.Z - b.Z);

        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public static Vectors operator *(in Vectors a, in Vectors b) => new(a.X * b.X, a.Y * b.Y, a.Z * b.Z);

        /// <summary>
        /// The estimate may round once or twice depending on the processor, so the last digits can
        /// differ between machines.
        /// </summary>
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public static Vectors Cross(in Vectors a, in Vectors b) => new(
            Vector256.MultiplyAddEstimate(-a.Z, b.Y, a.Y * b.Z), Vector256.MultiplyAddEstimate(-a.X, b.Z, a.Z * b.X), Vector256.MultiplyAddEstimate(-a.Y, b.X, a.X * b.Y));

        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public static Vector256<float> Dot(in Vectors a, in Vectors b) => a.X * b.X + a.Y * b.Y + a.Z * b.Z;

        /// <summary>
        /// Returns a copy with one of the eight vectors replaced; the number runs from 0 to 7.
        /// </summary>
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public Vectors With(int number, Vector3 value) => new(X.WithElement(number, value.X), Y.WithElement(number, value.Y), Z.WithElement(number, value.Z));
    }

    readonly struct Ray(Vector3 origin, Vector3 direction)
    {
        public readonly Vectors Origin = new(origin);
        public readonly Vectors Direction = new(direction);
        /// <summary>
        /// Saves a division for each box. A direction of 0 along an axis gives infinity, so an
        /// origin between the two planes of that axis sets no limit there.
        /// </summary>
        public readonly Vectors Inverse = new(Vector3.One / direction);
    }

    struct Boxes
    {
        public Numbers Inside;
        Vectors low;
        Vectors high;
        int count;

        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public void Add(Vector3 lowest, Vector3 highest, int inside)
        {
            (low, high) = (low.With(count, lowest), high.With(count, highest));
            Inside[count++] = inside;
        }

        /// <summary>A bit for each box that the ray meets within its reach.</summary>
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public readonly uint Hits(in Ray ray, float reach)
        {
            // Distances along the ray to the two planes of each axis. Which comes first depends on
            // the ray's direction, hence the minimum and maximum below.
            var (first, second) = ((low - ray.Origin) * ray.Inverse, (high - ray.Origin) * ray.Inverse);
            // The ray is inside from the last plane it enters to the first it leaves. Entering at
            // 2 and 3 and leaving at 5 and 4 is a hit, as 3 <= 4, but not with a reach of 2.5. The
            // zero drops boxes behind the origin.
            var enter = Vector256.MaxNative(
                Vector256.MaxNative(Vector256.MinNative(first.X, second.X), Vector256.MinNative(first.Y, second.Y)),
                Vector256.MaxNative(Vector256.MinNative(first.Z, second.Z), Vector256<float>.Zero));
            var leave = Vector256.MinNative(
                Vector256.MinNative(Vector256.MaxNative(first.X, second.X), Vector256.MaxNative(first.Y, second.Y)),
                Vector256.MinNative(Vector256.MaxNative(first.Z, second.Z), Vector256.Create(reach)));
            // Masks out unused places, whose zeros would count as a box at the origin: three boxes
            // leave the bits 0b111.
            return Vector256.LessThanOrEqual(enter, leave).ExtractMostSignificantBits() & ((1u << count) - 1);
        }
    }

    [InlineArray(AtOnce)]
    struct Numbers
    {
        int first;
    }

    readonly struct Triangles
    {
        readonly Vectors corner;
        readonly Vectors first;
        readonly Vectors second;

        /// <summary>
        /// Takes at most eight triangles. Places left over keep edges of zero, which Distances
        /// counts as missed.
        /// </summary>
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public Triangles(ReadOnlySpan<Triangle> triangles)
        {
            for (var i = 0; i < triangles.Length; i++)
                (corner, first, second) = (corner.With(i, triangles[i].Corner), first.With(i, triangles[i].First), second.With(i, triangles[i].Second));
        }

        /// <summary>How far the ray goes to each triangle; endlessly if it misses. Facing is below zero where it comes from behind.</summary>
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        public Vector256<float> Distances(in Ray ray, out Vector256<float> facing)
        {
            // The Möller-Trumbore test, eight times at once. With the corner (0, 0, 5), edges
            // along X and Y of length 1 and a ray from (0.25, 0.25, 0) along +Z, facing is -1, u
            // and v are 0.25 and the distance is 5.
            var across = Vectors.Cross(ray.Direction, second);
            facing = Vectors.Dot(first, across);
            var offset = ray.Origin - corner;
            var u = Vectors.Dot(offset, across) / facing;
            var turned = Vectors.Cross(offset, first);
            var v = Vectors.Dot(ray.Direction, turned) / facing;
            var distance = Vectors.Dot(second, turned) / facing;
            // Facing near zero means a ray along the surface or an unused place; what the
            // divisions gave there is thrown away. The least distance keeps a ray from hitting the
            // surface that it starts on.
            var isHit = Vector256.GreaterThanOrEqual(Vector256.Abs(facing), Vector256.Create(1e-12f))
                & Vector256.GreaterThanOrEqual(Vector256.MinNative(u, v), Vector256<float>.Zero)
                & Vector256.LessThanOrEqual(u + v, Vector256<float>.One)
                & Vector256.GreaterThanOrEqual(distance, Vector256.Create(1e-4f));
            return Vector256.ConditionalSelect(isHit, distance, Vector256.Create(float.PositiveInfinity));
        }
    }
}
