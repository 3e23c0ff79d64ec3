/*
 * Times drawn frames in the hub, in one mission for each street, and in a fight with many enemies.
 * Play runs a lead-in of 600 frames and then hands the same action to Measure, so a bot goes on
 * from where the lead-in left it. Measure prints two medians: the time that a frame took and the
 * processor time that the process used for it. The full fight comes last and begins in the street
 * that was entered last.
 */
using System.Diagnostics;
using System.Numerics;
using Engine.Desktop;
using Game.Domain.Definitions;
using Game.Domain.Locations;
using Game.Players;

namespace Benchmarks;

/// <summary>Missions in every street and every light, drawn in a window with the settings as installed. They are left out where there is no screen.</summary>
sealed class PictureBenchmarks : IBenchmarks
{
    const int Frames = 240;

    // By now enemies have come.
    const int FramesBefore = 600;

    public string Area => "Picture";

    public void Run(Report report)
    {
        // Only Linux is asked for a display; other systems go on to open the window.
        if (OperatingSystem.IsLinux() && string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY")))
            return;
        using var game = new WholeGame(preset: "late", screen: static () => new DesktopScreen("Hold the Street", preferences: null, new Vector2(540, 960)));
        game.Host.Screen.TargetFrameRate = 0;
        game.Run(2);
        Measure(report, game, "hub", static () => { });

        // Keeps the first mission of each scene, so a street that several missions share is played
        // once.
        var streets = game.Get<LocationsModel>().Values.Where(static mission => mission.Def.sceneType == SceneType.Location).DistinctBy(static mission => mission.Def.scenePath);
        game.SkipIntroductions();
        // The list is completed before the first mission is entered, so the loop doesn't walk
        // through the model while the game changes it.
        foreach (var mission in streets.ToArray())
        {
            game.EnterMission(mission.Key);
            Play(Path.GetFileName(mission.Def.scenePath), new Bot(game).Act);
        }
        Play("thirty enemies at once", new FullFight(game).Act);

        void Play(string place, Action act)
        {
            game.Host.DrawsOnlyPictures = true;
            for (var frame = 0; frame < FramesBefore; frame++)
            {
                act();
                game.Host.Frame();
            }
            game.Host.DrawsOnlyPictures = false;
            Measure(report, game, place, act);
        }
    }

    // Frames take longer on a busy machine, but the processor time that they need hardly changes.
    static void Measure(Report report, WholeGame game, string place, Action play)
    {
        game.RunFrames(10);
        var (times, work) = (new double[Frames], new double[Frames]);
        for (var frame = 0; frame < Frames; frame++)
        {
            play();
            // The clocks start after play, which keeps the work of the bot out. Processor time is
            // added up over all threads, so it can exceed the frame: four threads busy for 3 ms
            // count as 12 ms.
            var (start, before) = (Stopwatch.GetTimestamp(), Environment.CpuUsage.TotalTime);
            game.Host.Frame();
            times[frame] = Stopwatch.GetElapsedTime(start).TotalNanoseconds;
            work[frame] = (Environment.CpuUsage.TotalTime - before).TotalNanoseconds;
        }
        // Sorted apart from each other, so the two medians may belong to different frames.
        Array.Sort(times);
        Array.Sort(work);
        report.Print($"{place}, median frame", times[Frames / 2], "16 ms", 0);
        report.Print("  the work of all cores", work[Frames / 2], "", 0);
    }
}
