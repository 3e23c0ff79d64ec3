/*
 * Checks when messages published through a World arrive. Requests wait in their channel until a
 * consumer takes them, once. Events passed to NextFrame are readable by all systems during the
 * whole next update, or go to subscribers as one batch per frame. The tests write down what
 * arrived along with the frame number and compare the full list, so a message that comes twice or
 * late shows up as well.
 */
using Engine.Ecs;

namespace Engine.Tests.Ecs;

public class MessageTests
{
    readonly World world = new("Test");
    /// <summary>
    /// Counted by the tests' own loops and read by the systems they set up; it stays 0 in tests
    /// without such a loop.
    /// </summary>
    int frame;

    public enum Publisher { BeforeTheConsumer, TheConsumerItself, AfterTheConsumer, LateSystem, BetweenFrames }

    [Theory]
    [InlineData(Publisher.BeforeTheConsumer, 1)]
    [InlineData(Publisher.TheConsumerItself, 2)]
    [InlineData(Publisher.AfterTheConsumer, 2)]
    [InlineData(Publisher.LateSystem, 2)]
    [InlineData(Publisher.BetweenFrames, 2)]
    public void A_request_of_frame_1_is_served_once_in_frame(Publisher publisher, int expected)
    {
        var hits = world.Requests<Hit>();
        var served = new List<int>();
        // It is listed first but runs in LateUpdate, after the consumer, so its request has to
        // wait for frame 2.
        world.Play(
            new LateTestSystem(() => Publish(Publisher.LateSystem)),
            new TestSystem(() => Publish(Publisher.BeforeTheConsumer)),
            new TestSystem(() =>
            {
                // The hit without damage only starts the walk. The real one is published during
                // it, and must not be served by the same walk but in the next frame.
                if (publisher == Publisher.TheConsumerItself && frame == 1)
                    hits.Publish(new Hit(0));
                foreach (ref readonly var hit in hits.Consume())
                    if (hit.Damage > 0)
                        served.Add(frame);
                    else
                        hits.Publish(new Hit(5));
            }),
            new TestSystem(() => Publish(Publisher.AfterTheConsumer)));

        // The frames after the second are there to reveal a request that is served again.
        for (frame = 1; frame <= 4; frame++)
        {
            world.Update();
            world.LateUpdate(0);
            Publish(Publisher.BetweenFrames);
        }

        Assert.Equal([expected], served);

        void Publish(Publisher now)
        {
            if (now == publisher && frame == 1)
                hits.Publish(new Hit(5));
        }
    }

    [Fact]
    public void A_consumer_that_stops_early_finds_the_rest_next_time()
    {
        var hits = world.Requests<Hit>();
        for (var damage = 1; damage <= 5; damage++)
            hits.Publish(new Hit(damage));

        foreach (ref readonly var hit in hits.Consume())
            if (hit.Damage == 2)
                break;
        hits.Publish(new Hit(6));

        // Breaking off at 2 uses up 1 and 2 only. What was left comes before what was published
        // later.
        Assert.Equal([3, 4, 5, 6], Consume(hits));
        Assert.Empty(Consume(hits));
    }

    [Fact]
    public void Every_system_reads_an_event_during_the_whole_next_update_and_then_it_is_gone()
    {
        var hits = world.Events<Hit>();
        var seen = new List<string>();
        world.Play(
            new TestSystem(() => Read("early")),
            new TestSystem(() => hits.NextFrame(new Hit(frame))) { Awoken = () => hits.NextFrame(new Hit(100)) },
            new TestSystem(() => Read("later")),
            new LateTestSystem(() => Read("late")));

        for (frame = 1; frame <= 3; frame++)
        {
            world.Update();
            world.LateUpdate(0);
        }

        Assert.Equal(
        [
            "2 early 100", "2 early 1", "2 later 100", "2 later 1", "2 late 100", "2 late 1",
            "3 early 2", "3 later 2", "3 late 2",
        ], seen);

        void Read(string reader)
        {
            foreach (var hit in hits.Current)
                seen.Add($"{frame} {reader} {hit.Damage}");
        }
    }

    [Fact]
    public void Subscribers_get_a_frames_events_at_once_until_they_leave()
    {
        var hits = world.Events<Hit>();
        var batches = new List<int>();
        // Declared beforehand because the first subscriber's callback uses it. It is set before
        // any update runs, so the callback never meets the null.
        IDisposable second = null!;
        hits.Subscribe(batch =>
        {
            batches.Add(batch.Length);
            // Leaving has to work in the middle of a delivery: the second subscriber is next in
            // line and must not be called any more. The next batch disposes of it again, which
            // must do no harm.
            second.Dispose();
        });
        second = hits.Subscribe(_ => Assert.Fail("called after it was disposed"));

        hits.NextFrame(new Hit(1));
        hits.NextFrame(new Hit(2));
        Assert.Empty(batches);
        world.Update();
        world.Update();
        hits.NextFrame(new Hit(3));
        world.Update();

        // Two events make one batch, the update without new events calls nobody, and the third
        // event comes alone.
        Assert.Equal([2, 1], batches);
    }

    static List<int> Consume(RequestChannel<Hit> hits)
    {
        var damages = new List<int>();
        foreach (ref readonly var hit in hits.Consume())
            damages.Add(hit.Damage);
        return damages;
    }

    record struct Hit(int Damage);
}
