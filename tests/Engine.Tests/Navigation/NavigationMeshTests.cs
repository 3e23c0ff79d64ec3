/*
 * Checks paths and sampled points on the navigation mesh of a Yard against distances worked out by
 * hand and, for random yards, against a second search. The fixed cases add boxes and then call
 * Find, which fills the one shared path, so its corners must be read before the next search. The
 * random case asks the physics whether a walker has room along the path, and compares the length
 * with Yard.MeasureWays, which does not use the mesh.
 */
using System.Numerics;
using Engine.Navigation;
using Engine.Physics;
using Engine.Scenes;

namespace Engine.Tests.Navigation;

public sealed class NavigationMeshTests
{
    readonly Yard yard = new();
    readonly NavigationPath path = new();

    [Fact]
    public void A_path_goes_straight_where_it_can_and_round_a_crate_by_the_shorter_side()
    {
        // Reaches from x = -1 to x = 3, so from x = 0 the left side is nearer. A walker of radius
        // 0.4 passes there at about x = -1.4.
        yard.AddBox(new Vector3(1, 0.5f, 0), new Vector3(4, 1, 1));

        Assert.True(Find(new Vector3(-5, 0, -5), new Vector3(-5, 0, 5)));
        Assert.Equal([new Vector3(-5, 0, -5), new Vector3(-5, 0, 5)], path.Corners.ToArray());

        Assert.True(Find(new Vector3(0, 0, -5), new Vector3(0, 0, 5)));
        // Start and end, with two to four corners between them for the way round.
        Assert.InRange(path.Corners.Length, 4, 6);
        Assert.All(path.Corners[1..^1].ToArray(), corner => Assert.InRange(corner.X, -1.5f, -1));
    }

    [Fact]
    public void Paths_through_random_yards_are_clear_and_short_and_found_wherever_there_is_room()
    {
        var (complete, blocked) = (0, 0);
        // 30 yards with 30 walks each. The seed decides everything in a yard, so a failure can be
        // repeated from the message.
        for (var seed = 0; seed < 30; seed++)
        {
            var random = new Random(seed);
            var yard = new Yard();
            // From 20 things up to 78, so that later yards have more closed places.
            yard.AddRandomThings(random, 20 + seed * 2);
            var from = Place();
            // The start gets more room than the measured ways need (0.1), so that these do not
            // begin in a cell without any.
            while (!yard.HasRoom(from, 0.2f))
                from = Place();
            var ways = yard.MeasureWays(from, 0.1f);
            for (var walk = 0; walk < 30; walk++)
            {
                // May lie within an obstacle: then the path has to be incomplete, but it must
                // still exist and be clear.
                var to = Place();
                var where = $"Seed {seed}, from {from} to {to}";
                if (yard.Surface.Mesh.FindPath(from, to, path))
                    complete++;
                else
                    blocked++;
                Assert.True(path.Corners.Length >= 2, $"{where}: there is no path at all");

                var length = 0f;
                for (var corner = 1; corner < path.Corners.Length; corner++)
                {
                    var (start, end) = (path.Corners[corner - 1], path.Corners[corner]);
                    var part = Vector3.Distance(start, end);
                    length += part;
                    // Looks every 5 cm whether the walker fits, slimmer by 1 cm so that merely
                    // grazing a thing is no fault. A part without length skips the loop, and with
                    // it the division by zero.
                    for (var gone = 0f; gone < part; gone += 0.05f)
                        Assert.True(yard.HasRoom(Vector3.Lerp(start, end, gone / part), -0.01f), $"{where}: a walker touches something after {gone} m of part {corner}");
                }

                // The other way is for a broader walker in steps of an eighth of a turn, so it is never shorter.
                if (yard.HasRoom(to, 0.2f) && ways(to) is var other && other < float.PositiveInfinity)
                {
                    // The broader walker found a way, so the mesh must have one too.
                    Assert.True(path.IsComplete, $"{where}: there is a way of {other} m");
                    Assert.True(length < other + 0.3f, $"{where}: the path has {length} m, another {other} m");
                }
            }

            Vector3 Place() => new(random.NextSingle() * 20 - 10, 0, random.NextSingle() * 20 - 10);
        }
        // Guards the test itself: if nearly all paths were complete or nearly all blocked, the
        // checks above would prove little.
        Assert.True(complete > 200 && blocked > 100, $"The yards are too dull: {complete} complete, {blocked} blocked paths");
    }

    [Theory]
    [InlineData(0.9f, true)]
    [InlineData(0.7f, false)]
    public void A_gap_is_a_way_if_the_walker_fits(float gap, bool fits)
    {
        // The wall ends at x = -gap / 2 and its partner begins at gap / 2. Their outer ends lie
        // beyond the yard, so the gap is the only way. A walker is 0.8 wide: 0.9 lets it through,
        // 0.7 does not.
        yard.AddBox(new Vector3(-6 - gap / 2, 1, 0.1f), new Vector3(12, 2, 0.3f));
        yard.AddBox(new Vector3(6 + gap / 2, 1, 0.1f), new Vector3(12, 2, 0.3f));

        Assert.Equal(fits, Find(new Vector3(3, 0, -5), new Vector3(3, 0, 5)));
        // Without a way the path still leads somewhere, but ends on the near side of the wall.
        Assert.Equal(fits, path.Corners[^1].Z > 0);
    }

