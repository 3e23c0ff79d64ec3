using System.Numerics;
using Game.Domain;
using Game.Domain.Locations;
using Game.Domain.Units;
using Velmora.GameProperties;

namespace Game.Tests.Campaign;

/// <summary>Keeps pictures of all introductions of the campaign, in windows of every form.
/// ALBUM_KIND names a single one. With another ALBUM_SEED the enemies come on other ways.</summary>
public sealed class IntroductionTests
{
    static readonly Vector2[] Windows = [new(360, 640), new(540, 960), new(1600, 900)];

    [WindowFact]
    public void Every_new_kind_is_introduced_in_its_mission()
    {
        Directory.CreateDirectory(WindowFactAttribute.Folder!);
        var seed = int.Parse(Environment.GetEnvironmentVariable("ALBUM_SEED") ?? "1");
        var wanted = Environment.GetEnvironmentVariable("ALBUM_KIND");
        var news = FindNews().Where(each => wanted is null || each.Kind == wanted).ToArray();
        Assert.True(news.Length > 0, $"No mission introduces a group '{wanted}'");
        foreach (var (mission, kind) in news)
            foreach (var size in Windows)
            {
                using var game = WholeGame.InWindow(size, seed, "middle");
                game.SkipIntroductions(except: kind);
                // A squad this strong fells some kinds in their doorway, and a weaker one would not live long enough for others.
                game.Execute(new SetFloatGamePropertyCommand(GameProperties.Float.DamageToUnitsMultiplier, 0.4f));
                game.Switch(GameProperties.Booleans.PlayerImmortality, true);
                game.EnterMission(mission);
                // The kind comes next, however late in the mission it would come.
                game.Location.CurrentSpawnCount = game.Location.Def.spawns[kind];
                new Bot(game).FightUntil(() => game.Reads("NEW_ENEMY"));
                game.Run(1);
                game.Host.TakePicture(Path.Combine(WindowFactAttribute.Folder!, $"{mission} {kind} {size.X}.png"));
                game.RunFrames(1);
            }
    }

    // Where the player meets each kind for the first time.
    static (string Mission, string Kind)[] FindNews()
    {
        using var game = new WholeGame();
        var kinds = game.Get<UnitSpawnsModel>();
        var missions = game.Get<LocationsModel>().Values.Where(static mission => mission.IsRegularMission).OrderBy(static mission => mission.LevelNumber);
        return [.. missions
            .SelectMany(mission => mission.Def.spawns.Keys, static (mission, kind) => (mission.Key, Kind: kind))
            .Where(news => kinds.TryGet(news.Kind, out var group) && group.Def.showIntro)
            .DistinctBy(static news => news.Kind)];
    }
}
