using System.Numerics;
using Engine.Ecs;
using Game.Domain.Units;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Locations;
using Game.ECS.Components.Projectiles;
using Game.ECS.Components.Units;
using Game.ECS.Requests.Units;
using Game.ECS.Systems.Projectiles;

namespace Game.Players;

/// <summary>A fight that stays at its height: five heroes and thirty enemies shoot and are hit, and nobody falls.</summary>
public sealed class FullFight
{
    const int Enemies = 30;
    const int Projectiles = 200;
    static readonly string[] Kinds = ["Desert_1_Unit_1", "Desert_1_Shield", "Desert_1_Unit_1", "Desert_1_Marksman", "Desert_1_Grenadier"];

    readonly WholeGame game;
    readonly Bot bot;
    readonly Filter enemies;
    readonly Filter projectiles;

    public FullFight(WholeGame game, string mission = "Mission_1_1")
    {
        this.game = game;
        game.Recruit("HeroAssaultJohn", "Hero_Marta", "Hero_Girl_17", "Hero_Lolly_Quin", "Hero_Fuse");
        foreach (var kind in game.Get<UnitsModel>().Values)
            (kind.Def.baseMaxHealth, kind.Def.baseDamage) = (1e6, 0.01);
        game.EnterMission(mission);
        bot = new Bot(game) { CastsSkills = false };
        enemies = game.World.Filter.With<UnitComponent>().Build();
        projectiles = game.World.Filter.With<ProjectileComponent>().Build();
        CallEnemies();
        HitEverybody();
    }

    /// <summary>Comes before each frame.</summary>
    public void Act()
    {
        bot.Act();

        // Even thirty guns keep far fewer in the air.
        for (var i = projectiles.Count; i < Projectiles; i++)
            game.Get<ProjectileSpawnSystem>().Spawn("Unit_Bullet", enemies[i % enemies.Count], new Vector3(i % 7 - 3, 1.2f, 20 + i % 20), new Vector3(i % 9 - 4, 0, -4));
    }

    void CallEnemies()
    {
        game.Location.CurrentSpawnCount = game.Location.GlobalSpawnCount;
        var spots = game.World.Store<ShootSpotComponent>();
        Entity[] onTheGround = [.. game.World.Filter.With<ShootSpotComponent>().Build()];
        onTheGround = Array.FindAll(onTheGround, spot => !spots.Get(spot).flying);
        for (var i = enemies.Count; i < Enemies; i++)
        {
            var spot = onTheGround[i % onTheGround.Length];
            game.World.Requests<UnitSpawnRequest>().Publish(new(Kinds[i % Kinds.Length], spots.Get(spot).root.Position, Quaternion.Identity, spot, Grounded: true));
        }
        game.RunUntil(() => enemies.Count == Enemies);
    }

    // An enemy's defence against a hero is computed at the hero's first hit. That cost belongs to the enemy's arrival, not to the fight.
    void HitEverybody()
    {
        foreach (var hero in game.World.Filter.With<HeroComponent>().Build())
            foreach (var enemy in enemies)
                foreach (var isCritical in new[] { false, true })
                    game.World.Requests<UnitDamageRequest>().Publish(new(enemy, hero, Entity.Invalid, Entity.Invalid, 1, new Vector3(0, 1, 20), isCritical));
    }
}
