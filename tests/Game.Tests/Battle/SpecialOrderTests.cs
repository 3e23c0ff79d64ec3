/*
 * Fells a raid boss and checks that he revives stronger, with the location's level number counting
 * his returns. The constructor turns auto aim off, makes the player immortal, enters the order and
 * waits until the boss is among the alive units, so a test may use Boss at once. Fell then deals
 * the deadly blow, and the tests let the clock run and read the boss's model.
 */
using System.Numerics;
using Engine.Ecs;
using Game.Domain;
using Game.Domain.Units;
using Game.ECS.Components.Units;
using Game.ECS.Requests.Units;

namespace Game.Tests.Battle;

/// The fight against a boss who gets up again.
public sealed class SpecialOrderTests : IDisposable
{
    const string Order = "Special_Order_Helicopter";

    readonly WholeGame game = new(preset: "middle");

    public SpecialOrderTests()
    {
        game.Switch(GameProperties.Booleans.BotsAutoAim, false);
        game.Switch(GameProperties.Booleans.PlayerImmortality, true);
        game.EnterMission(Order);
        game.RunUntil(() => Boss != null);
    }

    AliveUnitModel? Boss => Array.Find(game.Get<AliveUnitsModel>().Values, static unit => unit.IsRaidBoss);

    Entity BossEntity => game.World.Filter.With<UnitIsRaidBossMarker>().Build().First();

    public void Dispose()
    {
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void The_boss_gets_up_a_second_after_each_fall_and_is_stronger_every_time()
    {
        var kind = game.Get<UnitsModel>().Get(Boss!.Key);
        for (var level = 1; level <= 3; level++)
        {
            var health = Boss.MaxHealth;
            Fell();
            Assert.True(kind.DefeatedAtLeastOnce);
            // The two checks bracket one second: after 0.9 s he still lies dead, after 1.1 s he is
            // up with full health.
            game.Run(0.9f);
            Assert.True(Boss.IsDead);
            game.Run(0.2f);
            Assert.Equal((level, Boss.MaxHealth), (game.Location.LevelNumber, Boss.CurrentHealth));
            Assert.True(Boss.MaxHealth > health);
        }
    }

    [Fact]
    public void Another_cure_for_the_dead_raises_the_boss_no_further()
    {
        Fell();
        // Both requests reach a boss who already lies dead and will rise by himself. The two
        // seconds outlast that, so a level of 1 means that three causes raised him once.
        game.World.Requests<UnitReviveRequest>().Publish(new UnitReviveRequest(BossEntity, 1));
        game.World.Requests<UnitReviveRequest>().Publish(new UnitReviveRequest(BossEntity, 1));
        game.Run(2);
        Assert.Equal(1, game.Location.LevelNumber);
    }

    void Fell()
    {
        // Publishing only queues the request, so frames must follow before the boss is dead.
        game.World.Requests<UnitDamageRequest>().Publish(new(BossEntity, Entity.Invalid, Entity.Invalid, Entity.Invalid, 1e30, Vector3.Zero));
        game.RunFrames(2);
    }
}
