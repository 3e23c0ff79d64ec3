/*
 * Checks weapons and projectiles on a shooting range without a full battle: rate of fire, flight,
 * piercing, bouncing, blasts, barrels and the effects attached to units. A test puts up dummies,
 * pulls the trigger of a shooter or spawns a projectile directly, lets time run, and reads the
 * rounds and hits that the range has collected. Components that alter a projectile are set after
 * it is spawned and before time runs. Each test gets a range of its own, which Dispose takes down.
 */
using System.Numerics;
using Engine.Ecs;
using Engine.Effects;
using Game.Domain.Definitions;
using Game.ECS.Components.Aiming;
using Game.ECS.Components.Destructibles;
using Game.ECS.Components.Effects;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Projectiles;
using Game.ECS.Components.Units;
using Game.ECS.Components.Weapons;
using Game.ECS.Events.Weapons;
using Game.ECS.Requests.Destructibles;
using Game.ECS.Systems.Effects;
using Game.ECS.Systems.Projectiles;
using Velmora.Collections;

namespace Game.Tests.Battle;

public sealed class WeaponTests : IDisposable
{
    readonly ShootingRange range = new();

    World World => range.World;

    public void Dispose() => range.Dispose();

    [Theory]
    [InlineData("AR", 0, 30, 50)]
    [InlineData("AR", 0, 60, 50)]
    [InlineData("AR", 0, 144, 50)]
    [InlineData("AR", 1, 60, 100)]
    [InlineData("MG", 0, 60, 56)]
    public void A_weapon_keeps_its_rate_of_fire_at_any_frame_rate(string weapon, float extraRate, int framesPerSecond, int rounds)
    {
        var shooter = range.Shooter(weapon);
        // The value is a share and not a number out of 100: 1 doubles the rate, from 50 rounds in
        // six seconds to 100.
        World.Store<WeaponExtraFireRateComponent>().Set(shooter, new() { extraFireRatePercent = extraRate });
        range.Pull(shooter, Ahead(20));
        range.Run(6, framesPerSecond);
        // One round either way is allowed, because the moment of the first shot shifts with the
        // frame length.
        Assert.InRange(range.Rounds, rounds - 1, rounds + 1);
    }

    [Fact]
    public void The_last_cartridge_of_a_shotgun_sends_eight_pellets_and_is_missed_once()
    {
        range.Dummy(Ahead(5));
        range.Pull(range.Shooter("SG", ammo: 1), Ahead(5));
        var alarms = 0;
        using var listening = World.Events<WeaponOutOfAmmoEvent>().Subscribe(events => alarms += events.Length);
        // The trigger stays pulled long after the single cartridge is gone, so a repeated alarm
        // would be counted here.
        range.Run(3);
        Assert.Equal((1, 8, 1), (range.Rounds, range.Hits.Count, alarms));
        // Eight different points of impact show that the pellets spread and are not one hit
        // reported eight times.
        Assert.Equal(8, range.Hits.DistinctBy(hit => hit.ImpactPosition).Count());
    }

    /// <summary>
    /// At 16 metres the rifle is within its own range and deals a quarter more: 100 * 1.25 = 125.
    /// The wall at 5 metres brings that down to nothing.
    /// </summary>
    [Theory]
    [InlineData(10, false, 100)]
    [InlineData(16, false, 125)]
    [InlineData(16, true, 0)]
    public void A_bullet_hurts_when_it_arrives_and_more_at_its_own_range_unless_a_wall_stops_it(float distance, bool wall, int damage)
    {
        range.Dummy(Ahead(distance));
        if (wall)
            range.Wall(5);
        range.Pull(range.Shooter("AR", ammo: 1), Ahead(distance));
        range.Run(0.1f);
        // No hit may be reported yet, since damage is dealt on arrival and not when the trigger is
        // pulled.
        Assert.Empty(range.Hits);
        range.Run(1);
        Assert.Equal(damage, range.Hits.Sum(hit => hit.Damage.ToDoubleUnsafe()), precision: 3);
        // The bullet has to disappear in the case with the wall as well, where it never reaches
        // the dummy.
        Assert.Equal(0, range.Count<ProjectileComponent>());
    }

