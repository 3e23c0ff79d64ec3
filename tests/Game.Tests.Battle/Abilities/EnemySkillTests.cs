/*
 * Runs enemy abilities in a simulated battle and checks what they do to units, heroes and the
 * world. xUnit creates a new instance of the class for every test, so each one begins on a
 * PracticeRange of its own, which Dispose then ends. A test adds units by key, starts to watch
 * events before the act that should raise them, moves the game on by seconds, by frames or until a
 * condition holds, and then asserts on components, models or the collected events. RunUntil fails
 * with a TimeoutException when its condition does not come true in time, so it serves as an
 * assertion too.
 */
using Engine.Ecs;
using Game.Domain.Boosts;
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Destructibles;
using Game.ECS.Components.Effects;
using Game.ECS.Components.Units;
using Game.ECS.Events.Abilities;
using Game.ECS.Events.Heroes;
using Game.ECS.Requests.Units;

namespace Game.Tests.Battle.Abilities;

public sealed class EnemySkillTests : IDisposable
{
    const string Helicopter = "Desert_1_Helicopter_Common";

    readonly PracticeRange range = new();

    public void Dispose() => range.Dispose();

    [Fact]
    public void The_Bulwark_closes_its_gate_for_a_while_and_fights_on()
    {
        var bulwark = range.Add("Desert_1_Bulwark");
        var model = range.Get<UnitComponent>(bulwark).model;
        // The usual value has to be read before the gate closes, as both later checks compare with
        // it.
        var usual = model.DecreaseDamagePercent;

        range.Game.RunUntil(() => model.DecreaseDamagePercent > usual);
        Assert.True(model.DecreaseDamagePercent < 1);

        // A little over four seconds must be enough for the bonus to end and for the unit to leave
        // its skill state.
        range.Game.Run(4.1f);
        Assert.Equal(usual, model.DecreaseDamagePercent);
        Assert.False(range.Has<UnitStates.Combat.SkillIdle>(bulwark));
    }

    [Fact]
    public void The_helicopter_warns_and_then_sends_four_rockets()
    {
        var hits = range.Watch<HeroDamagedEvent>();
        BeginRockets();
        // One and a half seconds into the cast there must still be no projectile, which is the
        // time of warning. The four hits fall within the next four seconds.
        range.Game.Run(1.5f);
        Assert.Empty(range.All<AbilityProjectileMarker>());

        range.Game.Run(4);
        Assert.Equal(4, hits.Count);
    }

    [Fact]
    public void An_enemy_who_falls_in_the_middle_of_a_cast_leaves_neither_rockets_nor_glow()
    {
        var hits = range.Watch<HeroDamagedEvent>();
        range.Kill(BeginRockets());
        // The ability must be gone as soon as Kill returns. The ten seconds that follow would
        // bring to light a rocket or an effect that comes late.
        Assert.Empty(range.All<UnitAbilityMarker>());

        range.Game.Run(10);
        Assert.Empty(hits);
        Assert.Empty(range.All<TimedEffectComponent>());
    }

    [Fact]
    public void An_enemy_who_fell_in_the_middle_of_a_cast_casts_again_when_revived()
    {
        var helicopter = BeginRockets();
        range.Kill(helicopter);
        range.Ask(new UnitReviveRequest(helicopter, 1));
        // This wait is the assertion: without a new projectile it times out.
        range.Game.RunUntil(() => range.All<AbilityProjectileMarker>().Length > 0);
    }

    [Fact]
    public void A_cast_fails_with_the_unit_that_it_depends_on()
    {
        var hits = range.Watch<HeroDamagedEvent>();
        var part = range.Add();
        var helicopter = BeginRockets();
        // Ties the extra unit to the running cast by hand. The ability entity comes from the
        // helicopter's cast marker, so this can only happen once BeginRockets has returned.
        range.Game.World.Store<AbilityCastUnitComponent>().Set(part, new() { abilityEntity = range.Get<AbilityOwnerCastMarker>(helicopter).ownerCastAbility });

        range.Kill(part);
        range.Game.Run(6);

        Assert.Empty(hits);
        // The helicopter itself is alive, so it has to leave the skill state because its cast
        // failed, not because it fell.
        Assert.False(range.Has<UnitStates.Combat.SkillIdle>(helicopter));
        Assert.Empty(range.All<TimedEffectComponent>());
    }

