using System.Numerics;
using Engine.Ecs;
using Engine.Scenes;
using Game.Domain;
using Game.Domain.Definitions;
using Game.ECS;
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Common;
using Game.ECS.Components.Effects;
using Game.ECS.Components.Locations;
using Game.ECS.Components.Units;
using Game.ECS.Components.Weapons;
using Game.ECS.Events.Heroes;
using Game.ECS.Events.Units;
using Game.ECS.Events.Weapons;
using Game.ECS.Scripts;
using Game.ECS.Systems.Units;
using Velmora.Collections;

namespace Game.Tests.Battle;

/// <summary>Each kind of enemy does to the player what it is there for.</summary>
public sealed class EnemyKindsTests : QuietStreet
{
    [Fact]
    public void A_trooper_runs_to_its_cover_then_rises_fires_three_shots_and_ducks()
    {
        var trooper = Send(Trooper, static spot => spot.hasCover);
        Game.RunUntil(() => Has<UnitHasCoverMarker>(trooper));

        for (var burst = 0; burst < 3; burst++)
        {
            Game.RunUntil(() => ShotsOf(trooper) > 0, seconds: 2);
            var (standing, shots) = (HeadOf(trooper).Y, 0);
            Game.RunUntil(() => (shots += ShotsOf(trooper)) > 1 && HeadOf(trooper).Y < standing - 0.3f, seconds: 2);
            Assert.Equal(3, shots);
            Game.RunUntil(() => !Has<UnitReloadingMarker>(trooper), seconds: 2);
        }
    }

    // The second one has to charge its shot, and fires at full strength only.
    [Theory]
    [InlineData("Desert_1_Marksman", 2)]
    [InlineData("Fort_Marksman", 2.8f)]
    public void A_marksman_shows_its_aim_for_seconds_before_every_shot_and_keeps_to_its_target(string kind, float seconds)
    {
        Game.Switch(GameProperties.Booleans.PlayerImmortality, true);
        var marksman = Spawn(kind);
        var glint = Get<UnitWeaponVisualComponent>(marksman).firingVisual;

        for (var shot = 0; shot < 4; shot++)
        {
            Game.RunUntil(() => glint.Active);
            var target = Get<UnitHasTargetMarker>(marksman).targetEntity;
            Game.Run(seconds);
            Assert.True(glint.Active);
            Game.RunUntil(() => !glint.Active, seconds: 0.5f);
            Assert.Equal(kind == "Fort_Marksman", Get<WeaponComponent>(marksman).charge >= 1);
            Assert.Equal(target, Get<UnitHasTargetMarker>(marksman).targetEntity);
            Game.RunUntil(() => ShotsOf(marksman) > 0, seconds: 0.1f);
        }
    }

    [Fact]
    public void A_runner_charges_down_the_street_and_its_blast_reaches_behind_the_barricade()
    {
        var runner = Spawn("Desert_1_Runner", x: 2, z: 30);
        var hero = Played;

        Game.RunUntil(() => Game.World.Events<HeroDamagedEvent>().Current.ToArray().Any(hit => hit.HeroId == hero && !hit.IsCovered), seconds: 10);

        Game.Run(0.2f);
        Assert.False(Game.World.IsLive(runner));
    }

    [Fact]
    public void A_shield_faces_the_squad_on_its_way_and_only_its_window_is_weak()
    {
        var shield = Send("Desert_1_Shield", static spot => spot.hasCover);
        Game.Run(2);
        Assert.True(Has<UnitStates.Move>(shield));

        var window = Get<CriticalPointComponent>(shield).point.Position;
        Assert.True(ShootAt(window).isCritical);
        Assert.Equal("wall", ShootAt(window - Vector3.UnitY * 0.4f).Object.Name);
    }

    [Fact]
    public void A_slow_kind_is_introduced_before_it_has_reached_its_post()
    {
        var shield = Send("Desert_1_Shield", static spot => spot.hasCover);
        Game.RunUntil(() => Game.Get<UnitIntroSystem>().IsVisible("Shield"));
        Assert.True(Has<UnitStates.Move>(shield));
    }

