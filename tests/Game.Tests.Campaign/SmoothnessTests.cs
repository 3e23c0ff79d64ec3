/*
 * Guards against stutter by checking that running fights come to allocate nothing and that a
 * battle makes no new object pools. The first tests bring the game into a steady state and pass
 * CalmsDown a number of frames, with an action for them where the fight needs a hand. The last one
 * compares the pools before and after a whole fight.
 */
using System.Numerics;
using Engine.Ecs;
using Game.Domain;
using Game.Domain.MainMenu;
using Game.Domain.Units;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Units;
using Game.ECS.Requests.Units;
using Velmora.Pools;

namespace Game.Tests.Campaign;

public sealed class SmoothnessTests : IDisposable
{
    readonly WholeGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_steady_fight_allocates_nothing_in_the_world_and_the_interface()
    {
        // Long enough for everybody to shoot, hit and reload.
        Assert.True(game.CalmsDown(20 * game.Time.FramesPerSecond, new FullFight(game).Act));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Sentries_on_their_rounds_allocate_nothing_either()
    {
        game.EnterMission("Mission_1_4");
        // No action is passed, so the sentries are left to themselves. At 60 frames per second
        // this is 600 frames.
        Assert.True(game.CalmsDown(10 * game.Time.FramesPerSecond));
    }

    [Theory]
    [InlineData("Mission_1_4")] // a first shot that fells nobody raises the alarm
    [InlineData("Mission_1_6")] // smoke rises from the kilns
    [InlineData("Mission_1_7")]
    [InlineData("EndlessTowerUnitTypes1")]
    [InlineData("Special_Order_Helicopter")]
    public void A_fight_of_any_kind_that_nobody_wins_comes_to_allocate_nothing(string mission)
    {
        game.Switch(GameProperties.Booleans.PlayerImmortality, true);
        // With this much health no enemy dies, and the squad is immortal, so the fight stays the
        // same while it is measured. It is set before the mission is entered, so that its units
        // begin with it.
        foreach (var kind in game.Get<UnitsModel>().Values)
            kind.Def.baseMaxHealth = 1e30;
        game.EnterMission(mission);
        game.Get<MainMenuStateModel>().UnitIntroShown = true;
        if (game.Location.IsStealthPuzzle)
            game.Tap("scope");
        // The first 20 seconds are fought without measuring, so that whatever is made on first use
        // exists before CalmsDown begins.
        var (bot, begin) = (new Bot(game) { CastsSkills = false }, game.Host.Clock.Time + 20);
        bot.FightUntil(() => game.Host.Clock.Time > begin);

        Assert.True(game.CalmsDown(5 * game.Time.FramesPerSecond, bot.Act));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_boss_under_fire_allocates_nothing()
    {
        // Shooting is off, and the test itself deals 1 damage to every unit in each frame. That
        // keeps the hits even and leaves out the weapons.
        game.Switch(GameProperties.Booleans.DisableShooting, true);
        game.Switch(GameProperties.Booleans.PlayerImmortality, true);
        game.EnterMission("Special_Order_Helicopter");
        game.Get<MainMenuStateModel>().UnitIntroShown = true;
        var hero = game.World.Filter.With<HeroSelectedMarker>().Build().First();
        var enemies = game.World.Filter.With<UnitComponent>().Build();

        Assert.True(game.CalmsDown(3 * game.Time.FramesPerSecond, () =>
        {
            foreach (var enemy in enemies)
                game.World.Requests<UnitDamageRequest>().Publish(new(enemy, hero, Entity.Invalid, Entity.Invalid, 1, new Vector3(0, 1, 20), IsCritical: false));
        }));
    }

    [Theory]
    [InlineData("Mission_1_4")]
    [InlineData("Mission_1_9")]
    [InlineData("Special_Order_Helicopter")]
    [InlineData("EndlessTowerUnitTypes1")]
    public void All_that_a_battle_shows_has_its_pool_before_it_begins(string mission)
    {
        game.Recruit("HeroAssaultJohn", "Hero_Marta", "Hero_Girl_17", "Hero_Lolly_Quin", "Hero_Fuse");
        game.EnterMission(mission);
        // Taken after entering and before the first shot, since a pool that the loading makes is
        // allowed.
        var ready = PooledPrefabs();

        new Bot(game).Fight();

        // Compares by prefab address: with pools A and B before and A, B and C after, C remains
        // and fails the test.
        Assert.Empty(PooledPrefabs().Except(ready));
    }

    string[] PooledPrefabs() => [.. game.Host.Scenes.Track<GameObjectPool.Pool>().Select(pool => pool.Prefab.Address)];
}