    [Fact]
    public void A_long_rifle_waits_to_be_let_go_and_then_pierces_everybody_once()
    {
        var line = new[] { range.Dummy(Ahead(10)), range.Dummy(Ahead(20)), range.Dummy(Ahead(45)) };
        var sniper = range.Shooter("SR");
        // With these markers a pulled trigger is not enough: no round leaves until
        // WeaponChargeReadyMarker is added too.
        World.Store<WeaponChargeShootMarker>().Add(sniper);
        World.Store<AimingMarker>().Add(sniper);
        range.Pull(sniper, Ahead(45));
        range.Run(3);
        Assert.Equal(0, range.Rounds);

        World.Store<WeaponChargeReadyMarker>().Add(sniper);
        range.Run(0.5f);
        Assert.Equal(line, range.Hits.Select(hit => hit.UnitId));
        // The target at 45 metres takes 300 * 1.25 = 375, so the bonus for range is worked out per
        // target and not per shot.
        Assert.Equal([300, 300, 375], Damages());
    }

    [Fact]
    public void A_blast_hurts_everybody_near_once_and_more_for_each_one_caught()
    {
        // These stand 0, 2 and 2 metres from the point of impact, inside the radius of 3. The next
        // dummy is 5 metres away and must be spared.
        Entity[] near = [range.Dummy(Ahead(20)), range.Dummy(new(2, 0, 20)), range.Dummy(new(-2, 0, 20))];
        range.Dummy(new(5, 0, 20));
        var rocket = Spawn("Rocket", range.Shooter("RL"), Vector3.Zero, Ahead(20));
        World.Store<ProjectileAreaDamageComponent>().Set(rocket, new() { damage = 100, areaCountDamageMultiplier = 0.1, radius = 3, hitLayer = ECS.GameLayers.EnemyHitBox });
        range.Run(2);
        Assert.Equivalent(near, range.Hits.Select(hit => hit.UnitId), strict: true);
        // Each one caught adds a tenth to the damage for everybody: 100 * (1 + 3 * 0.1) = 130.
        Assert.Equal([130, 130, 130], Damages());
    }

    [Theory]
    [InlineData(4, new[] { 100, 70, 49 })]
    [InlineData(2, new[] { 100, 70 })]
    public void A_bouncing_bullet_weakens_never_turns_back_and_spares_civilians(int enemies, int[] damages)
    {
        // The civilian is about 1.4 metres from the first enemy and the next enemy is 3 away, so a
        // bullet that merely took the nearest body would hit the civilian.
        World.Store<UnitCivilianMarker>().Add(range.Dummy(new(1, 0, 11)));
        var row = Enumerable.Range(0, enemies).Select(place => range.Dummy(new(place * 3, 0, 10))).ToArray();
        var bullet = Spawn("Bullet", range.Shooter("AR"), Vector3.Zero, Ahead(10));
        // The first hit is entered by hand, because a projectile spawned directly has no shot that
        // would have found it.
        range.Game.Get<ProjectileSpawnSystem>().AddHits(bullet, row[0]).Add(new HitData(row[0], 100, false));
        // Each bounce takes off 30 percent: 100, 70, 49. Two bounces spare the fourth enemy, and
        // with two enemies the bullet ends early because it may not return to the first.
        World.Store<ProjectileBounceComponent>().Set(bullet, new() { remainingBounces = 2, damageMultiplier = 0.3f });
        range.Run(2);
        Assert.Equal(row[..damages.Length], range.Hits.Select(hit => hit.UnitId));
        Assert.Equal(damages, Damages());
        Assert.False(World.IsLive(bullet));
    }

    [Fact]
    public void A_bullet_is_seen_again_when_it_bounces_on()
    {
        var first = range.Dummy(Ahead(10));
        range.Dummy(Ahead(30));
        var bullet = Spawn("Bullet", range.Shooter("AR"), Vector3.Zero, Ahead(10));
        range.Game.Get<ProjectileSpawnSystem>().AddHits(bullet, first).Add(new HitData(first, 100, false));
        World.Store<ProjectileBounceComponent>().Set(bullet, new() { remainingBounces = 1 });
        // At 90 metres a second the bullet covers about 22 metres in this time, past the first
        // dummy at 10 and short of the second at 30.
        range.Run(0.25f);
        Assert.Single(range.Hits);
        Assert.True(World.Store<ProjectileVisualComponent>().Get(bullet).visualObject.Active);
    }

