/*
 * Measures how long sounds take to get ready and what the mixer costs in a frame. Run starts a
 * bank, prints the waits for one sound and for all, and only then times frames with and without
 * new shots. The buffer and the shot counter belong to the object, so Play goes on from where the
 * last round stopped.
 */
using System.Diagnostics;
using System.Numerics;
using Engine.Assets;
using Engine.Audio;
using Engine.Scenes;

namespace Benchmarks;

public sealed class AudioBenchmarks : IBenchmarks
{
    const int Frames = 60;

    /// <summary>
    /// The division comes first: a rate of 48,000 would give 800 * 2 = 1,600 floats.
    /// </summary>
    readonly float[] frame = new float[SoundClip.Rate / 60 * 2];
    int number;

    public string Area => "Audio";

    public void Run(Report report)
    {
        var assets = new AssetStore(AssetStore.FindContent());
        var watch = Stopwatch.StartNew();
        using var bank = new SoundBank(assets);
        bank.Start();
        var begun = watch.ElapsedMilliseconds;
        Await(() => bank.Sounds["press"].Clips[0].IsReady);
        Console.WriteLine($"  first start: {begun} ms on the main thread, first sound after {watch.ElapsedMilliseconds} ms");
        Await(() => bank.IsComplete);
        Console.WriteLine($"  all {bank.Sounds.Count} sounds and the music after {watch.ElapsedMilliseconds} ms");

        var world = new SoundWorld(new SceneTree(), bank);
        report.Measure("a frame of fight with 15 voices", "80 us", Frames, () =>
        {
            for (var i = 0; i < Frames; i++)
                Play(world);
        });
        report.Measure("a silent frame", "10 us", Frames, () =>
        {
            for (var i = 0; i < Frames; i++)
                world.Mixer.Fill(frame);
        });
    }

    /// <summary>
    /// Blocks the calling thread until the condition holds, and throws after two minutes instead of
    /// hanging forever.
    /// </summary>
    static void Await(Func<bool> condition)
    {
        if (!SpinWait.SpinUntil(condition, TimeSpan.FromMinutes(2)))
            throw new TimeoutException("The sounds don't get ready");
    }

    // A shot lasts about half a second, its casing and its hit a little less.
    void Play(SoundWorld world)
    {
        // The place uses the counter before its increase, the checks use it afterwards: from 11, x
        // is -1, and 12 then plays a shot and a metal hit but no casing.
        var place = new Vector3(number % 5 - 2, 0, 4);
        if (++number % 4 == 0)
            world.PlayAt("ar_shot", place);
        if (number % 6 == 0)
            world.PlayAt("hit_metal", place with { Z = 20 });
        if (number % 9 == 0)
            world.PlayAt("casing_brass", place);
        world.Update(1 / 60f);
        world.Mixer.Fill(frame);
    }
}
