using System.Numerics;
using Engine.Physics;
using Engine.Scenes;

namespace Engine.Tests.Physics;

public sealed class PhysicsWorldTests
{
    static readonly Layer Wall = Layer.Define("Test Wall");

    readonly SceneTree tree = new();
    readonly PhysicsWorld world;
    readonly RayHit[] hits = new RayHit[8];
    readonly Collider[] touched = new Collider[8];

    public PhysicsWorldTests() => world = new PhysicsWorld(tree);

    public static TheoryData<string, Collider, Quaternion, float, Vector3> Bodies => new()
    {
        { "box", new Collider { Size = new Vector3(1, 1, 2) }, Quaternion.Identity, 9, -Vector3.UnitZ },
        { "box turned by an eighth, met at its edge", new Collider(), Turn(Vector3.UnitY, 45), 10 - MathF.Sqrt(0.5f), default },
        { "box turned by a quarter", new Collider { Size = new Vector3(4, 1, 1) }, Turn(Vector3.UnitY, 90), 8, -Vector3.UnitZ },
        { "box off its middle", new Collider { Centre = new Vector3(0, 0, 3) }, Quaternion.Identity, 12.5f, -Vector3.UnitZ },
        { "sphere", new Collider { Shape = ColliderShape.Sphere, Radius = 2 }, Turn(Vector3.UnitX, 33), 8, -Vector3.UnitZ },
        { "standing capsule", new Collider { Shape = ColliderShape.Capsule, Radius = 0.4f }, Quaternion.Identity, 9.6f, -Vector3.UnitZ },
        { "lying capsule", new Collider { Shape = ColliderShape.Capsule, Radius = 0.4f, Height = 3 }, Turn(Vector3.UnitX, 90), 8.5f, -Vector3.UnitZ },
    };

    [Theory]
    [MemberData(nameof(Bodies))]
    public void A_ray_stops_at_the_surface(string body, Collider collider, Quaternion turn, float distance, Vector3 normal)
    {
        Put(collider, new Vector3(0, 0, 10)).Rotation = turn;

        Assert.True(world.Raycast(Vector3.Zero, Vector3.UnitZ * 3, 999, LayerMask.All, out var hit), body);
        Assert.Equal(distance, hit.Distance, 1e-3f);
        Assert.Equal(distance, hit.Point.Z, 1e-3f);
        Assert.Same(collider, hit.Collider);
        if (normal != default)
            Assert.True(Vector3.Distance(normal, hit.Normal) < 1e-3f, $"{body}: the normal is {hit.Normal}");

        Assert.False(world.Raycast(Vector3.Zero, Vector3.UnitZ, distance - 0.01f, LayerMask.All, out _), "It is out of reach");
        Assert.False(world.Raycast(Vector3.Zero, -Vector3.UnitZ, 999, LayerMask.All, out _), "It is behind");
        Assert.False(world.Raycast(Vector3.Zero, Vector3.Zero, 999, LayerMask.All, out _), "It looks nowhere");
    }

    [Fact]
    public void Bodies_grow_with_their_objects()
    {
        var parent = new SceneObject("Parent", tree.Root);
        parent.Transform.LocalScale = new Vector3(2, 4, 2);
        new SceneObject("Child", parent) { Transform = { LocalPosition = new Vector3(0, 0, 5) } }.Add(new Collider { Shape = ColliderShape.Capsule });

        Assert.True(world.Raycast(Vector3.Zero, Vector3.UnitZ, 999, LayerMask.All, out var side));
        Assert.Equal(9, side.Distance, 1e-3f);
        Assert.True(world.Raycast(new Vector3(0, 10, 10), -Vector3.UnitY, 999, LayerMask.All, out var top));
        Assert.Equal(4, top.Point.Y, 1e-3f);
    }

    [Fact]
    public void Rays_choose_the_nearest_collider_of_their_layers_and_leave_the_body_they_start_in()
    {
        var own = new Collider { Shape = ColliderShape.Capsule };
        var near = new Collider();
        var far = new Collider();
        Put(far, new Vector3(0, 0, 8), Wall);
        Put(own, Vector3.Zero);
        Put(near, new Vector3(0, 0, 4));

        Assert.True(world.Raycast(Vector3.Zero, Vector3.UnitZ, 999, LayerMask.All, out var hit));
        Assert.Same(near, hit.Collider);
        Assert.True(world.Raycast(Vector3.Zero, Vector3.UnitZ, 999, Wall, out hit));
        Assert.Same(far, hit.Collider);

        near.Object.Layer = Wall;
        Assert.False(world.Raycast(Vector3.Zero, Vector3.UnitZ, 999, Layer.Default, out _));
    }

    [Fact]
    public void Changes_count_at_once()
    {
        var target = new Collider();
        var group = new SceneObject("Group", tree.Root);
        var other = new Collider();
        Put(target, new Vector3(0, 0, 10)).LocalScale = Vector3.One;
        target.Object.SetParent(group);
        Put(other, new Vector3(0, 0, 20));
        Assert.Equal(9.5f, Look());

        group.Transform.Position = new Vector3(0, 0, -2);
        Assert.Equal(7.5f, Look());
        target.Size = new Vector3(1, 1, 3);
        Assert.Equal(6.5f, Look());
        target.Transform.Position = new Vector3(5, 0, 8);
        Assert.Equal(19.5f, Look());
        target.Transform.Position = new Vector3(0, 0, 8);
        group.Active = false;
        Assert.Equal(19.5f, Look());
        other.Object.Destroy();
        Assert.Equal(-1, Look());
        group.Active = true;
        Assert.Equal(6.5f, Look());

        float Look() => world.Raycast(Vector3.Zero, Vector3.UnitZ, 999, LayerMask.All, out var hit) ? MathF.Round(hit.Distance, 3) : -1;
    }

