using System.Diagnostics;
using Engine.Audio;
using Game.Domain.Definitions;
using Game.Domain.Heroes;
using Game.Domain.Items;
using Game.Domain.Locations;
using Game.Domain.MainMenu;
using Game.Domain.Tutorials;
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Input;
using Game.ECS.Components.Patrol;
using Game.ECS.Systems.Time;
using Velmora;

namespace Game.Tests.Robustness;

public sealed class EnduranceTests(ITestOutputHelper output) : IDisposable
{
    const int TeamSize = 5;
    const int MostNewBytesOfABattle = 20_000;

    // Prefabs and pools of enemies who come late, as most bosses do, are kept for the next time too.
    const int MostBytesOfLatecomers = 20_000_000;

    // Their number has no divisor in common with that of the endings, so each place sees every end.
    static readonly string[] Places =
    [
        "Mission_1_2", "Mission_1_4", "Special_Order_Helicopter", "Mission_1_7", "EndlessTowerUnitTypes1", "Mission_1_9", "Special_Order_Tax_Collector",
        "EndlessTowerUnitTypes2",
    ];

    public static TheoryData<int> Battles => [.. (Environment.GetEnvironmentVariable("BATTLES") ?? "1000").Split(' ').Select(int.Parse)];

    readonly WholeGame game = new();
    readonly List<string> crowded = [];

    Action[] Endings => [game.WinBattle, LeaveInTheMiddle, game.LoseBattle, LeaveInSlowMotion, Leave];

    MainMenuStateModel Hud => game.Get<MainMenuStateModel>();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Battles_of_all_kinds_leave_nothing_behind_however_they_end()
    {
        var census = new Census(game);
        var heroKeys = game.Heroes.Values.Select(hero => hero.Key).ToArray();
        var round = Places.Length * Endings.Length;
        (int Entities, int Objects)? first = null;
        var (warmViews, leastBytes) = (0, new[] { long.MaxValue, long.MaxValue, long.MaxValue });
        game.Execute(new SkipTutorialCommand()); // lessons would wait for the player in the hub
        game.SkipIntroductions();

        for (var battle = 1; battle <= leastBytes.Length * round; battle++)
        {
            game.Recruit(Enumerable.Range(battle * TeamSize, TeamSize).Select(index => heroKeys[index % heroKeys.Length]));
            game.EnterMission(Places[battle % Places.Length]);
            Assert.Equal((1, true, true), (game.Host.Clock.TimeScale, Hud.HudIsVisible, game.World.Filter.With<InputBlockedMarker>().Build().IsEmpty));
            Play(seconds: 6);

            Endings[battle % Endings.Length]();
            ReturnToHub();

            Assert.Empty(game.Errors);
            Assert.Equal((1, true), (game.Host.Clock.TimeScale, Hud.HudIsVisible));
            Assert.Empty(census.Requests);

            census.ClearMap();
            var left = (census.Entities, census.Objects);
            Assert.Equal(first ??= left, left);
            // By the end of the first round every hero, enemy and screen has been seen, and what is kept for the next time is there.
            if (battle == round)
                warmViews = census.Elements;
            // Buffers that the runtime keeps for a while come and go, so the least of some visits counts.
            if ((battle - 1) % round >= round - Places.Length)
                leastBytes[(battle - 1) / round] = Math.Min(leastBytes[(battle - 1) / round], GC.GetTotalMemory(forceFullCollection: true));
        }

        // Buffers grow by leaps, for the last time somewhere in the second round.
        var growth = leastBytes[2] - leastBytes[1];
        output.WriteLine($"{first} entities and objects, {warmViews} elements; {leastBytes[1] / 1000} kB, then {growth / 1000} kB more");
        // The card of another mission shows a few more or fewer enemies.
        Assert.InRange(census.Elements, 1, warmViews + 30);
        Assert.InRange(growth, long.MinValue, round * MostNewBytesOfABattle);
    }

