using System.Numerics;
using Game.Domain;
using Velmora.GameProperties;

namespace Game.Tests.Campaign;

/// <summary>Keeps pictures of all introductions of the campaign, in windows of every form.
/// ALBUM_KIND names a single one. With another ALBUM_SEED the enemies come on other ways.</summary>
public sealed class IntroductionTests
{
    static readonly Vector2[] Windows = [new(360, 640), new(540, 960), new(1600, 900)];

    static readonly (int Chapter, int Mission, string Kind)[] News =
    [
        (1, 2, "Runner"), (1, 3, "Grenadier"), (1, 5, "Bulwark"), (1, 6, "Shield"), (1, 8, "Marksman"), (1, 9, "Medic"), (1, 10, "Jumper"),
        (1, 11, "Banner"), (1, 15, "Gate_Captain"),
        (2, 5, "Gun_Cart"), (2, 15, "Harbour_Master"),
        (3, 2, "Veteran"), (3, 5, "Quartermaster"), (3, 15, "Signal_Captain"),
        (4, 4, "Bugler"), (4, 15, "Well_Warden"),
        (5, 4, "Conjurer"), (5, 15, "Ringmaster"),
        (6, 1, "Honour_Guard"), (6, 15, "Marshal"),
    ];

    [WindowFact]
    public void Every_new_kind_is_introduced_in_its_mission()
    {
        Directory.CreateDirectory(WindowFactAttribute.Folder!);
        var seed = int.Parse(Environment.GetEnvironmentVariable("ALBUM_SEED") ?? "1");
        var wanted = Environment.GetEnvironmentVariable("ALBUM_KIND");
        foreach (var (chapter, mission, kind) in News.Where(each => wanted is null || each.Kind == wanted))
            foreach (var size in Windows)
            {
                using var game = WholeGame.InWindow(size, seed, "middle");
                game.SkipIntroductions(except: kind);
                // A squad this strong fells some kinds in their doorway, and a weaker one would not live long enough for others.
                game.Execute(new SetFloatGamePropertyCommand(GameProperties.Float.DamageToUnitsMultiplier, 0.4f));
                game.Switch(GameProperties.Booleans.PlayerImmortality, true);
                game.EnterMission($"Mission_{chapter}_{mission}");
                // The kind comes next, however late in the mission it would come.
                game.Location.CurrentSpawnCount = game.Location.Def.spawns[kind];
                new Bot(game).FightUntil(() => game.Reads("NEW_ENEMY"));
                game.Run(1);
                game.Host.TakePicture(Path.Combine(WindowFactAttribute.Folder!, $"{chapter}-{mission:00} {kind} {size.X}.png"));
                game.RunFrames(1);
            }
    }
}