    [Fact]
    public void The_shield_bearer_shows_their_face_while_they_are_introduced()
    {
        var shield = Send("Desert_1_Shield", static spot => spot.hasCover);
        Game.RunUntil(() => Game.Get<UnitIntroSystem>().IsVisible("Shield"));
        var covered = BesideHead();

        Game.Get<UnitIntroSystem>().Focus(shield);
        Game.RunFrames(1);
        Assert.True(BesideHead() > covered + 0.2f);

        Game.Get<UnitIntroSystem>().Unfocus(shield);
        Game.RunFrames(1);
        Assert.Equal(covered, BesideHead(), 0.1f);

        float BesideHead()
        {
            var body = Get<SkinMeshRendererComponent>(shield).figure;
            var (wall, chest) = (body.Pose!.Bones[body.Model!.Skeleton.Find("shield")], body.Pose.Bones[body.Model.Skeleton.Find("chest")]);
            return MathF.Abs(Vector3.Transform(wall.Position - chest.Position, Quaternion.Inverse(chest.Turn)).X);
        }
    }

    [Theory]
    [InlineData("Desert_1_Bulwark")]
    [InlineData("Well_Captain")]
    public void Some_show_their_weak_spot_only_while_they_turn_to_reload(string kind)
    {
        var unit = Spawn(kind, z: 2);
        Game.RunUntil(() => ShotsOf(unit) > 0);
        Assert.False(ShootAt(HeadOf(unit)).isCritical);

        Game.RunUntil(() => Has<UnitReloadingMarker>(unit));
        Game.Run(1.2f);
        Assert.True(ShootAt(HeadOf(unit)).isCritical);
    }

    [Fact]
    public void The_captain_is_weak_all_over_his_plume()
    {
        var captain = Spawn("Desert_1_Gate_Captain", z: 4);
        Game.Run(0.5f);
        foreach (var (aside, above) in new[] { (0, 0.9f), (0.4f, 0.8f), (-0.4f, 0.8f) })
            Assert.True(ShootAt(HeadOf(captain) + new Vector3(aside, above, 0)).isCritical);
    }

    [Fact]
    public void Drones_that_share_a_spot_weave_apart_and_fall_to_the_ground_when_they_are_beaten()
    {
        Entity[] drones = [Send("Desert_1_Drone", static spot => spot.flying), Send("Desert_1_Drone", static spot => spot.flying)];
        Game.RunUntil(() => ShotsOf(drones[0]) > 0, seconds: 12);
        Game.RunUntil(() => Vector3.Distance(PlaceOf(drones[0]), PlaceOf(drones[1])) > 1);

        Kill(drones[0]);
        Game.Run(1.5f);
        Assert.InRange(PlaceOf(drones[0]).Y, -0.01f, 1.1f);
        Game.RunUntil(() => !Game.World.IsLive(drones[0]), seconds: 2);
    }

    [Fact]
    public void Jumpers_hold_their_fire_in_the_air_and_never_land_where_one_of_them_is()
    {
        Game.Switch(GameProperties.Booleans.PlayerImmortality, true);
        Entity[] jumpers = [Spawn("Desert_1_Jumper", x: 0, z: 3), Spawn("Desert_1_Jumper", x: 1, z: 3)];
        var taken = jumpers.ToDictionary(jumper => jumper, PlaceOf);
        var landings = 0;

        Game.RunUntil(() =>
        {
            Assert.DoesNotContain(jumpers, jumper => Has<UnitStates.Combat.JumpMidAir>(jumper) && ShotsOf(jumper) > 0);
            foreach (var landing in Game.World.Events<UnitJumpFinishedEvent>().Current)
            {
                var place = PlaceOf(landing.UnitEntityId);
                Assert.Contains(All<TeleportSpotComponent>(), spot => Vector3.Distance(Get<TeleportSpotComponent>(spot).root.Position, place) < 0.01f);
                Assert.DoesNotContain(place, taken.Values);
                taken[landing.UnitEntityId] = place;
                landings++;
            }
            return landings >= 10;
        }, seconds: 60);
    }

    [Fact]
    public void A_jumper_who_casts_leaps_as_soon_as_the_cast_is_over()
    {
        var jumper = Spawn("Desert_1_Jumper", z: 3);
        Game.RunUntil(() => Has<UnitStates.Combat.Idle>(jumper));
        Game.World.Store<AbilityOwnerCastMarker>().Add(jumper);

        Game.Run(Kind("Desert_1_Jumper").jumpCooldown + 1);
        Assert.True(Has<UnitStates.Combat.Idle>(jumper));

        Game.World.Store<AbilityOwnerCastMarker>().Remove(jumper);
        Game.RunFrames(2);
        Assert.True(Has<UnitStates.Combat.PrepareJump>(jumper));
    }

