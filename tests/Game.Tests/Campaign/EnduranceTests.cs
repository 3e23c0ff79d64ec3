using Engine.Canvas;
using Engine.Scenes;
using Game.Domain.Definitions;
using Game.Domain.Heroes;
using Game.Domain.Tutorials;
using Game.ECS;
using Game.ECS.Components.Abilities;
using Game.ECS.Systems.Time;
using Velmora.Pools;
using Xunit.Abstractions;

namespace Game.Tests.Campaign;

public sealed class EnduranceTests(ITestOutputHelper output) : IDisposable
{
    const int Battles = 100;
    const int Missions = 9;
    const int TeamSize = 5;

    // By then every hero, enemy and screen has been seen, and what is kept for the next time is there.
    const int BattlesToWarmUp = 50;
    const int MostNewBytesOfABattle = 20_000;

    readonly WholeGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_hundred_battles_leave_nothing_behind_however_they_end()
    {
        Action[] endings = [Win, LeaveInACast, Lose, LeaveInSlowMotion, game.LeaveBattle];
        var heroKeys = game.Heroes.Values.Select(hero => hero.Key).ToArray();
        (int Entities, int Objects)? first = null;
        var (warmViews, warmBytes) = (0, 0L);
        game.Execute(new SkipTutorialCommand()); // lessons would wait for the player in the hub

        for (var battle = 1; battle <= Battles; battle++)
        {
            game.Recruit(Enumerable.Range(battle, TeamSize).Select(index => heroKeys[index % heroKeys.Length]));
            game.EnterMission($"Mission_1_{battle % Missions + 1}");
            Assert.Equal(1, game.Host.Clock.TimeScale);
            Play(seconds: 8);

            endings[battle % endings.Length]();
            // When the first mission is won last, the map's hero has to walk past all the others.
            game.RunUntil(() => game.Scene == SceneType.Hub && game.Sees("start"), seconds: 60);

            // Who is on the map differs from visit to visit, and goes with its systems.
            game.Host.Scenes.Root.GetInChildren<HubSimulationInstaller>()!.Object.Active = false;
            Assert.Empty(game.Errors);
            var left = (game.World.EntityCount, Count(game.Host.Scenes.Root));
            Assert.Equal(first ??= left, left);
            if (battle == BattlesToWarmUp)
                (warmViews, warmBytes) = (Count(game.Host.Canvas), GC.GetTotalMemory(forceFullCollection: true));
        }

        var growth = GC.GetTotalMemory(forceFullCollection: true) - warmBytes;
        output.WriteLine($"{first} entities and objects, {warmViews} elements; {warmBytes / 1000} kB, then {growth / 1000} kB more");
        // The card of another mission shows a few more or fewer enemies.
        Assert.InRange(Count(game.Host.Canvas), 1, warmViews + 30);
        Assert.InRange(growth, long.MinValue, (Battles - BattlesToWarmUp) * MostNewBytesOfABattle);
    }

    static int Count(SceneObject parent) => parent.Get<GameObjectPool.Pool>() == null ? 1 + parent.Children.Sum(Count) : 0;

    static int Count(Element parent) => 1 + parent.Children.Sum(Count);

    void Play(float seconds)
    {
        var (bot, end) = (new Bot(game), game.Host.Clock.Time + seconds);
        Charge();
        game.RunUntil(() => game.Host.Clock.Time >= end, beforeEachFrame: bot.Act);
        bot.Release();
    }

    void Charge()
    {
        foreach (var hero in game.Heroes.CurrentSessionPlayerTeam)
            game.Execute(new GainEnergyHeroCommand(hero.Guid, 1));
    }

    void Win()
    {
        game.Location.CurrentKillCount = game.Location.GlobalSpawnCount;
        game.Tap("leave");
    }

    void Lose()
    {
        game.DefeatSquad();
        game.Tap("close");
        game.Tap("leave");
    }

    void LeaveInACast()
    {
        var casters = game.World.Filter.With<AbilityOwnerCastMarker>().Build();
        Charge();
        game.RunUntil(() => !casters.IsEmpty, beforeEachFrame: new Bot(game).Act);
        game.EnterHub();
    }

    void LeaveInSlowMotion()
    {
        game.Get<SlowMotionSystem>().TurnOnSlowMotion(0.2f, duration: 5);
        game.Run(0.5f);
        game.LeaveBattle();
    }
}
