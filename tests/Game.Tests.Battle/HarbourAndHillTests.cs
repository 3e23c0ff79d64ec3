using System.Numerics;
using Engine.Ecs;
using Game.Domain;
using Game.Domain.Buffs;
using Game.ECS;
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Aiming;
using Game.ECS.Components.Common;
using Game.ECS.Components.Units;
using Game.ECS.Events.Aiming;
using Game.ECS.Events.Heroes;
using Game.ECS.Requests.Aiming;
using Game.ECS.Scripts;
using Game.ECS.Systems.Aiming;

namespace Game.Tests.Battle;

/// <summary>The enemies of the second and the third chapter.</summary>
public sealed class HarbourAndHillTests : QuietStreet
{
    public HarbourAndHillTests() => Game.Switch(GameProperties.Booleans.PlayerImmortality, true);

    [Fact]
    public void The_gun_cart_shows_its_keg_when_both_riders_are_shot_off()
    {
        var cart = Spawn("Harbour_Gun_Cart", z: 4);
        Game.Run(3); // it turns slowly
        var riders = RidersOf(cart);
        Assert.Equal(2, riders.Length);

        Kill(riders[0]);
        Assert.False(IsWeakAt(Get<CriticalPointComponent>(cart).point.Position));
        Kill(riders[1]);
        Game.Run(0.5f);
        Assert.True(IsWeakAt(Get<CriticalPointComponent>(cart).point.Position));
    }

    [Fact]
    public void Friends_shoot_the_riders_off_before_they_turn_to_the_cart()
    {
        var cart = Spawn("Harbour_Gun_Cart", z: 4);
        Game.Run(1);
        var lines = Game.Get<LinesOfFire>();
        foreach (var rider in RidersOf(cart))
        {
            Assert.NotEqual(lines.PointOf(rider, AimSpot.Body), lines.PointOf(cart, AimSpot.Body));
            Assert.NotEqual(cart, ChoiceOf(Friend));
            Kill(rider);
        }
        Game.RunFrames(1);
        Assert.Equal(cart, ChoiceOf(Friend));
    }

    [Fact]
    public void Turrets_get_places_of_their_own_and_stop_with_the_quartermaster()
    {
        var quartermaster = Spawn("Hill_Quartermaster", z: 4);
        Game.RunUntil(() => Units.Length == 5, seconds: 40);
        Game.Run(10); // there is no room for more
        Assert.Equal(5, Units.Length);
        foreach (var one in Units)
            Assert.All(Units.Where(other => other != one), other => Assert.True(Vector3.Distance(PlaceOf(one), PlaceOf(other)) > 1));

        Kill(quartermaster);
        Game.RunFrames(3);
        Assert.All(Units, unit => Assert.True(Has<UnitDeadMarker>(unit)));
    }

    [Theory]
    [InlineData("Hill_Veteran", true)]
    [InlineData("Hill_Veteran", false)]
    [InlineData("Hill_Captain", true)]
    [InlineData("Hill_Captain", false)]
    public void Whatever_is_held_up_does_its_work_unless_it_is_shot(string kind, bool isShot)
    {
        var caster = Spawn(kind, z: 4);
        Game.RunUntil(() => All<AbilityCastUnitComponent>().Length > 0);
        if (isShot)
            Kill(All<AbilityCastUnitComponent>().Single());
        Game.Run(3);
        Assert.Equal(!isShot, Game.Get<AliveBuffsModel>().SelectByTarget(Get<GuidProviderComponent>(caster).guid).Any());
    }

    [Fact]
    public void The_harbour_master_is_weak_where_his_medals_were()
    {
        var master = Spawn("Harbour_Captain", z: 4);
        Game.Run(2);
        Assert.False(IsWeakAt(Get<CriticalPointComponent>(master).point.Position));

        Kill(RidersOf(master).Single());
        Assert.True(IsWeakAt(Get<CriticalPointComponent>(master).point.Position));
    }

    [Fact]
    public void The_crane_drops_its_cargo_on_the_whole_squad()
    {
        Game.Switch(GameProperties.Booleans.DisableShooting, true);
        Game.Switch(GameProperties.Booleans.PlayerImmortality, false);
        var hits = Watch<HeroDamagedEvent>();
        Spawn("Harbour_Captain", z: 4);
        Game.RunUntil(() => hits.Select(static hit => hit.HeroId).Distinct().Count() == Heroes.Length);
    }

    Entity ChoiceOf(Entity hero)
    {
        Publish(new HeroAimTargetRequest(hero));
        Game.RunFrames(1);
        return Game.World.Events<HeroAimTargetFoundEvent>().Current.ToArray().First(found => found.HeroEntityId == hero).TargetEntityId;
    }

    bool IsWeakAt(Vector3 point)
    {
        var muzzle = new Vector3(0, 1.25f, -6);
        Assert.True(Game.Host.Physics.Raycast(muzzle, point - muzzle, 100, GameLayers.EnemyHitBox, out var hit));
        return hit.Collider.Object.Get<HitBox>()!.isCritical;
    }
}