    [Theory]
    [InlineData(0, 0.1f, 30, 90)]
    [InlineData(0.5f, 0.1f, 30, 135)]
    [InlineData(0.5f, 0.1f, 144, 135)]
    [InlineData(0.5f, 0, 60, 135)]
    public void An_ability_can_speed_a_projectile_up(float extraSpeed, float snappiness, int framesPerSecond, float speed)
    {
        // The definition is changed before the spawn, so the bullet is created under the new
        // value.
        range.Game.Get<LookupCollection<ProjectileDef>>().Get("Bullet").speedSnappiness = snappiness;
        var bullet = Spawn("Bullet", range.Shooter("AR"), Vector3.Zero, Ahead(900));
        // The extra is added to one: 90 * (1 + 0.5) = 135 metres a second.
        World.Store<ProjectileComponent>().Get(bullet).additionalSpeedMultiplier = extraSpeed;
        range.Step(0);
        // Gives the speed time to settle before it is measured. The target at 900 metres is far
        // enough that the bullet is still flying after four seconds.
        range.Run(3, framesPerSecond);
        var before = World.Store<PositionComponent>().Get(bullet).position.Z;
        // Over exactly one second, the distance covered equals the speed.
        range.Run(1, framesPerSecond);
        Assert.Equal(speed, World.Store<PositionComponent>().Get(bullet).position.Z - before, tolerance: 0.5f);
    }

    [Theory]
    [InlineData("Grenade", 5, 20, 0, 10)]
    [InlineData("Grenade", 1, -6, 0, 20)]
    [InlineData("Grenade", 1, 5, 1, 5)]
    [InlineData("Bullet", 1, 5, 1, 5)]
    public void Whatever_is_sent_arrives_and_never_dips_below_its_line(string key, float fromY, float fromZ, float toY, float toZ)
    {
        var (from, to) = (new Vector3(0, fromY, fromZ), new Vector3(0, toY, toZ));
        var projectile = Spawn(key, range.Shooter("AR"), from, to);
        range.Step(0);
        // The loop ends when the projectile loses its position, which is how its arrival shows.
        // The range check on the frame number keeps a projectile that never arrives from looping
        // forever.
        for (var frame = 0; World.Store<PositionComponent>().TryGet(projectile, out var place); frame++)
        {
            // Start and target can coincide, and dividing by their zero distance would give no
            // usable number.
            var part = toZ == fromZ ? 0 : Math.Clamp((place.position.Z - fromZ) / (toZ - fromZ), 0, 1);
            // The floor is the straight line from start to target. Halfway from height 5 to 0, for
            // example, the grenade must be at 2.5 or above, less a centimetre of tolerance.
            Assert.True(place.position.Y >= float.Lerp(fromY, toY, part) - 0.01f, $"{place.position} at frame {frame}");
            Assert.InRange(frame, 0, 300);
            range.Step();
        }
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(0.5f, false)]
    public void A_grenade_can_be_shot_down_once_it_is_in_the_air(float shotAfter, bool lands)
    {
        range.Dummy(Ahead(3) with { X = 3 });
        var grenade = Spawn("Unit_Grenade", range.Shooter("Unit_Grenade"), Ahead(15), Ahead(3) with { X = 3 });
        World.Store<ProjectileAreaDamageComponent>().Set(grenade, new() { damage = 100, radius = 2, hitLayer = ECS.GameLayers.EnemyHitBox });
        range.Run(shotAfter);
        // Aimed at where the grenade is at this moment. With no delay it has not left the thrower
        // yet, and the shot does not stop it.
        range.Pull(range.Shooter("AR", ammo: 1), World.Store<PositionComponent>().Get(grenade).position);
        range.Run(4);
        Assert.Equal(lands, range.Hits.Count > 0);
        Assert.False(World.IsLive(grenade));
    }

    [Fact]
    public void A_grenade_that_is_shot_as_it_lands_goes_off_once()
    {
        var grenade = Spawn("Unit_Grenade", range.Shooter("Unit_Grenade"), Ahead(15), Ahead(3));
        // Stops in the very step in which the grenade has arrived but still exists. The limit on
        // steps prevents an endless wait.
        for (var step = 0; step < 600 && !World.Store<ProjectileComponent>().Get(grenade).reached; step++)
            range.Step();
        // Far more damage than needed, published between arrival and the next step, so that
        // landing and being shot down compete for the same explosion.
        World.Requests<DestructibleDamageRequest>().Publish(new(grenade, Entity.Invalid, 1e6));
        range.Run(0.05f);
        Assert.True(World.Store<DestructibleDestroyedMarker>().Has(grenade));
        // One timed effect stands for one explosion. Two would mean that both causes had set it
        // off.
        Assert.Equal(1, range.Count<TimedEffectComponent>());
    }

