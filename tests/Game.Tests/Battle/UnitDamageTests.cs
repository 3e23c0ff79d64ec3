/*
 * Checks what damage, healing and revival do to an enemy's health, its looks and the kill count.
 * Each test spawns enemies on a quiet street, publishes requests through it and reads the models,
 * or the events of the current frame. Street.Publish plays one frame itself; tests that read
 * events play more, since these show up after the frame that serves the request. Changes to a
 * kind's row are made before its enemy is spawned.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Ecs;
using Game.ECS.Components.Destructibles;
using Game.ECS.Components.Effects;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Units;
using Game.ECS.Events.Heroes;
using Game.ECS.Events.Units;
using Game.ECS.Requests.Units;
using Xunit;
using static Game.Tests.Battle.QuietStreet;

namespace Game.Tests.Battle;

public sealed class UnitDamageTests : IDisposable
{
    const string Shield = "Desert_1_Shield";

    readonly QuietStreet street = new();

    public void Dispose() => street.Dispose();

    WholeGame Game => street.Game;

    [Fact]
    public void Defence_weak_spots_and_barrels_decide_what_a_hit_takes()
    {
        // Defence is subtracted whole, but may take no more than 60% of a hit. With a defence of
        // 10, a hit of 30 loses 10 and takes 20; a hit of 5 would lose all, but the cap lets it
        // lose only 3, so it takes 5 * 0.4 = 2. A critical hit is multiplied first: 10 * 4 - 10 =
        // 30.
        var kind = street.Kind(Shield);
        (kind.maxDefencePercent, kind.criticalPointMultiplier) = (0.6, 4);
        var unit = street.Spawn(Shield);
        var model = street.Model(unit);
        var (health, defence) = (model.MaxHealth.ToDoubleUnsafe(), model.Defence.ToDoubleUnsafe());
        var barrel = Game.World.CreateEntity();
        (UnitDamageRequest Hit, double Taken)[] cases =
        [
            (Hit(unit, 3 * defence), 2 * defence),
            (Hit(unit, defence / 2), defence / 2 * 0.4),
            (Hit(unit, defence) with { IgnoreDefence = true }, defence),
            (Hit(unit, defence) with { IsCritical = true }, 3 * defence),
            (Hit(unit, 50) with { DestructibleId = barrel }, health / 2),
        ];
        // What marks the barrel as explosive is this component, which must be there before the
        // first publish. A hit that names it takes half of the full health, whatever its own
        // damage of 50.
        Game.World.Store<ExplosiveComponent>().Add(barrel);

        Assert.True(defence > 0);
        foreach (var (hit, taken) in cases)
        {
            // Each case starts from full health, otherwise the hits would add up and a later one
            // could be cut short by death.
            model.CurrentHealth = health;
            street.Publish(hit);
            Assert.Equal(taken, health - model.CurrentHealth.ToDoubleUnsafe(), tolerance: 0.01);
        }
    }

    [Fact]
    public void Armour_of_more_than_everything_does_not_turn_hits_into_healing()
    {
        // At 150 percent, a hit of 40 would lose 60 and come out as -20, which must count as no
        // damage.
        street.Kind(Trooper).baseDecreaseDamagePercent = 150;
        var unit = street.Spawn();

        street.Publish(Hit(unit, 40));

        Assert.Equal(street.Model(unit).MaxHealth, street.Model(unit).CurrentHealth);
    }

    [Fact]
    public void An_enemy_dies_once_and_the_hero_is_credited_with_no_more_than_it_had()
    {
        var (unit, hero) = (street.Spawn(), street.Heroes[0]);
        var health = street.Model(unit).MaxHealth;
        var shot = Hit(unit, 5000) with { HeroDealerId = hero };

        // Both shots are served in the same frame. The first is lethal, so the second must bring
        // no event, credit or kill of its own.
        street.Publish(shot, shot);
        Game.RunFrames(1);

        var hit = Assert.Single(Game.World.Events<UnitDamagedEvent>().Current.ToArray());
        // Amount is cut to the health that was left, while AmountWithoutMaxClamp keeps the full
        // 5000.
        Assert.Equal((health, 5000, true), (hit.Amount, hit.AmountWithoutMaxClamp.ToDoubleUnsafe(), hit.IsLethal));
        Assert.Equal(hero, Assert.Single(Game.World.Events<UnitDiedEvent>().Current.ToArray()).LastDamageDealerId);
        Assert.Equal((health, 1), (street.Get<HeroComponent>(hero).model.TotalDamage, Game.Location.CurrentKillCount));
    }

    [Fact]
    public void A_runner_takes_those_near_it_along_each_with_one_hit_and_through_cover()
    {
        // The runner stands 2.2 in front of the first hero, with one enemy 1 away from it and
        // another 6 away, so the blast must reach the hero and the near one but not the far one.
        var place = street.Get<PositionComponent>(street.Heroes[0]).position + new Vector3(0, 0, 2.2f);
        var (near, far) = (street.Spawn(x: place.X, z: place.Z + 1), street.Spawn(x: place.X, z: place.Z + 6));
        var runner = street.Spawn("Desert_1_Runner", place.X, place.Z);
        var blast = street.Model(runner).Damage;

        street.Kill(runner);
        Game.RunFrames(2);

        // Exactly one blast is missing; a second hit from the same explosion would fail here.
        Assert.Equal(street.Model(near).MaxHealth - blast, street.Model(near).CurrentHealth);
        Assert.Equal(street.Model(far).MaxHealth, street.Model(far).CurrentHealth);
        Assert.False(Assert.Single(Game.World.Events<HeroDamagedEvent>().Current.ToArray(), hit => hit.HeroId == street.Heroes[0]).IsCovered);
    }

    [Fact]
    public void A_heal_stops_at_full_health_and_leaves_the_dead_alone()
    {
        var (hurt, dead) = (street.Spawn(), street.Spawn(x: 2));
        street.Publish(Hit(hurt, 10), Hit(dead, 1e9));

        // The 0.5 is a share of maximum health, far more than the hit of 10 took, so the cap has
        // to stop it. Without AllowRevive the same request does nothing for the dead.
        street.Publish(new UnitHealRequest(hurt, 0.5, AllowRevive: false), new UnitHealRequest(dead, 0.5, AllowRevive: false));

        Assert.Equal(street.Model(hurt).MaxHealth, street.Model(hurt).CurrentHealth);
        Assert.True(street.Model(dead).IsDead);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(100)]
    public void Who_gets_up_again_looks_alive_and_has_to_be_killed_once_more(int framesDead)
    {
        var unit = street.Spawn();
        // Published without street.Kill, which would play a frame. With 0 frames the blow and the
        // heal are thus served in the same frame; with 100 the enemy has been dead for a while.
        Game.World.Requests<UnitDamageRequest>().Publish(Hit(unit, 1e9));
        Game.RunFrames(framesDead);

        street.Publish(new UnitHealRequest(unit, 0.5, AllowRevive: true));
        Game.Run(2.5f);

        var look = street.Get<SkinMeshRendererComponent>(unit);
        // Revival gives half the health and leaves the kill count at 0; only the second death
        // below brings it to 1.
        Assert.Equal((street.Model(unit).MaxHealth / 2, 0), (street.Model(unit).CurrentHealth, Game.Location.CurrentKillCount));
        Assert.Equal((Colour.White, 1f), (look.figure.Tint, look.coat.Opacity));
        street.Kill(unit);
        Game.RunFrames(1);
        Assert.Equal(1, Game.Location.CurrentKillCount);
    }

    [Fact]
    public void A_hit_flashes_a_body_fades_and_the_next_enemy_on_its_object_shows_nothing_of_either()
    {
        var unit = street.Spawn();
        // The component is copied, but figure and coat are shared objects, so they still show the
        // body's state after the enemy is gone.
        var look = street.Get<SkinMeshRendererComponent>(unit);

        street.Publish(Hit(unit, 1));
        Game.RunFrames(1);
        Assert.True(look.figure.Flash > 0.2f);
        Game.Run(0.2f);
        Assert.Equal(0, look.figure.Flash);

        street.Kill(unit);
        Game.RunUntil(() => !street.Has<UnitComponent>(unit));
        Assert.True(look.coat.Opacity < 0.1f);

        // The new enemy gets the same figure, which is why a leftover fade or flash would be seen
        // on it.
        Assert.Same(look.figure, street.Get<SkinMeshRendererComponent>(street.Spawn()).figure);
        Game.Run(0.5f);
        Assert.Equal((Colour.White, 0f, 1f), (look.figure.Tint, look.figure.Flash, look.coat.Opacity));
    }
}
