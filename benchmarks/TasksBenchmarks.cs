/*
 * Measures frames in which 1,000 endless tasks sit on one task loop. Run gives the same setup two
 * different waits, and each frame is driven by hand through the time, the clock and then the loop.
 */
using Engine.Hosting;
using Engine.Tasks;

namespace Benchmarks;

sealed class TasksBenchmarks : IBenchmarks
{
    public string Area => "Tasks";

    public void Run(Report report)
    {
        Measure(report, "a frame in which 1,000 tasks wait", "20 us", static () => Wait.Seconds(1e9));
        Measure(report, "a frame in which 1,000 tasks go on and wait again", "100 us", static () => Wait.NextFrame());
    }

    static void Measure(Report report, string name, string aim, Func<FrameWait> wait)
    {
        var time = new SteppedTime();
        var clock = new Clock(time);
        var tasks = new TaskLoop(clock);
        using var scope = tasks.Enter();
        for (var i = 0; i < 1000; i++)
            WaitForever(wait).Forget();

        // One call runs ten frames, which is the count handed to Measure.
        report.Measure(name, aim, 10, () =>
        {
            for (var i = 0; i < 10; i++)
            {
                time.Step();
                clock.Advance();
                tasks.Run();
            }
        });
    }

    static async Task WaitForever(Func<FrameWait> wait)
    {
        while (true)
            await wait();
    }
}
