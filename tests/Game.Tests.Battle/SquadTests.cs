/*
 * Checks the squad as a whole: where its heroes stand, whether each can fire and cast, who is
 * visible and who is selected, and what remains after a battle is left. Most tests change the
 * running battle and let frames pass before looking. LineUp is different: it wakes the spawn
 * system again and takes its requests away, so the choice of places and of the selected hero can
 * be checked without a new battle.
 */
using System.Numerics;
using Engine.Ecs;
using Game.Domain.Heroes;
using Game.Domain.MainMenu;
using Game.ECS.Components.Aiming;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Locations;
using Game.ECS.Components.Weapons;
using Game.ECS.Requests.Heroes;
using Game.ECS.Scripts;
using Game.ECS.Systems.Heroes;
using Velmora;
using Velmora.GameProperties;
using static Game.Domain.GameProperties.Booleans;

namespace Game.Tests.Battle;

public sealed class SquadTests : QuietStreet
{
    [Fact]
    public void A_small_squad_stands_in_the_middle_of_the_street_around_the_played_hero()
    {
        var places = Heroes.Select(hero => Get<HeroComponent>(hero).position.X).Order().ToArray();

        Assert.Equal(0, Get<HeroComponent>(Played).position.X);
        // Sorted by X, the places must mirror each other around zero, such as -a, 0, a. Comparing
        // the whole array also fixes the squad at three.
        Assert.Equal([-places[2], 0, places[2]], places);
    }

    [Fact, Trait("Checks", "Content")]
    public void Every_hero_fights_with_the_muzzle_on_the_target_and_casts()
    {
        foreach (var name in (BoolGamePropertyName[])[BotsAutoAim, PlayerAutoAim, PlayerAutoCast, PlayerImmortality])
            Game.Switch(name, true);

        // Squads of four go through the same mission in turn; the last may be smaller, which is
        // why the count is compared with squad.Length.
        foreach (var squad in Game.Heroes.Values.Chunk(4))
        {
            Game.Recruit(squad.Select(hero => hero.Key));
            Game.EnterMission("Mission_1_6");
            Game.Get<MainMenuStateModel>().UnitIntroShown = true;
            var waiting = Heroes.Where(hero => squad.Contains(ModelOf(hero))).ToList();
            Assert.Equal(squad.Length, waiting.Count);

            // A separate copy, since heroes are struck off it as they pass while waiting is needed
            // whole for the abilities. A hero passes when a hit and a muzzle on the target hold in
            // the same check; the others may follow in later frames.
            var firing = waiting.ToList();
            Game.RunUntil(() =>
            {
                firing.RemoveAll(hero => ModelOf(hero).ShotHitCount > 0 && PointsAtTarget(hero));
                return firing.Count == 0;
            }, seconds: 60);

            foreach (var hero in squad)
                Game.Execute(new GainEnergyHeroCommand(hero.Guid, 1));
            // A spent charge alone is not enough: the ability state must have ended as well.
            Game.RunUntil(() => waiting.All(hero => !ModelOf(hero).IsAbilityCharged && !Has<HeroStates.Ability>(hero)));
        }
    }

    [Fact]
    public void In_low_quality_the_look_over_the_shoulder_shows_a_hero_from_being_chosen_until_the_camera_has_left()
    {
        var (first, second) = (Played, Friend);
        var transition = Game.Get<HeroTransitionSystem>();
        Game.Switch(SettingsGameProperties.HighQuality, false);
        Game.RunFrames(1);
        Assert.Equal((true, true), (IsSeen(first), IsSeen(second)));

        Game.Switch(AlwaysAimCheat, true);
        Game.Run(0.6f);
        Assert.Equal((true, false), (IsSeen(first), IsSeen(second)));

        // The second hero is activated and selected while the first is still active, so for a
        // moment both are visible. Deactivating the first then hides them, which completes the
        // change.
        transition.UnselectHeroes();
        transition.ActivateHero(ModelOf(second).Guid);
        transition.SelectHero(ModelOf(second).Guid);
        Game.RunFrames(1);
        Assert.Equal((true, true), (IsSeen(first), IsSeen(second)));

        transition.DeactivateHero(ModelOf(first).Guid);
        Game.RunFrames(1);
        Assert.Equal((false, true), (IsSeen(first), IsSeen(second)));
    }

