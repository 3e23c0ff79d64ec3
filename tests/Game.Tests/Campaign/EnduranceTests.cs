using Engine.Audio;
using Engine.Canvas;
using Engine.Ecs;
using Engine.Scenes;
using Game.Domain.Definitions;
using Game.Domain.Heroes;
using Game.Domain.MainMenu;
using Game.Domain.Tutorials;
using Game.ECS;
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Input;
using Game.ECS.Components.Patrol;
using Game.ECS.Requests.Units;
using Game.ECS.Systems.Time;
using Velmora;
using Velmora.Pools;
using Xunit.Abstractions;

namespace Game.Tests.Campaign;

public sealed class EnduranceTests(ITestOutputHelper output) : IDisposable
{
    const int TeamSize = 5;
    const int MostNewBytesOfABattle = 20_000;

    // Their number has no divisor in common with that of the endings, so each place sees every end.
    static readonly string[] Places =
    [
        "Mission_1_2", "Mission_1_4", "Special_Order_Helicopter", "Mission_1_7", "EndlessTowerUnitTypes1", "Mission_1_9", "Special_Order_Tax_Collector",
        "EndlessTowerUnitTypes2",
    ];

    static readonly RequestChannel[] NoRequests = [];

    readonly WholeGame game = new();

    MainMenuStateModel Hud => game.Get<MainMenuStateModel>();

    IEnumerable<RequestChannel> Requests => typeof(UnitDamageRequest).Assembly.GetTypes()
        .Where(static type => type is { IsValueType: true, IsGenericType: false } && type.Name.EndsWith("Request")).Select(game.World.Requests);

    public void Dispose() => game.Dispose();

    [Fact]
    public void Battles_of_all_kinds_leave_nothing_behind_however_they_end()
    {
        Action[] endings = [game.WinBattle, LeaveInTheMiddle, game.LoseBattle, LeaveInSlowMotion, game.LeaveBattle];
        var heroKeys = game.Heroes.Values.Select(hero => hero.Key).ToArray();
        var round = Places.Length * endings.Length;
        (int Entities, int Objects)? first = null;
        var (warmViews, leastBytes) = (0, new[] { long.MaxValue, long.MaxValue });
        game.Execute(new SkipTutorialCommand()); // lessons would wait for the player in the hub
        game.SkipIntroductions();

        for (var battle = 1; battle <= 2 * round; battle++)
        {
            game.Recruit(Enumerable.Range(battle * TeamSize, TeamSize).Select(index => heroKeys[index % heroKeys.Length]));
            game.EnterMission(Places[battle % Places.Length]);
            Assert.Equal((1, true, true), (game.Host.Clock.TimeScale, Hud.HudIsVisible, game.World.Filter.With<InputBlockedMarker>().Build().IsEmpty));
            Play(seconds: 6);

            endings[battle % endings.Length]();
            ReturnToHub();

            Assert.Empty(game.Errors);
            Assert.Equal((1, true), (game.Host.Clock.TimeScale, Hud.HudIsVisible));
            Assert.Equal(NoRequests, Requests.Where(static channel => !channel.IsEmpty));

            // Who is on the map differs from visit to visit, and goes with its systems.
            game.Host.Scenes.Root.GetInChildren<HubSimulationInstaller>()!.Object.Active = false;
            var left = (game.World.EntityCount, Count(game.Host.Scenes.Root));
            Assert.Equal(first ??= left, left);
            // By the end of the first round every hero, enemy and screen has been seen, and what is kept for the next time is there.
            if (battle == round)
                warmViews = Count(game.Host.Canvas);
            // Buffers that the runtime keeps for a while come and go, so the least of some visits counts.
            if ((battle - 1) % round >= round - Places.Length)
                leastBytes[(battle - 1) / round] = Math.Min(leastBytes[(battle - 1) / round], GC.GetTotalMemory(forceFullCollection: true));
        }

        var growth = leastBytes[1] - leastBytes[0];
        output.WriteLine($"{first} entities and objects, {warmViews} elements; {leastBytes[0] / 1000} kB, then {growth / 1000} kB more");
        // The card of another mission shows a few more or fewer enemies.
        Assert.InRange(Count(game.Host.Canvas), 1, warmViews + 30);
        Assert.InRange(growth, long.MinValue, round * MostNewBytesOfABattle);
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

    // While the hero is on his way, a bullet is followed, a boss lies there, or a skill is cast.
    void LeaveInTheMiddle()
    {
        if (game.Scene == SceneType.Stealth)
            game.FellEnemies(game.World.Filter.With<UnitFromCurrentPatrolZoneMarker>().Build());
        else if (game.Scene == SceneType.StealthPuzzle)
            new Sniper(game) { LeastHits = 1 }.FireOnce();
        else if (game.Scene == SceneType.SpecialOrders)
            game.FellEnemies();
        else
            Cast();
        game.Run(0.5f);
        game.LeaveBattle();
    }

    void Cast()
    {
        var casters = game.World.Filter.With<HeroComponent>().With<AbilityOwnerCastMarker>().Build();
        Charge();
        new Bot(game).FightUntil(() => !casters.IsEmpty, longestSeconds: 30);
    }

    void LeaveInSlowMotion()
    {
        game.Get<SlowMotionSystem>().TurnOnSlowMotion(0.2f, duration: 5);
        game.Run(0.5f);
        game.LeaveBattle();
    }

    // Through the result, if there is one, to the map or to the page that the battle belongs to.
    void ReturnToHub()
    {
        game.RunUntil(() => game.Scene == SceneType.Hub && (game.Sees("start") || game.Sees("return")) && App.ExecutingFlow == null, seconds: 60, () =>
        {
            if (Array.Find(["close", "leave"], game.Sees) is { } way)
                game.Tap(way);
        });
        game.RunUntil(() => Enum.GetValues<SoundGroup>().All(group => game.Host.Sounds.GetVolume(group) == 1), seconds: 8); // music takes its time
    }
}