    [Fact]
    public void Troops_near_the_banner_hit_harder_until_it_falls()
    {
        var (near, far) = (range.Add(x: 2), range.Add(z: 30));
        var bearer = range.Add("Desert_1_Banner");
        // Looking after every single frame catches a gap of one frame between two renewals of the
        // buff, and the exact list also rules out a second copy.
        for (var frame = 0; frame < 300; frame++)
        {
            range.Game.RunFrames(1);
            Assert.Equal(["buff_Banner"], range.BuffsOn(near));
        }
        Assert.Empty(range.BuffsOn(far));
        // Both troops are of the same default kind, so the buff is what sets their damage apart.
        Assert.True(range.EnemyOf(near).Damage > range.EnemyOf(far).Damage);

        range.Kill(bearer);
        range.Game.Run(2.1f);
        Assert.Empty(range.BuffsOn(near));
    }

    [Fact]
    public void The_medic_heals_whoever_is_hurt_the_most()
    {
        // Both are hurt before the medic arrives, so its first choice is already between 100 and
        // 10 health. The lighter case must stay at exactly 100.
        var (light, heavy) = (range.Get<UnitComponent>(range.Add(x: 1)).model, range.Get<UnitComponent>(range.Add(x: 2)).model);
        (light.CurrentHealth, heavy.CurrentHealth) = (100, 10);

        range.Add("Desert_1_Medic");
        range.Game.Run(2.5f);

        Assert.Equal(100, light.CurrentHealth);
        Assert.True(heavy.CurrentHealth > 60);
    }

    [Fact]
    public void The_captain_has_three_valets_who_polish_him_up_one_after_the_other()
    {
        var captain = range.Add("Desert_1_Gate_Captain");
        var model = range.Get<UnitComponent>(captain).model;
        model.CurrentHealth = model.MaxHealth / 4;

        for (var valets = 0; valets < 3; valets++)
        {
            var health = model.CurrentHealth;
            range.Game.RunUntil(() => model.CurrentHealth > health, seconds: 20);
            // Single throws unless exactly one unit stands beside the captain, so this also checks
            // that the valets come one at a time.
            range.Kill(range.All<UnitComponent>().Single(unit => unit != captain));
        }

        // After the third valet, thirty seconds must bring neither another unit nor any more
        // health.
        var left = model.CurrentHealth;
        range.Game.Run(30);
        Assert.Equal([captain], range.All<UnitComponent>());
        Assert.Equal(left, model.CurrentHealth);
    }

    [Fact]
    public void A_bugler_calls_the_fallen_back_to_their_feet_twice()
    {
        var trooper = range.Add(x: 2);
        range.Add("Well_Bugler");
        for (var calls = 0; calls < 2; calls++)
        {
            range.Kill(trooper);
            range.Game.RunUntil(() => !range.Has<UnitDeadMarker>(trooper), seconds: 12, beforeEachFrame: () =>
                Assert.Equal(1, range.Get<SkinMeshRendererComponent>(trooper).coat.Opacity)); // whoever may get up again lies there for all to see
            var model = range.Get<UnitComponent>(trooper).model;
            Assert.Equal(0.4, (model.CurrentHealth / model.MaxHealth).ToDoubleUnsafe(), 3);
        }

        // Two calls have been used up, so this time the body is removed from the world instead of
        // waiting with a dead marker.
        range.Kill(trooper);
        range.Game.Run(3);
        Assert.False(range.Game.World.IsLive(trooper));
    }

    [Fact]
    public void Whoever_fells_the_bugler_while_they_blow_has_stopped_the_call()
    {
        var (trooper, bugler) = (range.Add(x: 2), range.Add("Well_Bugler"));
        range.Kill(trooper);
        range.Game.RunUntil(() => range.Has<AbilityOwnerCastMarker>(bugler), seconds: 2);
        // The call has begun but takes longer than this, so the trooper is still down when the
        // bugler is killed.
        range.Game.Run(1.5f);
        Assert.True(range.Has<UnitDeadMarker>(trooper));

        range.Kill(bugler);
        range.Game.Run(3);
        // No unit at all may be left: with the bugler gone, the trooper's body goes as well.
        Assert.Empty(range.All<UnitComponent>());
    }

