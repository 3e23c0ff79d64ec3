using Engine.Scenes;

namespace Engine.Effects;

/// <summary>The ray that a flying object draws behind itself. It starts at the object and ends where the object was some time ago.</summary>
public sealed class Trail : Ray, ILateFrameUpdate
{
    const int MostPoints = 16;

    // The newest point comes first, and the last one is already too old: the trail ends on the way to it.
    readonly (Vector3 Place, float Age)[] passed = new (Vector3, float)[MostPoints];
    readonly (Vector3 Place, float Part)[] shown = new (Vector3, float)[MostPoints + 1];
    int count;

    /// <summary>Seconds that the object needs for the trail's length.</summary>
    public float Duration { get; set; } = 0.1f;

    /// <summary>Forgets where the object has been.</summary>
    public void Clear() => count = 0;

    /// <inheritdoc/>
    public void OnLateUpdate(float deltaTime)
    {
        if (deltaTime <= 0)
            return;
        for (var i = 0; i < count; i++)
            passed[i].Age += deltaTime;
        while (count > 1 && passed[count - 2].Age >= Duration)
            count--;
        // Points stand no closer than the trail needs, or a long one would not fit.
        if (count > 1 && passed[1].Age < Duration / (MostPoints - 3))
            passed[0] = (Transform.Position, 0);
        else
            Remember(Transform.Position);
    }

    /// <inheritdoc/>
    protected internal override void OnEnable()
    {
        Clear();
        Remember(Transform.Position);
    }

    internal override void AddTo(QuadBatch batch)
    {
        var length = 0;
        for (var i = 0; i < count; i++)
        {
            var (place, age) = passed[i];
            if (age > Duration && i > 0)
            {
                var (newer, newerAge) = passed[i - 1];
                (place, age) = (Vector3.Lerp(newer, place, (Duration - newerAge) / (age - newerAge)), Duration);
            }
            shown[length++] = (place, age / Duration);
        }
        AddTo(batch, shown.AsSpan(0, length));
    }

    void Remember(Vector3 place)
    {
        count = Math.Min(count + 1, MostPoints);
        passed.AsSpan(0, count - 1).CopyTo(passed.AsSpan(1));
        passed[0] = (place, 0);
    }
}