    [Fact]
    public void A_penetrating_ray_lists_what_it_meets_from_near_to_far()
    {
        foreach (var distance in new[] { 6, 2, 10, 4, 8 })
            Put(new Collider(), new Vector3(0, 0, distance));

        Assert.Equal(5, world.RaycastAll(Vector3.Zero, Vector3.UnitZ, 999, LayerMask.All, hits));
        Assert.Equal([1.5f, 3.5f, 5.5f, 7.5f, 9.5f], hits[..5].Select(hit => hit.Distance));
        Assert.Equal(3, world.RaycastAll(Vector3.Zero, Vector3.UnitZ, 999, LayerMask.All, hits.AsSpan(0, 3)));
        Assert.Equal([1.5f, 3.5f, 5.5f], hits[..3].Select(hit => hit.Distance));
    }

    [Fact]
    public void A_thick_ray_catches_what_a_thin_one_passes()
    {
        var box = new Collider();
        Put(box, new Vector3(1, 0, 5));

        Assert.False(world.SphereCast(Vector3.Zero, 0, Vector3.UnitZ, 999, LayerMask.All, out _));
        Assert.False(world.SphereCast(Vector3.Zero, 0.49f, Vector3.UnitZ, 999, LayerMask.All, out _));
        Assert.True(world.SphereCast(Vector3.Zero, 1, Vector3.UnitZ, 999, LayerMask.All, out var hit));

        // The sphere touches the near edge of the box, half a metre beside its way.
        Assert.Equal(4.5f - MathF.Sqrt(0.75f), hit.Distance, 1e-3f);
        Assert.True(Vector3.Distance(new Vector3(0.5f, 0, 4.5f), hit.Point) < 1e-3f);
        Assert.False(world.SphereCast(new Vector3(0, 0, 5), 1, Vector3.UnitZ, 999, LayerMask.All, out _), "It touches the box from the start");
    }

    [Fact]
    public void A_blast_reaches_surfaces_not_middles()
    {
        var box = new Collider { Size = new Vector3(2) };
        Put(box, new Vector3(3, 0, 0)).Rotation = Turn(Vector3.UnitY, 45);
        Put(new Collider(), new Vector3(0, 0, 1), Wall);
        var edge = 3 - MathF.Sqrt(2);

        Assert.Equal(0, world.OverlapSphere(Vector3.Zero, edge - 0.01f, Layer.Default, touched));
        Assert.Equal(1, world.OverlapSphere(Vector3.Zero, edge + 0.01f, Layer.Default, touched));
        Assert.Same(box, touched[0]);
        Assert.Equal(2, world.OverlapSphere(Vector3.Zero, 3, LayerMask.All, touched));
        Assert.Equal(1, world.OverlapSphere(Vector3.Zero, 3, LayerMask.All, touched.AsSpan(0, 1)));
    }

    // The probe is a sphere that creeps along the ray; it knows nothing of how rays are computed.
    [Theory]
    [InlineData(0)]
    [InlineData(0.5f)]
    public void Rays_through_a_random_yard_end_where_a_creeping_probe_first_touches(float radius)
    {
        const float step = 0.02f;
        var random = new Random(7);
        for (var i = 0; i < 60; i++)
        {
            var body = new Collider { Shape = (ColliderShape)(i % 3), Size = Place(2) + new Vector3(2.1f), Radius = 0.3f + random.NextSingle(), Height = 3 };
            Put(body, Place(7)).Rotation = Quaternion.Normalize(new Quaternion(Place(1), random.NextSingle()));
        }

        var met = 0;
        for (var ray = 0; ray < 300; ray++)
        {
            var origin = Place(15);
            var direction = Vector3.Normalize(Place(9) - origin);
            if (world.OverlapSphere(origin, radius, LayerMask.All, touched) > 0)
                continue;
            var crept = 0f;
            while (crept < 30 && world.OverlapSphere(origin + direction * crept, radius, LayerMask.All, touched) == 0)
                crept += step;

            // A graze between two steps of the probe is a hit all the same.
            var found = world.SphereCast(origin, radius, direction, 30, LayerMask.All, out var hit);
            if (found && hit.Distance < crept - step)
                Assert.NotEqual(0, world.OverlapSphere(origin + direction * hit.Distance, radius + 1e-3f, LayerMask.All, touched));
            else
                Assert.Equal(crept < 30, found);
            if (crept < 30)
                Assert.True(hit.Distance < crept + 1e-3f, $"Ray {ray} went {hit.Distance}, the probe {crept}");
            met += found ? 1 : 0;
        }
        Assert.InRange(met, 50, 290);

        Vector3 Place(float most) => (new Vector3(random.NextSingle(), random.NextSingle(), random.NextSingle()) * 2 - Vector3.One) * most;
    }

    Transform Put(Collider collider, Vector3 position, Layer layer = default)
    {
        var item = new SceneObject("Body", tree.Root) { Layer = layer };
        item.Transform.Position = position;
        item.Add(collider);
        return item.Transform;
    }

    static Quaternion Turn(Vector3 axis, float degrees) => Quaternion.CreateFromAxisAngle(axis, float.DegreesToRadians(degrees));
}
