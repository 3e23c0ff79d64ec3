namespace Engine.Effects;

/// <summary>A ray through given points: a bullet's line, an aim line, a healing ray.</summary>
public sealed class LineStroke : Ray
{
    (Vector3 Place, float Part)[] shown = [];

    /// <summary>The points from start to end.</summary>
    public List<Vector3> Points { get; } = [Vector3.Zero, Vector3.UnitZ];

    /// <summary>Whether the points stand in the world instead of in the object's own space.</summary>
    public bool InWorld { get; set; }

    internal override void AddTo(QuadBatch batch)
    {
        if (shown.Length != Points.Count)
            shown = new (Vector3, float)[Points.Count];
        var length = 0f;
        for (var i = 0; i < shown.Length; i++)
        {
            shown[i].Place = InWorld ? Points[i] : Transform.Point(Points[i]);
            length += i > 0 ? Vector3.Distance(shown[i].Place, shown[i - 1].Place) : 0;
            shown[i].Part = length;
        }
        foreach (ref var point in shown.AsSpan())
            point.Part /= MathF.Max(length, 1e-6f);
        AddTo(batch, shown);
    }
}
