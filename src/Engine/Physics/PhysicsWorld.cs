using Engine.Scenes;

namespace Engine.Physics;

/// <summary>Answers what a ray, a moving sphere or a blast meets among the live colliders of a scene tree, exactly as they stand at the moment of asking.</summary>
/// <remarks>A collider that holds the start of a ray is not hit by it. Directions need no length; without any direction nothing is hit.</remarks>
public sealed class PhysicsWorld
{
    readonly BoundsList bounds = new();
    Followed[] followed = new Followed[64];
    RoundedBox[] bodies = new RoundedBox[64];
    int count;

    /// <summary>Follows the colliders of a tree.</summary>
    public PhysicsWorld(SceneTree tree)
    {
        var colliders = tree.Track<Collider>();
        foreach (var collider in colliders)
            Add(collider);
        colliders.Added += Add;
        colliders.Removed += Remove;
    }

    /// <summary>Finds the nearest collider on a ray.</summary>
    public bool Raycast(Vector3 origin, Vector3 direction, float maxDistance, LayerMask mask, out RayHit hit) =>
        SphereCast(origin, 0, direction, maxDistance, mask, out hit);

    /// <summary>Finds the first collider that a sphere touches on its way. The distance is that of the sphere's middle.</summary>
    public bool SphereCast(Vector3 origin, float radius, Vector3 direction, float maxDistance, LayerMask mask, out RayHit hit)
    {
        hit = default;
        if (!TryNormalize(ref direction))
            return false;
        Follow();
        var found = false;
        var crossing = bounds.Cross(origin, direction, radius, count);
        while (crossing.Next(maxDistance, out var index))
            if (Meets(index, origin, radius, direction, maxDistance, mask, out var nearer))
            {
                hit = nearer;
                maxDistance = nearer.Distance;
                found = true;
            }
        return found;
    }

    /// <summary>Collects the colliders on a ray, nearest first, and returns their number. If there are more than fit, the farthest are left out.</summary>
    public int RaycastAll(Vector3 origin, Vector3 direction, float maxDistance, LayerMask mask, Span<RayHit> hits)
    {
        if (!TryNormalize(ref direction))
            return 0;
        Follow();
        var found = 0;
        var crossing = bounds.Cross(origin, direction, 0, count);
        while (crossing.Next(maxDistance, out var index))
        {
            if (!Meets(index, origin, 0, direction, maxDistance, mask, out var hit))
                continue;
            var place = found;
            while (place > 0 && hits[place - 1].Distance > hit.Distance)
                place--;
            if (place == hits.Length)
                continue;
            found = Math.Min(found + 1, hits.Length);
            hits[place..(found - 1)].CopyTo(hits[(place + 1)..]);
            hits[place] = hit;
        }
        return found;
    }

    /// <summary>Whether a sphere touches any collider.</summary>
    public bool Touches(Vector3 centre, float radius, LayerMask mask)
    {
        Follow();
        var crossing = bounds.Cross(centre, Vector3.Zero, radius, count);
        while (crossing.Next(0, out var index))
            if (IsTouched(index, centre, radius, mask))
                return true;
        return false;
    }

    /// <summary>Collects the colliders that a sphere touches, until the buffer is full, and returns their number.</summary>
    public int OverlapSphere(Vector3 centre, float radius, LayerMask mask, Span<Collider> colliders)
    {
        Follow();
        var found = 0;
        var crossing = bounds.Cross(centre, Vector3.Zero, radius, count);
        while (found < colliders.Length && crossing.Next(0, out var index))
            if (IsTouched(index, centre, radius, mask))
                colliders[found++] = followed[index].Collider;
        return found;
    }

    bool IsTouched(int index, Vector3 centre, float radius, LayerMask mask) =>
        mask.Contains(followed[index].Collider.Object.Layer) && bodies[index].DistanceTo(centre) <= radius;

    bool Meets(int index, Vector3 origin, float radius, Vector3 direction, float maxDistance, LayerMask mask, out RayHit hit)
    {
        hit = default;
        var collider = followed[index].Collider;
        if (!mask.Contains(collider.Object.Layer) || !bodies[index].Meets(origin, direction, radius, maxDistance, out var distance, out var normal))
            return false;
        hit = new RayHit(origin + direction * distance - normal * radius, normal, distance, collider);
        return true;
    }

    static bool TryNormalize(ref Vector3 direction)
    {
        var length = direction.Length();
        if (length < 1e-5f)
            return false;
        direction /= length;
        return true;
    }

    // Transforms don't tell when they move, so every question begins with a look at all of them.
    void Follow()
    {
        var all = followed.AsSpan(0, count);
        for (var i = 0; i < all.Length; i++)
            if (all[i].Transform.Version != all[i].Version)
                Measure(i);
    }

    void Measure(int index)
    {
        ref var item = ref followed[index];
        var body = item.Collider.Body;
        item.Version = item.Transform.Version;
        bodies[index] = body;
        bounds.Set(index, body.Centre, body.Extents);
    }

    void Add(Collider collider)
    {
        if (count == followed.Length)
        {
            Array.Resize(ref followed, count * 2);
            Array.Resize(ref bodies, count * 2);
        }
        followed[count] = new Followed(collider, collider.Transform);
        Measure(count++);
    }

    void Remove(Collider collider)
    {
        var index = 0;
        while (followed[index].Collider != collider)
            index++;
        followed[index] = followed[--count];
        followed[count] = default;
        if (index < count)
            Measure(index);
    }

    record struct Followed(Collider Collider, Transform Transform)
    {
        public int Version;
    }
}