    /// <summary>In all places of the game, with something to look at in the hub after each. It takes minutes, so it is played only when BATTLES says how many, as in "1000".</summary>
    [LongTheory("BATTLES")]
    [MemberData(nameof(Battles))]
    public void After_a_thousand_battles_the_game_is_as_light_as_before_and_nothing_is_lost(int battles)
    {
        game.Relaunch(static data => PreparedGames.Install("late", data));
        game.Arrive();
        game.Execute(new SkipTutorialCommand());
        game.SkipIntroductions();
        string[] places = [.. game.Get<LocationsModel>().Values.Select(static place => place.Key)];
        string[] heroes = [.. game.Heroes.Values.Select(static hero => hero.Key)];
        var random = new Random(battles);
        var watch = Stopwatch.StartNew();
        var rounds = new List<(int Entities, int Objects, int Elements, long Bytes)>();

        for (var battle = 0; battle < battles; battle++)
        {
            if (battle % places.Length == 0)
                CountAll(battle);
            var before = new Possessions(game);
            random.Shuffle(heroes);
            game.Recruit(heroes[..TeamSize]);
            game.EnterMission(places[battle % places.Length]);
            Play(random.Next(1, 12));
            random.GetItems([.. Endings, FightOn], 1)[0]();
            ReturnToHub();
            LookAround(random);

            Assert.True(game.Errors.Count == 0, $"After battle {battle} in {places[battle % places.Length]}: {game.Errors.FirstOrDefault()}");
            Assert.Empty(new Census(game).Requests);
            new Possessions(game).AssertNothingIsLostSince(before);
        }
        CountAll(battles);
        crowded.ForEach(output.WriteLine);

        // In the first round most is met that there is.
        var (warm, last) = (rounds[Math.Min(1, rounds.Count - 1)], rounds[^1]);
        Assert.Equal((warm.Entities, warm.Objects), (last.Entities, last.Objects));
        Assert.InRange(last.Elements, 1, warm.Elements + 30);
        Assert.InRange(last.Bytes - warm.Bytes, long.MinValue, MostBytesOfLatecomers + battles * MostNewBytesOfABattle / 2);
        Assert.Empty(crowded);

        // The street of the last battle stays in memory until the next one, so it has to be the same each time.
        void CountAll(int battle)
        {
            game.EnterMission(places[0]);
            game.EnterHub();
            game.Run(1);
            var census = new Census(game);
            census.ClearMap();
            rounds.Add((census.Entities, census.Objects, census.Elements, GC.GetTotalMemory(forceFullCollection: true)));
            output.WriteLine(
                $"{battle,4} battles, {game.Host.Clock.FrameCount,8} frames, {watch.Elapsed.TotalMinutes,4:0.0} min: {census.Entities} entities, {census.Objects} objects, " +
                $"{census.Elements} elements, {rounds[^1].Bytes / 1_000_000f,5:0.0} MB, {Environment.WorkingSet / 1_000_000} MB of the process, " +
                $"{game.Get<ReceivedItemsModel>().Values.Count} items");
            game.EnterHub();
        }
    }

    void Play(float seconds)
    {
        var (bot, watch, end) = (new Bot(game), new CrowdWatch(game), game.Host.Clock.Time + seconds);
        Charge();
        game.RunUntil(() => game.Host.Clock.Time >= end, seconds: 10 + 10 * seconds, () =>
        {
            bot.Act();
            watch.Look();
        });
        bot.Release();
        crowded.AddRange(watch.Found);
    }

    // Lets the boss come next, and fights long enough for the boss to call helpers, perhaps to the end.
    void FightOn()
    {
        if (game.Location.Def is var place && place.bossOrder < place.spawnCount)
            game.Location.CurrentSpawnCount = Math.Max(game.Location.CurrentSpawnCount, place.bossOrder);
        Play(seconds: 60);
        Leave();
    }

    void LookAround(Random random)
    {
        var screens = new HubScreens(game);
        screens.Open(random.GetItems([.. HubScreens.All], 1)[0]);
        game.Run(1);
        screens.LeaveAll();
        game.RunUntil(static () => App.ExecutingFlow == null && HubScreens.IsHubFree);
    }

    void Charge()
    {
        foreach (var hero in game.Heroes.CurrentSessionPlayerTeam)
            game.Execute(new GainEnergyHeroCommand(hero.Guid, 1));
    }

    // A strong squad may have won by itself meanwhile, or in this very moment.
    void Leave()
    {
        game.RunUntil(() => game.Sees("pause") || game.Sees("close") || game.Sees("leave"));
        if (game.Sees("pause") && !new Bot(game).IsWon && !game.Heroes.IsSessionTeamDead)
            game.LeaveBattle();
    }

    // While the hero is on the way, a bullet is followed, a boss lies there, or a skill is cast.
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
        Leave();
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
        Leave();
    }

    // Through the result, if there is one, to the map or to the page that the battle belongs to.
    void ReturnToHub()
    {
        game.RunUntil(() => game.Scene == SceneType.Hub && (game.Sees("start") || game.Sees("return") || game.Reads("ROAD_FREE")) && App.ExecutingFlow == null,
            seconds: 60, () => game.TapIfSeen("close", "leave", "Continue"));
        game.RunUntil(() => Enum.GetValues<SoundGroup>().All(group => game.Host.Sounds.GetVolume(group) == 1), seconds: 8); // music takes its time
    }
}