    [Fact]
    public void The_squad_leaves_nothing_behind_when_a_battle_is_left_in_the_middle_of_a_reload()
    {
        var hero = ModelOf(Played);
        // An empty magazine starts the reload, and the battle is left as soon as it has begun.
        Get<WeaponAmmoComponent>(Played).currentAmmo = 0;
        Game.RunUntil(() => hero.IsReloading);

        Game.EnterMission("Mission_1_1");
        Game.RunFrames(2);

        Assert.False(hero.IsReloading);
        // Six owned entities for three heroes is the count of one squad; anything left from the
        // former battle would raise it.
        Assert.Equal((3, 6), (Heroes.Length, All<OwnerHeroComponent>().Length));
    }

    [Fact]
    public void When_none_of_the_squad_is_selected_the_player_gets_the_one_in_the_middle()
    {
        var squad = Game.Heroes.CurrentSessionPlayerTeam;
        var outsider = Game.Heroes.Values.Except(squad).First();
        Game.Execute(new UnlockHeroCommand(outsider.Key));
        (ModelOf(Played).IsSelected, outsider.IsSelected) = (false, true);

        // Calling LineUp is what moves the selection back into the squad, so it has to come before
        // the next assertion. Of three heroes, squad[1] is the middle one.
        Assert.Equal(3, LineUp().Distinct().Count());
        Assert.Same(squad[1], Assert.Single(Game.Heroes.Values, hero => hero.IsSelected));
    }

    [Fact]
    public void Heroes_for_whom_the_row_is_too_short_share_its_last_place()
    {
        // The ref makes the shortened row land in the component itself. With two places for three
        // heroes the result is 0, 1, 1; a place from outside the row would have index -1, sort to
        // the front and fail the comparison.
        ref var row = ref Get<LocationComponent>(All<LocationComponent>().Single()).playerSpawnPoints;
        row = row[..2];

        Assert.Equal([row[0], row[1], row[1]], LineUp().OrderBy(row.ToList().IndexOf));
    }

    // The places that the squad would be sent to if the battle began now.
    List<HeroSpawnPointConfig> LineUp()
    {
        // Consuming the requests before a frame runs keeps them from spawning a second squad.
        Game.Get<HeroesTeamStartSpawnSystem>().OnAwake();
        List<HeroSpawnPointConfig> places = [];
        foreach (var request in Game.World.Requests<HeroSpawnRequest>().Consume())
            places.Add(request.Point);
        return places;
    }

    bool IsSeen(Entity hero) => Get<SkinComponent<BodyKey>>(hero).skinObject.Active || Get<SkinComponent<WeaponKey>>(hero).skinObject.Active;

    /// <summary>
    /// Two conditions: the point where projectiles start lies within 0.01 of the muzzle on the
    /// weapon's skin, and the muzzle looks at most 5 degrees past the target, a dot product above
    /// about 0.996. If target and start coincide, the direction is not a number and the answer is
    /// false.
    /// </summary>
    bool PointsAtTarget(Entity hero)
    {
        var start = Get<WeaponComponent>(hero).projectileSpawnPoint;
        var muzzle = Get<SkinComponent<WeaponKey>>(hero).skinObject.Get<WeaponSkinConfig>()!.projectileSpawnPoint;
        var way = Vector3.Normalize(Get<AimTargetComponent>(hero).targetPosition - start.Position);
        return Vector3.Distance(start.Position, muzzle.Position) < 0.01f && Vector3.Dot(muzzle.Forward, way) > MathF.Cos(float.DegreesToRadians(5));
    }
}
