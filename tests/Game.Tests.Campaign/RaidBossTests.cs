/*
 * Checks the special behaviour of each raid boss: parts that come off, skills, helpers and guards.
 * Meet enters the order and returns the boss as soon as it is in combat, with the squad immortal
 * and its automatic aim off, so that the test alone decides who dies. Tests then strike units down
 * through Kill, find riders and helpers among the living world's units, and wait for markers and
 * components to change.
 */
using System.Numerics;
using Engine.Ecs;
using Game.Domain;
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Camera;
using Game.ECS.Components.Locations;
using Game.ECS.Components.Units;
using Game.ECS.Events.Abilities;
using Game.ECS.Events.Weapons;
using Game.ECS.Requests.Units;

namespace Game.Tests.Campaign;

/// <summary>What each raid boss is known for.</summary>
public sealed class RaidBossTests : IDisposable
{
    readonly WholeGame game = new(preset: "middle");

    /// <summary>
    /// Collected anew at every read, so units that joined since the last read are included. A kept
    /// array does not grow.
    /// </summary>
    Entity[] Units => [.. game.World.Filter.With<UnitComponent>().Build()];

    public void Dispose()
    {
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData("Helicopter")]
    [InlineData("Golden_Helicopter")]
    public void A_helicopter_shows_its_weak_spot_when_all_its_parts_are_off_and_rises_with_them(string order)
    {
        var boss = Meet(order);
        var parts = RidersOf(boss);
        Assert.Equal(3, parts.Length);
        foreach (var part in parts)
        {
            // Checked before each kill, that is with three, two and one parts left: the weak spot
            // must stay hidden until the last one is gone.
            Assert.False(Has<UnitCriticalPointVisibleMarker>(boss));
            Kill(part);
        }
        game.RunUntil(() => Has<UnitCriticalPointVisibleMarker>(boss), seconds: 0.1f);
        Assert.False(Get<UnitWearComponent>(boss).cover!.Active);

        Kill(boss);
        game.RunUntil(() => !Has<UnitDeadMarker>(boss), seconds: 1.5f);
        // The parts get a few frames more than the boss to rise. They are the same entities that
        // were killed, not new ones.
        game.RunFrames(3);
        Assert.DoesNotContain(parts, Has<UnitDeadMarker>);
        Assert.True(Get<UnitWearComponent>(boss).cover!.Active);
    }

    [Theory]
    [InlineData("Helicopter", "HeliCommon1")]
    [InlineData("Tax_Collector", "GrandTotal", "SendClerk")]
    [InlineData("Mirage", "RaiseGuards")]
    [InlineData("Golden_Helicopter", "GoldenRockets", "RopeRepair")]
    public void A_boss_uses_all_its_skills_and_never_leaves_the_picture_for_long(string order, params string[] skills)
    {
        var boss = Meet(order);
        var (unused, secondsAway) = (skills.ToList(), 0f);
        game.RunUntil(() => unused.Count == 0, seconds: 45, beforeEachFrame: () =>
        {
            // Only the events of the present frame are in Current, so this has to run before each
            // frame. A skill is struck off when its name occurs anywhere in the SkillGuid of a
            // cast.
            foreach (var cast in game.World.Events<AbilityCastEvent>().Current)
                unused.RemoveAll(skill => cast.SkillGuid.Contains(skill));
            // Counts one absence at a time, as any visible frame sets it back to 0. Two absences
            // of 1.5 seconds pass, one of 2.1 seconds fails.
            secondsAway = Has<UnitVisibleMarker>(boss) ? 0 : secondsAway + game.Host.Clock.DeltaTime;
            Assert.InRange(secondsAway, 0, 2);
        });
    }

    [Theory]
    [InlineData("Tax_Collector", "Desert_1_Money_Bag")]
    [InlineData("Golden_Helicopter", "Desert_1_Mechanic")]
    public void A_great_skill_fails_when_what_it_depends_on_is_shot(string order, string castUnit)
    {
        var boss = Meet(order);
        // This boss first loses a part, so that something is missing when the mechanic is awaited.
        if (order == "Golden_Helicopter")
            Kill(RidersOf(boss)[0]);
        game.RunUntil(() => Find(castUnit) != default, seconds: 45);

        Kill(Find(castUnit));
        game.Run(0.2f);

        // The cast must have ended 0.2 seconds after the helper's death, and the helper's body
        // must be gone a second later.
        Assert.False(Has<AbilityOwnerCastMarker>(boss));
        game.RunUntil(() => Find(castUnit) == default, seconds: 1);
    }

