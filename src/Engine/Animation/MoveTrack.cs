namespace Engine.Animation;

/// <summary>What one part of a stance does in the course of a move.</summary>
sealed class MoveTrack(int part)
{
    readonly List<float> times = [];
    readonly List<Vector3> values = [];

    public int Part => part;

    public void Add(float time, Vector3 value)
    {
        times.Add(time);
        values.Add(value);
    }

    // Slow at both ends of every stretch.
    public Vector3 At(float time)
    {
        var next = 0;
        while (next < times.Count && times[next] <= time)
            next++;
        if (next == 0)
            return values[0];
        if (next == times.Count)
            return values[^1];
        var way = (time - times[next - 1]) / (times[next] - times[next - 1]);
        return Vector3.Lerp(values[next - 1], values[next], way * way * (3 - 2 * way));
    }
}
