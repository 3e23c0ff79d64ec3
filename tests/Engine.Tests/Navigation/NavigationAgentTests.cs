/*
 * Sends an agent across a Yard and checks where it goes, how fast, and when it stops. Time passes
 * only through Tree.Update, so the tests decide how long a frame is and nothing depends on the
 * real clock. Walk repeats such frames until the agent has no path any more.
 */
using System.Numerics;
using Engine.Navigation;
using Engine.Scenes;

namespace Engine.Tests.Navigation;

public sealed class NavigationAgentTests
{
    const float Frame = 1 / 60f;

    readonly Yard yard = new();
    readonly NavigationAgent agent;

    public NavigationAgentTests()
    {
        // Starts at z = -6, so that the way to z = 6 leads through the middle, where the tests put
        // their obstacles.
        var walker = new SceneObject("Walker", yard.Tree.Root) { Transform = { Position = new Vector3(0, 0, -6) } };
        agent = walker.Add<NavigationAgent>();
    }

    [Fact]
    public void It_walks_round_crates_to_the_point_and_looks_where_it_goes()
    {
        yard.AddBox(new Vector3(0, 0.5f, 0), new Vector3(5, 1, 1), 20);
        var goal = new Vector3(0.5f, 0, 6);

        Assert.True(agent.SetDestination(goal));
        // Read before the first step, while it is still the length of the whole path.
        var length = agent.RemainingDistance;
        var seconds = Walk(() => Assert.True(yard.HasRoom(agent.Transform.Position, -0.01f)));

        Assert.InRange(Vector3.Distance(goal, agent.Transform.Position), 0, agent.StoppingDistance + 1e-3f);
        // At full speed the way takes length / Speed; half a second more is allowed.
        Assert.InRange(seconds, length / agent.Speed, length / agent.Speed + 0.5f);
        Assert.True(Vector3.Dot(agent.Transform.Forward, Vector3.Normalize(agent.Velocity)) > 0.99f);
        // The frame of arrival still leaves its velocity, which the line above needs for the
        // direction. Only the next update sets it to zero.
        yard.Tree.Update(Frame);
        Assert.Equal(Vector3.Zero, agent.Velocity);
        Assert.Equal(0, agent.RemainingDistance);
    }

    [Fact]
    public void A_new_barricade_makes_it_look_for_another_way()
    {
        agent.SetDestination(new Vector3(0, 0, 6));
        yard.Tree.Update(Frame);
        yard.AddBox(Vector3.UnitY, new Vector3(6, 2, 0.5f));
        // The agent is already under way on the old mesh; building puts the barricade into it.
        yard.Surface.Build();

        Walk(() => Assert.True(yard.HasRoom(agent.Position, -0.01f)));

        Assert.InRange(agent.Position.Z, 5.8f, 6);
    }

    [Fact]
    public void Systems_can_move_the_object_themselves()
    {
        agent.MovesObject = false;
        agent.SetDestination(new Vector3(0, 0, 6));
        yard.Tree.Update(0.5f);

        // Only the agent's own Position runs ahead, by half a second of Speed. The object waits
        // for somebody else to move it.
        Assert.Equal(new Vector3(0, 0, -6), agent.Transform.Position);
        Assert.Equal(-6 + agent.Speed / 2, agent.Position.Z, 1e-3f);
        Assert.Equal(new Vector3(0, 0, agent.Speed), agent.Velocity);

        agent.Enabled = false;
        agent.Transform.Position = new Vector3(3, 0, 3);
        // Enabling takes the place of the object over and forgets the path, so the agent does not
        // go on from where it was before.
        agent.Enabled = true;
        Assert.Equal(new Vector3(3, 0, 3), agent.Position);
        Assert.False(agent.HasPath);
    }

    [Fact]
    public void Without_ground_it_stays()
    {
        // The yard ends at z = -10, so this point has no ground, while -9 further down has some
        // until the surface is disabled.
        agent.Warp(new Vector3(0, 0, -14));
        Assert.False(agent.SetDestination(Vector3.Zero));

        agent.Warp(new Vector3(0, 0, -9));
        yard.Surface.Enabled = false;
        Assert.False(agent.SetDestination(Vector3.Zero));
        yard.Tree.Update(Frame);
        Assert.Equal(new Vector3(0, 0, -9), agent.Transform.Position);
    }

    float Walk(Action everyFrame)
    {
        var frames = 0;
        while (agent.HasPath)
        {
            // Gives up at the 1000th frame, after nearly 17 seconds of game time, so that an agent
            // that is stuck fails the test instead of hanging it.
            Assert.True(++frames < 1000, "It never arrives");
            yard.Tree.Update(Frame);
            everyFrame();
        }
        // Seconds of game time, not of real time; zero if there was no path to begin with.
        return frames * Frame;
    }
}