    [Fact]
    public void The_clerks_of_the_Tax_Collector_hurry_to_a_place_before_him_and_shoot()
    {
        var boss = Meet("Tax_Collector");
        game.RunUntil(() => Find("Desert_1_Clerk") != default, seconds: 20);
        var clerk = Find("Desert_1_Clerk");
        // Both must hold in the same frame: with the boss at Z 10, the clerk stands below 8 while
        // a round leaves the clerk's own weapon.
        game.RunUntil(() => PlaceOf(clerk).Z < PlaceOf(boss).Z - 2 && game.World.Events<WeaponRoundEvent>().Current.ToArray().Any(shot => shot.WeaponEntityId == clerk), seconds: 15);
    }

    [Fact]
    public void The_Mirage_raises_her_guards_and_takes_them_along()
    {
        var boss = Meet("Mirage");
        var guards = RidersOf(boss);
        foreach (var guard in guards)
            Kill(guard);
        // The array was taken before the kills, so this waits for the very same guards to lose
        // their dead markers.
        game.RunUntil(() => !Array.Exists(guards, Has<UnitDeadMarker>), seconds: 20);

        var places = game.World.Filter.With<TeleportSpotComponent>().Build();
        var before = PlaceOf(boss);
        // A move of more than 1 is taken as the boss's change of place. Two more frames let the
        // guards follow before their distance is measured.
        game.RunUntil(() => Vector3.Distance(PlaceOf(boss), before) > 1, seconds: 20);
        game.RunFrames(2);
        Assert.True(Get<UnitAfterImageComponent>(boss).image.Object.Active);
        Assert.All(guards, guard => Assert.InRange(Vector3.Distance(PlaceOf(guard), PlaceOf(boss)), 0, 3));
        Assert.True(places.Count >= 5);
    }

    // The boss of an order, when it fights and nobody shoots at it.
    Entity Meet(string order)
    {
        game.SkipIntroductions();
        game.EnterMission("Special_Order_" + order);
        // Neither side can end the fight by itself with these two switches, which leaves time for
        // skills that come late.
        game.Switch(GameProperties.Booleans.BotsAutoAim, false);
        game.Switch(GameProperties.Booleans.PlayerImmortality, true);
        var fighting = game.World.Filter.With<UnitIsRaidBossMarker>().With<UnitStates.Combat>().Build();
        game.RunUntil(() => !fighting.IsEmpty, seconds: 10);
        return fighting.First();
    }

    /// <summary>
    /// Riders are the units whose parentEntity is the boss, such as the three parts of a
    /// helicopter.
    /// </summary>
    Entity[] RidersOf(Entity boss) => Array.FindAll(Units, unit => Get<UnitComponent>(unit).parentEntity == boss);

    /// <summary>
    /// Gives the first unit of that kind, or the default entity if there is none, which is what
    /// callers compare with.
    /// </summary>
    Entity Find(string kind) => Array.Find(Units, unit => Get<UnitComponent>(unit).model.Key == kind);

    /// <summary>
    /// Goes through the ordinary damage request, with 1e12 as more than enough for one blow. The
    /// two frames let the game handle it before the caller looks at markers.
    /// </summary>
    void Kill(Entity unit)
    {
        game.World.Requests<UnitDamageRequest>().Publish(new(unit, Entity.Invalid, Entity.Invalid, Entity.Invalid, 1e12, Vector3.Zero));
        game.RunFrames(2);
    }

    Vector3 PlaceOf(Entity unit) => Get<UnitComponent>(unit).position;

    /// <summary>
    /// Returns a reference to the stored component and not a copy, so writing to it would change
    /// the world.
    /// </summary>
    ref T Get<T>(Entity entity) where T : struct => ref game.World.Store<T>().Get(entity);

    bool Has<T>(Entity entity) where T : struct => game.World.Store<T>().Has(entity);
}
