/*
 * Tests async flows on a TaskLoop that is driven by hand. Play starts a flow and writes its name
 * to seen when it ends, and Frame steps the time, advances the clock and runs the loop. Between
 * the calls of Run nothing goes on, so the order in seen shows exactly when and in which order
 * flows were continued. The loop has to be entered before a flow waits, and disposing the scope
 * ends that.
 */
using System.Runtime.CompilerServices;
using Engine.Hosting;
using Engine.Tasks;
using Engine.Tests.Reactive;

namespace Engine.Tests.Tasks;

public sealed class TaskLoopTests : IDisposable
{
    readonly SteppedTime time = new();
    readonly Clock clock;
    readonly TaskLoop tasks;
    readonly IDisposable scope;
    readonly List<string> seen = [];

    public TaskLoopTests()
    {
        // The clock reads the stepped time and the loop reads the clock, so they are made in this
        // order.
        clock = new Clock(time);
        tasks = new TaskLoop(clock);
        scope = tasks.Enter();
    }

    public void Dispose() => scope.Dispose();

    [Fact]
    public void A_flow_with_nothing_to_wait_for_ends_inside_the_call()
    {
        var done = new Completion<int>();
        done.Set(3);

        // Each wait is already over when it is reached, so the flow never leaves the call and no
        // Frame is needed.
        Play("flow", async () =>
        {
            await Wait.Frames(0);
            await Wait.Seconds(0);
            await Wait.Until(() => true);
            seen.Add($"{await done}");
        });

        Assert.Equal(["3", "flow"], seen);
    }

    [Fact]
    public void Tasks_go_on_in_the_order_in_which_they_began_to_wait()
    {
        var route = new Completion();
        Play("completion", async () => await route);
        Play("delay", async () => await Wait.Seconds(0.01));
        Play("condition", async () => await Wait.Until(() => route.IsCompleted));
        Play("frame", async () => await Wait.NextFrame());
        // Setting the completion only makes its waiter ready; the flow itself goes on in the next
        // frame, which is why seen is still empty.
        route.Set();
        Assert.Empty(seen);

        Frame();

        Assert.Equal(["completion", "delay", "condition", "frame"], seen);
    }

    // A flow that starts with a tap, early in the frame, gives the interface one frame to show its first step.
    [Fact]
    public void The_next_frame_is_never_the_running_one()
    {
        // Advances the clock without running the loop, so "early" begins to wait in a frame whose
        // run is still to come.
        time.Step();
        clock.Advance();
        Play("early", async () => await Wait.NextFrame());
        tasks.Run();
        Assert.Empty(seen);
        Play("late", async () => await Wait.NextFrame());

        Frame();

        Assert.Equal(["early", "late"], seen);
    }

    /// <summary>
    /// Six frames cover 0.099 seconds and five do not. At half speed the scaled wait takes twice as
    /// many, 12, and while paused it does not end.
    /// </summary>
    [Theory]
    [InlineData(1, false, new[] { "scaled 6", "real 6" })]
    [InlineData(0.5f, false, new[] { "real 6", "scaled 12" })]
    [InlineData(1, true, new[] { "real 6" })]
    public void Scaled_seconds_follow_the_time_scale_and_stand_still_while_paused(float slowMotion, bool isPaused, string[] expected)
    {
        (clock.SlowMotion, clock.IsPaused) = (slowMotion, isPaused);
        async Task Note(string name, FrameWait wait)
        {
            await wait;
            seen.Add($"{name} {clock.FrameCount}");
        }
        // Begins to wait first, so it also comes first when both end in frame 6.
        Note("scaled", Wait.Seconds(0.099)).Forget();
        Note("real", Wait.RealSeconds(0.099)).Forget();

        for (var i = 0; i < 100; i++)
            Frame();

        Assert.Equal(expected, seen);
    }

    [Fact]
    public void A_completion_set_by_a_later_task_loses_no_frame()
    {
        var closed = new Completion();
        // Waits from the start, ahead of "transition". When that one sets the completion during
        // the run, the loop must come back to this flow in the same frame.
        Play("flow", async () => await closed);
        Play("transition", async () =>
        {
            await Wait.NextFrame();
            closed.Set();
        });

        Frame();

        Assert.Equal(["transition", "flow"], seen);
    }