    [Fact]
    public void A_jumper_shot_out_of_the_air_falls_from_there()
    {
        var jumper = Spawn("Desert_1_Jumper", z: 3);
        Game.RunUntil(() => PlaceOf(jumper).Y > 3.5f);
        Kill(jumper);
        var hitAt = PlaceOf(jumper);

        Game.Run(1.5f);

        var body = PlaceOf(jumper);
        Assert.Equal((hitAt.X, hitAt.Z), (body.X, body.Z));
        Assert.True(body.Y < 1.5f);
        Assert.False(Get<UnitJumpEffectComponent>(jumper).effect.Active);
    }

    [Fact]
    public void A_banner_bearer_joins_an_ally_and_another_when_that_one_falls()
    {
        var first = Spawn(x: 1, z: 2);
        var banner = Spawn("Desert_1_Banner", z: 28);
        Game.RunUntil(() => Vector3.Distance(PlaceOf(banner), PlaceOf(first)) < 2);

        var second = Spawn(z: 28);
        Kill(first);

        Game.RunUntil(() => Vector3.Distance(PlaceOf(banner), PlaceOf(second)) < 2);
        Game.RunUntil(() => ShotsOf(banner) > 0);
    }

    [Fact]
    public void One_who_teleports_is_suddenly_on_another_spot_and_fights_on()
    {
        (Kind(Trooper).canTeleport, Kind(Trooper).teleportCooldown) = (true, 4);
        var trooper = Spawn();
        Game.RunUntil(() => Has<UnitStates.Combat.Teleport>(trooper));
        var spot = Get<TeleportSpotComponent>(Get<UnitStates.Combat.Teleport>(trooper).teleportSpot);

        Game.Run(1.6f);

        Assert.Equal(spot.root.Position, Get<TransformComponent>(trooper).transform.Position);
        Game.RunUntil(() => ShotsOf(trooper) > 0, seconds: 4);
    }

    [Fact]
    public void Smoke_comes_up_where_a_conjurer_is_about_to_appear()
    {
        var conjurer = Spawn("Bazaar_Conjurer");
        Game.RunUntil(() => Has<UnitStates.Combat.Teleport>(conjurer));
        Game.RunFrames(2);
        var smoke = Get<GameObjectComponent>(All<TimedEffectComponent>().Single()).gameObject.Transform.Position;

        Game.Run(1.6f);

        Assert.Equal(smoke, PlaceOf(conjurer));
    }

    [Fact]
    public void A_caster_holds_its_fire_for_the_cast_and_takes_it_up_again()
    {
        Game.Switch(GameProperties.Booleans.PlayerImmortality, true);
        var bulwark = Spawn("Desert_1_Bulwark");
        Game.RunUntil(() => Has<UnitStates.Combat.SkillIdle>(bulwark));
        Game.RunFrames(3);

        Game.RunUntil(() =>
        {
            Assert.Equal(0, ShotsOf(bulwark));
            return !Has<UnitStates.Combat.SkillIdle>(bulwark);
        });
        Game.RunUntil(() => ShotsOf(bulwark) > 0, seconds: 6);
    }

    [Fact]
    public void A_cast_that_brings_a_unit_of_its_own_takes_it_away_again()
    {
        Game.Get<LookupCollection<AbilityDef>>().Get("CloseGate").castUnit = "Desert_1_Drone";
        var bulwark = Spawn("Desert_1_Bulwark");

        Game.RunUntil(() => All<AbilityCastUnitComponent>().Length > 0);
        var drone = All<AbilityCastUnitComponent>().Single();
        Assert.Equal(bulwark, Get<UnitComponent>(drone).parentEntity);

        Game.RunUntil(() => Has<UnitStates.Combat.Idle>(bulwark), seconds: 5);
        Game.RunFrames(2);
        Assert.Equal([bulwark], All<UnitComponent>());
    }

