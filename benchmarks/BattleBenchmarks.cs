using System.Diagnostics;
using System.Numerics;
using Engine.Ecs;
using Game.Domain.Units;
using Game.ECS.Components.Locations;
using Game.ECS.Components.Projectiles;
using Game.ECS.Components.Units;
using Game.ECS.Requests.Units;
using Game.ECS.Systems.Projectiles;
using Game.Tests;
using Velmora;

namespace Benchmarks;

/// Whole frames of the real game without a window: world, flows and interface together.
sealed class BattleBenchmarks : IBenchmarks
{
    const int FramesPerSecond = 60;

    public string Area => "Battle";

    public void Run(Report report)
    {
        MeasureFullFight(report);
        MeasureMission(report);
    }

    static void MeasureFullFight(Report report)
    {
        using var game = new WholeGame();
        game.Recruit("HeroAssaultJohn", "Hero_Marta", "Hero_Girl_17", "Hero_Lolly_Quin", "Hero_Fuse");
        foreach (var kind in game.Get<UnitsModel>().Values)
            (kind.Def.baseMaxHealth, kind.Def.baseDamage) = (1e6, 0.01);
        game.EnterMission("Mission_1_1");
        var fight = new FullFight(game);

        // Pools fill up, and the runtime compiles well what runs often.
        Measure(game, fight.Act, seconds: 120);
        var root = App.Current.UserDataService.Root;
        var (commands, updates) = (root.TransactionVersion, game.Boot.UpdateCount);
        const int Seconds = 60;
        var (times, bytes) = Measure(game, fight.Act, Seconds);

        report.Print("5 heroes, 30 enemies, 200 projectiles: median frame", times[times.Length / 2], "", bytes);
        report.Print("the same, 99th percentile", times[times.Length * 99 / 100], "2 ms", bytes);
        report.Count("commands a second", (root.TransactionVersion - commands) / (double)Seconds);
        report.Count("update flows a second", (game.Boot.UpdateCount - updates) / (double)Seconds);
        report.Count("errors", game.Errors.Count);
    }

    // The code is warm by now, but this game's pools and screens are as new as a player finds them.
    static void MeasureMission(Report report)
    {
        using var game = new WholeGame();
        game.EnterMission("Mission_1_4");
        var (times, bytes) = Measure(game, new Bot(game).Act, seconds: 40);
        report.Print("mission 4 with spawns, deaths and skills, 99th percentile", times[times.Length * 99 / 100], "2 ms", bytes);
        report.Print("the same, slowest frame", times[^1], "16 ms", bytes);
    }

    /// The times of all frames, sorted, and the bytes that one allocates. The player's own work does not count.
    static (double[] Nanoseconds, double Bytes) Measure(WholeGame game, Action play, int seconds)
    {
        var times = new double[seconds * FramesPerSecond];
        var bytes = 0L;
        for (var frame = 0; frame < times.Length; frame++)
        {
            play();
            var (allocated, start) = (GC.GetAllocatedBytesForCurrentThread(), Stopwatch.GetTimestamp());
            game.Host.Frame();
            times[frame] = Stopwatch.GetElapsedTime(start).TotalNanoseconds;
            bytes += GC.GetAllocatedBytesForCurrentThread() - allocated;
        }
        Array.Sort(times);
        return (times, bytes / (double)times.Length);
    }

    /// A fight that stays at its height: everybody shoots and is hit, and nobody falls.
    sealed class FullFight
    {
        const int Enemies = 30;
        const int Projectiles = 200;
        static readonly string[] Kinds = ["Desert_1_Unit_1", "Desert_1_Shield", "Desert_1_Unit_1", "Desert_1_Marksman", "Desert_1_Grenadier"];

        readonly WholeGame game;
        readonly Bot bot;
        readonly Filter enemies;
        readonly Filter projectiles;

        public FullFight(WholeGame game)
        {
            this.game = game;
            bot = new Bot(game) { CastsSkills = false };
            enemies = game.World.Filter.With<UnitComponent>().Build();
            projectiles = game.World.Filter.With<ProjectileComponent>().Build();

            game.Location.CurrentSpawnCount = game.Location.GlobalSpawnCount;
            var spots = game.World.Store<ShootSpotComponent>();
            Entity[] onTheGround = [.. game.World.Filter.With<ShootSpotComponent>().Build()];
            onTheGround = Array.FindAll(onTheGround, spot => !spots.Get(spot).flying);
            for (var i = enemies.Count; i < Enemies; i++)
            {
                var spot = onTheGround[i % onTheGround.Length];
                game.World.Requests<UnitSpawnRequest>().Publish(new(Kinds[i % Kinds.Length], spots.Get(spot).root.Position, Quaternion.Identity, spot, Grounded: true));
            }
        }

        public void Act()
        {
            bot.Act();

            // Even thirty guns keep far fewer in the air.
            for (var i = projectiles.Count; i < Projectiles; i++)
                game.Get<ProjectileSpawnSystem>().Spawn("Unit_Bullet", enemies[i % enemies.Count], new Vector3(i % 7 - 3, 1.2f, 20 + i % 20), new Vector3(i % 9 - 4, 0, -4));
        }
    }
}
