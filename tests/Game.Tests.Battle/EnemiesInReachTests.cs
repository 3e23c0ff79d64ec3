using System.Numerics;
using Engine.Assets;
using Engine.Physics;
using Game.Domain;
using Game.Domain.Locations;
using Game.ECS.Components.Camera;
using Game.ECS.Components.Common;
using Game.ECS.Components.Locations;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Units;
using Game.ECS.Systems.Aiming;
using Game.UI.Flows.Battle;
using Velmora;
using Velmora.GameProperties;

namespace Game.Tests.Battle;

/// <summary>A mission ends only when the last enemy falls, so none may stay where it can't be shot.</summary>
public sealed class EnemiesInReachTests : QuietStreet
{
    public EnemiesInReachTests()
    {
        Game.Switch(GameProperties.Booleans.PlayerImmortality, true);
        Game.SkipIntroductions();
    }

    LinesOfFire Lines => Game.Get<LinesOfFire>();

    public static TheoryData<string> Streets => new(new AssetStore(AssetStore.FindContent()).Addresses("scenes").Where(address => address.StartsWith("scenes/Locations/")));

    [Theory, Trait("Checks", "Content")]
    [MemberData(nameof(Streets))]
    public void In_every_variant_of_a_street_every_hero_sees_every_spot(string street)
    {
        var mission = Game.Get<LocationsModel>().Get("Mission_1_2");
        (mission.Def.scenePath, mission.Def.templateName) = (street, Path.GetFileName(street));
        for (var variant = 0; variant < 8; variant++)
        {
            (mission.Def.selectedNear, mission.Def.selectedMid, mission.Def.selectedFar) = (variant % 2, variant / 2 % 2, variant / 4);
            Game.EnterMission(mission.Key);
            var spots = All<ShootSpotComponent>().Select(spot => Get<ShootSpotComponent>(spot).root)
                .Concat(All<TeleportSpotComponent>().Select(spot => Get<TeleportSpotComponent>(spot).root));

            Assert.All(spots.Select(spot => spot.Position + Vector3.UnitY * 1.3f), chest =>
                Assert.All(Heroes, hero => Assert.True(Lines.IsInLineOfFire(hero, chest), $"variant {variant}")));
        }
    }

    [Theory]
    [InlineData(Trooper, -7.5f, 0, 33)] // round the corner
    [InlineData(Trooper, 30, 0, 20)] // far out to the side, where there is no ground to walk on
    [InlineData("Desert_1_Drone", 12, 2, 26)]
    [InlineData("Desert_1_Banner", 7.5f, 0, 11.3f)]
    public void One_who_cannot_be_hit_where_it_stands_comes_out(string kind, float x, float y, float z)
    {
        var unit = Spawn(kind);
        Game.RunUntil(() => Has<UnitStates.Combat>(unit));
        Get<PositionComponent>(unit).position = new Vector3(x, y, z);
        Game.RunFrames(2);
        Assert.False(IsInReach());

        Game.RunUntil(IsInReach, seconds: 45);

        bool IsInReach() => Has<UnitVisibleMarker>(unit) && Has<UnitStates.Combat>(unit) && Lines.CanHit(Played, unit);
    }

    [Theory]
    [InlineData("Mission_1_5")]
    [InlineData("Mission_1_6")]
    [InlineData("Mission_1_10")]
    [InlineData("Mission_1_8")]
    [InlineData("Mission_1_9")]
    public void A_player_who_cannot_fall_gets_every_enemy_in_the_end(string mission)
    {
        Game.Switch(GameProperties.Booleans.BotsAutoAim, true);
        // Untrained heroes don't hit as fast as a medic heals.
        Game.Execute(new SetFloatGamePropertyCommand(GameProperties.Float.DamageToUnitsMultiplier, 3));
        Game.EnterMission(mission);

        Assert.True(new Bot(Game) { CastsSkills = false }.Fight(longestSeconds: 600));
    }

    [Fact]
    public void Whoever_presses_on_a_cart_that_shows_a_little_fires_also_with_automatic_fire()
    {
        var mission = Game.Get<LocationsModel>().Get("Mission_3_6");
        mission.Def.selectedNear = 1;
        Game.Recruit("Hero_Girl_17", "HeroAssaultJohn", "Hero_Lolly_Quin", "Hero_Noor", "Hero_Pilot");
        Game.EnterMission(mission.Key);
        Calm();
        Game.World.InitiateFlow(new SelectHeroFlow(Game.Heroes.GetByKey("Hero_Girl_17")!.Guid));
        Game.Switch(GameProperties.Booleans.PlayerAutoAim, true);
        Game.Run(1);
        var place = new Vector3(0.35f, 0, 14.5f);
        var cart = Spawn("Harbour_Gun_Cart", place.X, place.Z);
        foreach (var rider in RidersOf(cart))
            Kill(rider);
        Get<PositionComponent>(cart).position = place;

        var bot = new Bot(Game) { CastsSkills = false };
        var start = Game.Host.Clock.Time;
        bot.FightUntil(() => Game.Host.Clock.Time > start + 3);
        var ammo = ModelOf(Played).CurrentAmmo;
        bot.FightUntil(() => ModelOf(Played).CurrentAmmo < ammo, longestSeconds: 10);
    }

    [Fact]
    public void One_who_only_ducks_keeps_its_cover()
    {
        var marksman = Send("Desert_1_Marksman", static spot => spot.hasCover);

        Game.Run(30);

        Assert.True(Has<UnitHasCoverMarker>(marksman));
    }

    [Theory]
    [InlineData(40, 11)] // off the ground that can be walked on
    [InlineData(8.5f, 19)] // in a house
    public void One_who_finds_no_way_is_put_on_its_spot(float x, float z)
    {
        var trooper = Send(Trooper, static spot => spot.hasCover);
        Get<PositionComponent>(trooper).position = new Vector3(x, 0, z);

        Game.RunUntil(() => Has<UnitHasCoverMarker>(trooper), seconds: 12);
    }

    [Fact]
    public void A_runner_who_finds_no_way_bursts_where_it_is()
    {
        var runner = Spawn("Desert_1_Runner", x: 40);

        Game.RunUntil(() => !Game.World.IsLive(runner), seconds: 5);
    }

    [Fact]
    public void A_body_stops_no_shots_and_its_object_can_be_hit_again_in_its_next_life()
    {
        var first = Spawn();
        var shown = Get<GameObjectComponent>(first).gameObject;
        var colliders = new List<Collider>();
        shown.CollectInChildren(colliders);

        Kill(first);
        Assert.DoesNotContain(colliders, collider => collider.IsLive);

        Game.RunUntil(() => !Game.World.IsLive(first));
        Game.RunUntil(() => shown.Active, beforeEachFrame: () => Spawn());
        Assert.All(colliders, collider => Assert.True(collider.IsLive));
    }

    [Fact]
    public void One_who_has_a_way_but_makes_no_headway_is_put_on_its_spot()
    {
        Kind(Trooper).baseMovementSpeed = 0;
        var trooper = Send(Trooper, static spot => spot.hasCover);
        Game.RunUntil(() => Has<UnitHasCoverMarker>(trooper), seconds: 4);
    }
}