    [Fact]
    public void A_bugler_calls_a_captain_but_no_runner_and_nobody_who_rode_on_another()
    {
        var (captain, runner, bugler) = (range.Add("Desert_1_Gate_Captain", x: 3), range.Add("Desert_1_Runner", z: 30), range.Add("Well_Bugler"));
        range.Add("Harbour_Gun_Cart", z: 15);
        var gunner = range.All<UnitChildMarker>()[0];
        range.Kill(runner);
        range.Kill(gunner);
        // Three seconds' worth of checks at 60 frames a second, made frame by frame so that even a
        // short cast for the runner or the gunner would show.
        for (var frames = 180; frames > 0; frames--)
        {
            range.Game.RunFrames(1);
            Assert.False(range.Has<AbilityOwnerCastMarker>(bugler));
        }

        range.Kill(captain);
        // Three units were killed but the count is 2, and the captain's return takes one off
        // again.
        Assert.Equal(2, range.Game.Location.CurrentNormalizedKillCount);
        range.Game.RunUntil(() => !range.Has<UnitDeadMarker>(captain), seconds: 12);
        Assert.True(range.Has<UnitDeadMarker>(gunner));
        Assert.False(range.Game.World.IsLive(runner));
        Assert.Equal(1, range.Game.Location.CurrentNormalizedKillCount); // the captain has to be beaten once more
    }

    [Fact]
    public void A_trooper_of_honour_throws_a_golden_grenade_after_a_magazine()
    {
        range.AllowShooting(true);
        range.MakeSure("GoldenGrenade", AbilityParameter.AbilityReactOnOutOfAmmoChance);
        range.Add("Fort_Trooper", z: 10);
        range.Game.RunUntil(() => range.All<AbilityProjectileMarker>().Any(range.Has<DestructibleShootTargetMarker>));
    }

    [Fact]
    public void Hardly_anything_reaches_the_Marshal_until_his_screen_is_broken()
    {
        var marshal = range.Add("Fort_Marshal", z: 6);
        range.Game.Run(1);
        // The test does not add the screen itself; it appears with the Marshal and is found by its
        // key.
        var screen = range.All<UnitComponent>().Single(unit => range.Get<UnitComponent>(unit).model.Key == "Fort_Screen");

        var behindIt = LossBy(marshal, 1000);
        range.Kill(screen);
        range.Game.Run(1.5f);

        // The same blow is struck twice. If 50 of the 1000 came through the screen, more than 500
        // must come through without it.
        Assert.True(LossBy(marshal, 1000) > 10 * behindIt);
    }

    [Fact]
    public void Two_of_a_kind_do_not_hurry_each_other()
    {
        range.Add("Desert_1_Medic");
        range.Add("Desert_1_Medic", x: 2);
        range.Game.Run(1);
        var casts = range.Watch<AbilityCastEvent>();
        range.Game.Run(10);
        // Ten casts in ten seconds make five for each medic, or one every two seconds. More would
        // mean that one speeds up the other.
        Assert.Equal(10, casts.Count);
    }

    [Fact]
    public void The_medic_leaves_the_unhurt_alone()
    {
        range.Add(isTough: false);
        range.Add("Desert_1_Medic", x: 2);
        // Here the timeout is the wanted result: five seconds pass without a healing ray.
        Assert.Throws<TimeoutException>(() => range.Game.RunUntil(() => range.All<RayEffectActiveMarker>().Length > 0, seconds: 5));
    }

    double LossBy(Entity unit, double damage)
    {
        // Reads the health again right after Publish returns, without running a frame, so nothing
        // else in the battle can add to the loss.
        var model = range.Get<UnitComponent>(unit).model;
        var health = model.CurrentHealth;
        range.Publish(QuietStreet.HitOnUnit(unit, damage));
        return (health - model.CurrentHealth).ToDoubleUnsafe();
    }

    Entity BeginRockets()
    {
        // Returns at the first frame that shows the cast marker, so callers start from the
        // beginning of the cast and can read the marker.
        var helicopter = range.Add(Helicopter, y: 6, z: 10);
        range.Game.RunUntil(() => range.Has<AbilityOwnerCastMarker>(helicopter));
        return helicopter;
    }
}
