using System.Numerics;
using Engine.Desktop;
using Game.Domain.Units;
using Raylib_cs;

namespace Game.Tests.Campaign;

/// Keeps pictures of all introductions of the first chapter, in windows of every form. With another ALBUM_SEED the enemies come on other ways.
public sealed class IntroductionTests
{
    static readonly Vector2[] Windows = [new(360, 640), new(540, 960), new(1600, 900)];

    static readonly (int Mission, string Kind)[] News =
        [(2, "Runner"), (3, "Grenadier"), (5, "Bulwark"), (6, "Shield"), (8, "Marksman"), (9, "Medic"), (10, "Jumper"), (11, "Banner"), (15, "Gate_Captain")];

    [WindowFact]
    public void Every_new_kind_is_introduced_in_its_mission()
    {
        Directory.CreateDirectory(WindowFactAttribute.Folder!);
        var seed = int.Parse(Environment.GetEnvironmentVariable("ALBUM_SEED") ?? "1");
        foreach (var (mission, kind) in News)
        {
            using var game = new WholeGame(seed, "middle", screen: static preferences => new DesktopScreen("Hold the Street", preferences, Windows[0]));
            game.Host.DrawsOnlyPictures = true;
            foreach (var other in game.Get<UnitSpawnsModel>().Values.Where(other => other.Key != kind))
                game.Execute(new FinishUnitPreviewCommand(other.Key));
            game.EnterMission($"Mission_1_{mission}");
            new Bot(game).FightUntil(() => game.Reads("NEW_ENEMY"));
            game.Run(1);
            foreach (var size in Windows)
                TakePicture(game, size, $"{mission:00} {kind} {size.X}.png");
        }
    }

    static void TakePicture(WholeGame game, Vector2 size, string name)
    {
        Raylib.SetWindowSize((int)size.X, (int)size.Y);
        // What is drawn to takes the new size only after it was shown once.
        for (var i = 0; i < 2; i++)
        {
            game.Host.TakePicture(Path.Combine(WindowFactAttribute.Folder!, name));
            game.RunFrames(2);
        }
    }
}