    [Theory]
    [InlineData("Desert_1_Banner")]
    [InlineData("Fort_Banner")]
    public void A_banner_bearer_shows_its_sign_beside_its_ally_and_weaves_when_it_is_left_alone(string kind)
    {
        var (ally, banner) = (Spawn(x: 1, z: 2), Spawn(kind, z: 8));
        var sign = Get<UnitFollowTargetVisualComponent>(banner).visual;
        Game.World.Store<UnitCombatDodgeComponent>().Add(banner);

        Game.RunFrames(1);
        Assert.False(sign.Active);
        Game.RunUntil(() => sign.Active);

        Kill(ally);
        Game.RunFrames(1);
        Assert.Equal((false, true), (sign.Active, Has<UnitStates.Combat.Dodging>(banner)));

        Spawn(x: 1, z: 6);
        Game.RunUntil(() => sign.Active);
    }

    [Fact]
    public void Whoever_follows_one_ally_has_a_place_of_their_own_beside_them()
    {
        Game.Switch(GameProperties.Booleans.PlayerImmortality, true);
        Entity[] group = [Spawn(x: 1, z: 8), Spawn("Desert_1_Banner", x: -2, z: 14), Spawn("Desert_1_Banner", x: 3, z: 14), Spawn("Fort_Banner", z: 14)];
        Game.RunUntil(() => All<UnitFollowTargetNearMarker>().Length == 3);
        Game.Run(2);

        foreach (var (one, other) in group.SelectMany(one => group.Where(other => other != one), static (one, other) => (one, other)))
            Assert.True(Vector3.Distance(PlaceOf(one), PlaceOf(other)) > 0.7f);
    }

    [Theory]
    [InlineData(90, true)]
    [InlineData(10, false)]
    public void A_mounted_weapon_swivels_to_its_target_as_far_as_it_can_and_back_without_one(float mostDegrees, bool reaches)
    {
        (Kind(Trooper).rotationSpeed, Kind(Trooper).keepTargetTime) = (0, 60);
        Game.Switch(GameProperties.Booleans.DisableShooting, true);
        var turret = Spawn(Trooper, new Vector3(0, 0, 5), UnitsSpawnSystem.FacingSquad * Quaternion.CreateFromYawPitchRoll(0.7f, 0, 0), Entity.Invalid);
        var mount = new SceneObject("Mount", Get<GameObjectComponent>(turret).gameObject).Transform;
        Game.World.Store<UnitWeaponVisualRootComponent>().Set(turret, new() { root = mount, maxRotationAngles = new(mostDegrees) });
        float TurnedDegrees() => float.RadiansToDegrees(MathF.Acos(MathF.Min(Vector3.Transform(Vector3.UnitZ, mount.LocalRotation).Z, 1)));

        Game.Run(2);
        var way = Vector3.Normalize(Get<UnitHasTargetMarker>(turret).targetPoint - mount.Position);
        Assert.Equal(reaches, Vector3.Dot(mount.Forward, way) > 0.999f);
        Assert.InRange(TurnedDegrees(), 9, mostDegrees + 1);

        Kill(turret);
        Game.Run(1.5f);
        Assert.InRange(TurnedDegrees(), 0, 1);
    }

    [Fact]
    public void A_weapon_that_charges_fires_each_time_it_is_full()
    {
        Game.Switch(GameProperties.Booleans.PlayerImmortality, true);
        (Kind(Trooper).weaponKey, Kind(Trooper).fireTime) = ("SR", 60);
        var sniper = Spawn();

        for (var shot = 0; shot < 3; shot++)
        {
            Game.RunUntil(() => Get<WeaponComponent>(sniper).charge >= 1, seconds: 3, beforeEachFrame: () => Assert.Equal(0, ShotsOf(sniper)));
            Game.RunUntil(() => ShotsOf(sniper) == 1, seconds: 0.1f);
            Game.RunFrames(1);
        }
    }

    int ShotsOf(Entity unit) => Game.World.Events<WeaponShotEvent>().Current.ToArray().Count(shot => shot.WeaponEntityId == unit);

    Vector3 HeadOf(Entity unit) => Get<CriticalPointComponent>(unit).point.Position;

    HitBox ShootAt(Vector3 point)
    {
        var muzzle = new Vector3(0, 1.25f, -6);
        Assert.True(Game.Host.Physics.Raycast(muzzle, point - muzzle, 100, GameLayers.EnemyHitBox, out var hit));
        return hit.Collider.Object.Get<HitBox>()!;
    }
}
