/*
 * Times rays, sphere casts and overlaps against 500 colliders in one physics world. The colliders
 * and the 200 rays are made once, from one seeded random source, and the measurements share them,
 * so their figures can be compared. The first 35 colliders are also kept as walkers, which the
 * second measurement shifts before it casts. Operations is 1 throughout, so a printed time covers
 * 200 queries.
 */
using System.Numerics;
using Engine.Physics;
using Engine.Scenes;

namespace Benchmarks;

public sealed class PhysicsBenchmarks : IBenchmarks
{
    const int Rays = 200;

    readonly SceneTree tree = new();
    readonly Random random = new(1);
    readonly List<Transform> walkers = [];

    public string Area => "Physics";

    public void Run(Report report)
    {
        for (var i = 0; i < 500; i++)
            AddCollider(i);
        var world = new PhysicsWorld(tree);
        var rays = new (Vector3 Origin, Vector3 Direction)[Rays];
        // Directions aren't of length one: they reach 60 along z, from in front of the colliders
        // into their midst.
        foreach (ref var ray in rays.AsSpan())
            ray = (new Vector3(Spread(20), 1.6f, -5), new Vector3(Spread(30), Spread(2), 60));
        // Both buffers are made once and filled again by each query, so they add nothing to the
        // bytes that are printed.
        var hits = new RayHit[256];
        var colliders = new Collider[64];

        report.Measure("200 rays against 500 colliders", "0.5 ms", 1, () =>
        {
            foreach (var (origin, direction) in rays)
                world.Raycast(origin, direction, 999, LayerMask.All, out _);
        });
        report.Measure("the same after 35 colliders moved", "0.5 ms", 1, () =>
        {
            foreach (var walker in walkers)
                walker.LocalPosition += new Vector3(0, 0, 1e-6f);
            foreach (var (origin, direction) in rays)
                world.Raycast(origin, direction, 999, LayerMask.All, out _);
        });
        report.Measure("200 sphere casts against 500 colliders", "0.5 ms", 1, () =>
        {
            foreach (var (origin, direction) in rays)
                world.SphereCast(origin, 0.3f, direction, 999, LayerMask.All, out _);
        });
        report.Measure("200 rays that collect all their hits", "0.5 ms", 1, () =>
        {
            foreach (var (origin, direction) in rays)
                world.RaycastAll(origin, direction, 999, LayerMask.All, hits);
        });
        report.Measure("200 blasts", "0.5 ms", 1, () =>
        {
            // Half of the direction puts the centre at z 25, among the colliders, which stand
            // between z 0 and 80.
            foreach (var (origin, direction) in rays)
                world.OverlapSphere(origin + direction / 2, 3, LayerMask.All, colliders);
        });
    }

    void AddCollider(int number)
    {
        var item = new SceneObject("Collider", tree.Root);
        item.Transform.Place(new Vector3(Spread(30), 1, 40 + Spread(40)), Quaternion.CreateFromAxisAngle(Vector3.UnitY, Spread(3)));
        // The remainder goes through the shapes 0, 1 and 2 in turn, which gives a nearly equal
        // number of each. The cast isn't checked, so ColliderShape has to have these values.
        item.Add(new Collider { Shape = (ColliderShape)(number % 3), Size = new Vector3(1.5f, 2, 1) });
        if (number < 35)
            walkers.Add(item.Transform);
    }

    float Spread(float most) => (random.NextSingle() * 2 - 1) * most;
}
