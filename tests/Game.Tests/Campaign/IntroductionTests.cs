using System.Numerics;
using Game.Domain;
using Velmora.GameProperties;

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
            foreach (var size in Windows)
            {
                using var game = WholeGame.InWindow(size, seed, "middle");
                game.SkipIntroductions(except: kind);
                // A squad this strong fells some kinds in their doorway, and a weaker one would not live long enough for others.
                game.Execute(new SetFloatGamePropertyCommand(GameProperties.Float.DamageToUnitsMultiplier, 0.4f));
                game.Switch(GameProperties.Booleans.PlayerImmortality, true);
                game.EnterMission($"Mission_1_{mission}");
                new Bot(game).FightUntil(() => game.Reads("NEW_ENEMY"));
                game.Run(1);
                game.Host.TakePicture(Path.Combine(WindowFactAttribute.Folder!, $"{mission:00} {kind} {size.X}.png"));
                game.RunFrames(1);
            }
    }
}