    [Fact]
    public void A_completion_serves_every_waiter_and_counts_once()
    {
        var answer = new Completion<string>();
        for (var i = 0; i < 2; i++)
            Play("done", async () => seen.Add(await answer));

        // The first answer counts: TrySet refuses a second one quietly, and Set throws.
        Assert.True(answer.TrySet("yes"));
        Assert.False(answer.TrySet("no"));
        Assert.Throws<InvalidOperationException>(() => answer.Set("no"));
        Frame();

        // Each waiter runs to its end before the next goes on, so "yes" and "done" alternate.
        Assert.Equal(["yes", "done", "yes", "done"], seen);
    }

    [Fact]
    public void Failures_get_to_the_task_that_waits()
    {
        var ad = new Completion();
        var offer = new Completion();
        async Task Await(Completion completion) => await completion;
        async Task Ask(Func<bool> condition) => await Wait.Until(condition);
        var isGone = false;
        // The condition is false when first asked, so the task waits; it throws in the loop once
        // isGone is set.
        var (failed, cancelled, asked) = (Await(ad), Await(offer), Ask(() => isGone ? throw new KeyNotFoundException() : false));
        Play("other", async () => await Wait.NextFrame());

        ad.Fail(new TimeoutException());
        offer.Cancel();
        isGone = true;
        Frame();

        // A task wraps its failure in an AggregateException, so the real one is inside.
        Assert.IsType<TimeoutException>(failed.Exception!.InnerException);
        Assert.True(cancelled.IsCanceled);
        Assert.IsType<KeyNotFoundException>(asked.Exception!.InnerException);
        // The flow behind the failing ones still gets its turn.
        Assert.Equal(["other"], seen);
    }

    [Fact]
    public void The_failure_of_a_forgotten_task_is_logged_and_a_cancelled_one_is_silent()
    {
        using var log = new WrittenLog();
        // The wait makes the exception arise inside the loop, after Forget has been called.
        async Task Fail(Exception exception)
        {
            await Wait.NextFrame();
            throw exception;
        }
        Fail(new TimeoutException()).Forget();
        Fail(new OperationCanceledException()).Forget();

        Frame();

        Assert.IsType<TimeoutException>(Assert.Single(log.Lines).Exception);
    }

    [Fact]
    public void Even_a_task_that_was_simply_dropped_reports_its_failure()
    {
        using var log = new WrittenLog();
        // Nothing may hold the task any longer, because its failure is noticed only when the
        // finalizer finds that nobody looked at it.
        Drop();
        GC.Collect();
        GC.WaitForPendingFinalizers();

        // The finalizer works on a thread of its own; the entry is expected after the next frame.
        Frame();

        Assert.Contains("gone", Assert.Single(log.Lines).Exception!.ToString());

        // Inlined, the task could stay reachable from the test's own stack frame and survive the
        // collection.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static void Drop() => Task.FromException(new TimeoutException("gone"));
    }

    [Fact]
    public void Work_of_other_threads_comes_back_to_the_loop()
    {
        var thread = Environment.CurrentManagedThreadId;
        Play("loaded", async () =>
        {
            await Task.Run(() => Thread.Sleep(1));
            // If this failed, the exception would go to Forget and "loaded" would never be added,
            // so the test would fail after the 30 seconds.
            Assert.Equal(thread, Environment.CurrentManagedThreadId);
        });

        // SpinUntil calls the condition on this thread, so the frames run here while the other
        // thread works.
        SpinWait.SpinUntil(() =>
        {
            Frame();
            return seen.Count > 0;
        }, TimeSpan.FromSeconds(30));
        Assert.Equal(["loaded"], seen);
    }

    [Fact]
    public void What_still_waits_when_the_game_ends_never_goes_on()
    {
        Play("old", async () => await Wait.NextFrame());
        // The class disposes the same scope again after the test, so a second call must do no
        // harm.
        scope.Dispose();

        // Enters the same loop again: the old wait must not have survived in it.
        using var next = tasks.Enter();
        Frame();

        Assert.Empty(seen);
    }

    /// <summary>
    /// The flow runs inside this call up to its first real wait. The name is added only if the flow
    /// succeeds; a failure goes to Forget.
    /// </summary>
    void Play(string name, Func<Task> flow)
    {
        async Task Run()
        {
            await flow();
            seen.Add(name);
        }
        Run().Forget();
    }

    /// <summary>
    /// The order matters: the clock must have taken in the new time before the loop checks its
    /// waits.
    /// </summary>
    void Frame()
    {
        time.Step();
        clock.Advance();
        tasks.Run();
    }
}