    [Fact]
    public void The_way_to_a_closed_place_ends_as_near_as_one_can_get()
    {
        foreach (var side in new[] { -2, 2 })
        {
            yard.AddBox(new Vector3(side, 1, 0), new Vector3(0.5f, 2, 4.5f));
            // The walls are longer than the distance between them, so they overlap at the corners
            // and leave no gap.
            yard.AddBox(new Vector3(0, 1, side), new Vector3(4.5f, 2, 0.5f));
        }

        Assert.False(Find(new Vector3(8, 0, 1), new Vector3(0.5f, 0, 0.3f)));
        // The outer side of the wall is at x = 2.25 and the walker stays 0.4 away, at 2.65. From
        // there it is 2.15 to the goal at 0.5.
        Assert.Equal(2.15f, Vector3.Distance(new Vector3(0.5f, 0, 0.3f), path.Corners[^1]), 0.01f);
        Assert.True(Find(new Vector3(1, 0, 1), new Vector3(-1, 0, -1)), "Inside one can walk");
        Assert.False(Find(new Vector3(8, 0, 1), new Vector3(7, 3, 1)), "Nobody walks onto a roof");
    }

    [Fact]
    public void Sampling_moves_a_point_out_of_obstacles_and_into_the_area()
    {
        yard.AddBox(new Vector3(0, 0.5f, 0), new Vector3(4, 1, 4));
        var mesh = yard.Surface.Mesh;

        Assert.True(mesh.Sample(new Vector3(5, 0, 5), 100, out var nearest));
        Assert.Equal(new Vector3(5, 0, 5), nearest);
        Assert.True(mesh.Sample(new Vector3(1.8f, 0, 0.3f), 100, out nearest));
        // The crate ends at x = 2, so a walker's centre may come up to 2.4, which is 0.6 from 1.8.
        Assert.Equal(0.6f, Vector3.Distance(new Vector3(1.8f, 0, 0.3f), nearest), 0.01f);
        Assert.True(mesh.Sample(new Vector3(30, 3, 0), 100, out nearest));
        Assert.Equal(new Vector3(10, 0, 0), nearest);
        // The nearest point is 20 m away to the side and 3 m down, about 20.2 in all: within 100,
        // but not within 15.
        Assert.False(mesh.Sample(new Vector3(30, 3, 0), 15, out _));
    }

    [Fact]
    public void Only_what_stands_in_the_way_is_an_obstacle()
    {
        var (from, to) = (new Vector3(0, 0, -5), new Vector3(0, 0, 5));
        // Its top is at height 0, level with the ground. Of the next two, one begins at 2.75,
        // above the walker's head, and the other is a kerb only 0.15 high.
        yard.AddBox(new Vector3(0, -0.5f, 0), new Vector3(20, 1, 20));
        yard.AddBox(new Vector3(0, 3, 0), new Vector3(20, 0.5f, 2));
        yard.AddBox(new Vector3(0, 0, 0), new Vector3(20, 0.3f, 2));
        // High enough to block the way, but on a layer of its own. The same box without that layer
        // is an obstacle further down.
        yard.AddBox(new Vector3(0, 1, 0), new Vector3(1, 2, 1)).Object.Layer = Layer.Define("Test Walker");

        Assert.True(Find(from, to));
        Assert.Equal(2, path.Corners.Length);
        Assert.True(Find(from, Vector3.Zero));
        Assert.Equal(0.15f, path.Corners[^1].Y, 1e-3f); // on the kerb

        yard.AddBox(new Vector3(0, 1, 0), new Vector3(1, 2, 1));
        // The mesh was already used for the paths above, so the new box counts only after
        // building.
        yard.Surface.Build();
        Assert.True(Find(from, to));
        Assert.True(path.Corners.Length > 2);
    }

    [Fact]
    public void Walkers_climb_a_terrace_by_its_ramp_and_go_round_what_stands_on_it()
    {
        AddFloor(yard.AddBox(new Vector3(0, 1, 5), new Vector3(20, 2, 10)));
        // The slope of 4.47 m at 26.57 degrees covers 4 m of ground and rises 2 m: from z = -4 on
        // the ground to the edge of the terrace at z = 0.
        AddFloor(yard.AddBox(new Vector3(6, 1, -2), new Vector3(2, 0.02f, 4.47f)), pitch: -26.57f);
        // Closes the edge from x = -10 to 5, so the way up is over the ramp, which lies between 5
        // and 7.
        yard.AddBox(new Vector3(-2.5f, 1.3f, 0), new Vector3(15, 2.6f, 0.2f)); // a wall at the edge
        yard.AddBox(new Vector3(3, 2.5f, 5), new Vector3(4, 1, 4)); // a crate on the terrace
        var goal = new Vector3(0, 2, 8);

        Assert.True(Find(new Vector3(0, 0, -5), goal));

        Assert.Equal(goal, path.Corners[^1]);
        Assert.Contains(path.Corners.ToArray(), corner => corner.X > 5 && corner.Z < 0.6f);
        Assert.True(yard.Surface.Mesh.Sample(new Vector3(6, 1, -2), 1, out var halfway));
        // The middle of the ramp is at half the terrace's height. A mesh that knew only level
        // floors would give 0 or 2.
        Assert.Equal(1, halfway.Y, 0.05f);
        Assert.True(yard.Surface.Mesh.Sample(new Vector3(3, 2, 5), 5, out var besideTheCrate));
        // Half the crate's 4 m and the radius of 0.4.
        Assert.Equal(2.4f, Vector3.Distance(new Vector3(3, 2, 5), besideTheCrate), 0.05f);

        static void AddFloor(Collider collider, float pitch = 0)
        {
            collider.Transform.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitX, float.DegreesToRadians(pitch));
            // With a Floor, the box is something to walk on and no longer just something in the
            // way.
            collider.Object.Add<Floor>();
        }
    }

    /// <summary>
    /// Overwrites the shared path. It is true only if the goal is reached; otherwise the path ends
    /// as near to it as possible.
    /// </summary>
    bool Find(Vector3 from, Vector3 to) => yard.Surface.Mesh.FindPath(from, to, path);
}
