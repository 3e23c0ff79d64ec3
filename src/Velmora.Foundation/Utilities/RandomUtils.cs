using System.Buffers;
using System.Numerics;
using Velmora.Numerics;

namespace Velmora;

/// <summary>Chances and weighted picks.</summary>
public static class RandomUtils
{
    /// <summary>Where the draws come from. A seeded one makes a run repeat.</summary>
    public static Random Source { get; set; } = Random.Shared;

    /// <summary>True in that share of all calls: never at 0, always from 1 on.</summary>
    public static bool Roll(BigDouble chance) => Source.NextDouble() < chance.ToDoubleUnsafe();

    /// <summary>True in that share of all calls: never at 0, always from 1 on.</summary>
    public static bool Roll(float chance) => Source.NextDouble() < chance;

    /// <summary>Any number between two others.</summary>
    public static float Range(float least, float most) => float.Lerp(least, most, Source.NextSingle());

    /// <summary>Any point of the ball with a radius of 1, all of them equally often.</summary>
    public static Vector3 InsideUnitSphere()
    {
        while (true)
            if (new Vector3(Range(-1, 1), Range(-1, 1), Range(-1, 1)) is var point && point.LengthSquared() <= 1)
                return point;
    }

    /// <summary>Picks an element, all of them equally often. An empty list is an error.</summary>
    public static T GetRandomElement<T>(IReadOnlyList<T> list) => list[Source.Next(list.Count)];

    /// <summary>Picks an element as often as its share of all weights; the first one when nothing has a weight.</summary>
    public static T GetRandomElementWithIntervals<T>(IReadOnlyList<T> list, Func<T, float> weightGetter)
    {
        var bounds = ArrayPool<float>.Shared.Rent(list.Count);
        var total = 0f;
        for (var i = 0; i < list.Count; i++)
            bounds[i] = total += weightGetter(list[i]);

        var draw = Source.NextSingle() * total;
        var picked = 0;
        while (picked < list.Count - 1 && draw >= bounds[picked])
            picked++;
        ArrayPool<float>.Shared.Return(bounds);
        return list[total > 0 ? picked : 0];
    }
}