    [Fact]
    public void A_barrel_bursts_once_takes_its_neighbour_along_and_stops_no_more_bullets()
    {
        // One dummy stands 2 metres beside the barrel, the other behind it in the line of fire,
        // where bullets get through only after the barrel has burst.
        var (beside, behind) = (range.Dummy(new(2, 0, 6)), range.Dummy(Ahead(12)));
        World.Requests<DestructibleSpawnRequest>().Publish(new("Barrel", new(0, -0.5f, 6), Quaternion.Identity));
        // The spawn request needs a step to be carried out before the shooting starts.
        range.Step();
        range.Pull(range.Shooter("AR"), Ahead(12));
        range.Run(1);
        var blast = Assert.Single(range.Hits, hit => hit.UnitId == beside);
        Assert.True(World.Store<ExplosiveComponent>().Has(blast.DestructibleId));
        Assert.Contains(range.Hits, hit => hit.UnitId == behind);
        range.Run(10);
        Assert.Equal(0, range.Count<DestructibleComponent>());
    }

    [Fact]
    public void Effects_and_rays_go_with_the_one_they_are_on()
    {
        var (healer, patient) = (range.Dummy(Ahead(5)), range.Dummy(Ahead(9)));
        // The endless duration means that only the loss of its target can end this effect.
        var burning = range.Game.Get<TimedEffectsSystem>().SpawnAtTargetBody("prefabs/Buffs/Burning.prefab", patient, float.MaxValue);
        range.Game.Get<TimedRayEffectsSystem>().Spawn(healer, patient, "prefabs/Effects/Rays/Heal.prefab", 10);
        range.Run(5);
        Assert.True(World.IsLive(burning));
        // The ray ends at the patient, 9 metres out. After 5 of its 10 seconds its opacity is
        // about half of 255.
        Assert.Contains(range.Game.Host.Scenes.Track<LineStroke>(), ray => ray.Points[1].Z == 9 && ray.Colour.A is > 120 and < 135);

        // Only the patient goes. The healer stays, so losing one end has to be enough to remove
        // the ray.
        World.Dispose(patient);
        range.Step();
        Assert.Equal((0, 0), (range.Count<TimedEffectComponent>(), range.Count<RayEffectActiveMarker>()));
        Assert.Empty(range.Game.Host.Scenes.Track<Particles>());
    }

    [Fact]
    public void What_is_no_ray_is_reported_and_not_left_in_the_street()
    {
        range.Game.Get<TimedRayEffectsSystem>().Spawn(range.Dummy(Ahead(5)), range.Dummy(Ahead(9)), "prefabs/Buffs/Burning.prefab", 10);
        Assert.Equal(["No ray effect provider on prefab prefabs/Buffs/Burning.prefab"], range.Game.Errors);
        // The object made from the wrong prefab must be taken back, or its particles would stay in
        // the scene.
        Assert.Empty(range.Game.Host.Scenes.Track<Particles>());
        range.Game.Errors.Clear();
    }

    [Fact]
    public void Steady_fire_allocates_nothing_and_leaving_in_the_middle_of_it_leaves_nothing()
    {
        range.Dummy(Ahead(20), radius: 3);
        foreach (var weapon in (string[])["SMG", "MG", "AR", "SG", "RL", "HGP"])
        {
            // The second shooter soon runs dry. Until then they fill the pools and lists beyond what the first one needs.
            range.Pull(range.Shooter(weapon), Ahead(20));
            range.Pull(range.Shooter(weapon, ammo: 12), Ahead(20));
        }
        // A long warm-up, so that pools and lists have reached their full size before allocations
        // are measured.
        range.Run(30);

        // Counts this thread alone, so work on other threads does not disturb the result.
        var before = GC.GetAllocatedBytesForCurrentThread();
        range.Run(10);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        // The weapons are still firing, so projectiles and trails are in the air when the range is
        // left.
        range.Leave();
        Assert.Equal((0, 0), (range.Count<ProjectileComponent>(), range.Count<TimedEffectComponent>()));
        Assert.Empty(range.Game.Host.Scenes.Track<Trail>());
    }

    static Vector3 Ahead(float metres) => new(0, 0, metres);

    Entity Spawn(string key, Entity source, Vector3 from, Vector3 to) => range.Game.Get<ProjectileSpawnSystem>().Spawn(key, source, from, to);

    /// <summary>
    /// Rounded to whole numbers so that they compare exactly, and kept in the order in which the
    /// hits arrived.
    /// </summary>
    IEnumerable<int> Damages() => range.Hits.Select(hit => (int)Math.Round(hit.Damage.ToDoubleUnsafe()));
}
