/*
 * Keeps boxes as centres and half sizes in blocks of eight, so that one pass of vector arithmetic
 * tests eight of them against a moving sphere. Set writes a box into its place; Cross starts a
 * walk whose Next tests a block, keeps the hits as bits and hands them out one by one. The test is
 * coarse, so a caller has to check each index against the real body.
 */
using System.Runtime.Intrinsics;

namespace Engine.Physics;

/// <summary>Upright boxes around all colliders, eight side by side. Most colliders move every frame: testing all of them in a row costs less than keeping a tree.</summary>
sealed class BoundsList
{
    Eight[] eights = [];

    public void Set(int index, Vector3 centre, Vector3 extents)
    {
        // Doubling is enough only while indices grow without big leaps. A walk begun before the
        // resize goes on reading the old array.
        if (index / 8 >= eights.Length)
            Array.Resize(ref eights, Math.Max(eights.Length * 2, 16));
        ref var eight = ref eights[index / 8];
        var place = index % 8;
        eight.X = eight.X.WithElement(place, centre.X);
        eight.Y = eight.Y.WithElement(place, centre.Y);
        eight.Z = eight.Z.WithElement(place, centre.Z);
        eight.ExtentX = eight.ExtentX.WithElement(place, extents.X);
        eight.ExtentY = eight.ExtentY.WithElement(place, extents.Y);
        eight.ExtentZ = eight.ExtentZ.WithElement(place, extents.Z);
    }

    /// <summary>Walks the boxes that a moving sphere may touch. Without a direction it stands still.</summary>
    public Crossing Cross(Vector3 origin, Vector3 direction, float size, int count) => new(eights, origin, direction, size, count);

    /// <summary>
    /// One block: place 3 of all six vectors together describes one box, so index 19 is place 3 of
    /// block 2.
    /// </summary>
    public struct Eight
    {
        public Vector256<float> X, Y, Z, ExtentX, ExtentY, ExtentZ;
    }

    /// <summary>
    /// Next changes the walk itself, so keep it in one writable variable; a copy would go on
    /// separately from the same place.
    /// </summary>
    public ref struct Crossing
    {
        readonly ReadOnlySpan<Eight> eights;
        readonly Vector256<float> x, y, z, inverseX, inverseY, inverseZ, size;
        readonly int count;
        int next;
        uint found;

        public Crossing(Eight[] eights, Vector3 origin, Vector3 direction, float size, int count)
        {
            // Rounds up to whole blocks: 10 boxes need 2. Every index below the count must have
            // been set before.
            this.eights = eights.AsSpan(0, (count + 7) / 8);
            this.count = count;
            this.size = Vector256.Create(size);
            var inverse = RoundedBox.Inverse(direction);
            (x, y, z) = (Vector256.Create(origin.X), Vector256.Create(origin.Y), Vector256.Create(origin.Z));
            (inverseX, inverseY, inverseZ) = (Vector256.Create(inverse.X), Vector256.Create(inverse.Y), Vector256.Create(inverse.Z));
        }

        /// <summary>The next box within the distance, which may shrink from call to call.</summary>
        public bool Next(float maxDistance, out int index)
        {
            while (found == 0)
            {
                if (next == eights.Length)
                {
                    index = -1;
                    return false;
                }
                found = Touched(in eights[next++], maxDistance);
            }
            // The lowest set bit is the next box, and the line after clears it. Indices therefore
            // rise, and the first one past the count ends the walk.
            index = (next - 1) * 8 + BitOperations.TrailingZeroCount(found);
            found &= found - 1;
            return index < count; // places after the last collider keep old boxes
        }

        readonly uint Touched(in Eight eight, float maxDistance)
        {
            // Starting at 0 drops boxes that lie wholly behind the start.
            var entry = Vector256<float>.Zero;
            var exit = Vector256.Create(maxDistance);
            Clip(eight.X - x, eight.ExtentX + size, inverseX, ref entry, ref exit);
            Clip(eight.Y - y, eight.ExtentY + size, inverseY, ref entry, ref exit);
            Clip(eight.Z - z, eight.ExtentZ + size, inverseZ, ref entry, ref exit);
            return Vector256.LessThanOrEqual(entry, exit).ExtractMostSignificantBits();
        }

        static void Clip(Vector256<float> middle, Vector256<float> extent, Vector256<float> inverse, ref Vector256<float> entry, ref Vector256<float> exit)
        {
            // The absolute value puts the near side first whatever the sign: middle -10, extent 1
            // and inverse -1 give 9 to 11. Without movement the huge inverse leaves an overlap
            // only where the start lies within the extent.
            var toMiddle = middle * inverse;
            var across = extent * Vector256.Abs(inverse);
            entry = Vector256.Max(entry, toMiddle - across);
            exit = Vector256.Min(exit, toMiddle + across);
        }
    }
}
