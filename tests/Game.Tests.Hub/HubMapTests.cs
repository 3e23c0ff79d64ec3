/*
 * Follows the hero on the hub's map from a won mission to the next one, where enemies wait and the
 * start button appears. Most tests win by command, return to the hub and run the game until the
 * mission is encountered, then check the model, the state machine and the entities. The models and
 * the map are separate: a command completes a mission at once, while the map catches up over the
 * following frames. Some tests reach into the map directly with spawn and destroy requests.
 */
using System.Numerics;
using Engine.Ecs;
using Engine.Scenes;
using Game.Domain;
using Game.Domain.Campaigns;
using Game.Domain.Locations;
using Game.Domain.Navigation;
using Game.Domain.Tutorials;
using Game.Domain.Units;
using Game.ECS.Components.Common;
using Game.ECS.Components.MapHeroes;
using Game.ECS.Components.MapUnits;
using Game.ECS.Components.Missions;
using Game.ECS.Requests.MapUnits;
using Game.ECS.Scripts;
using Velmora;
using Velmora.GameProperties;
using Velmora.Pools;

namespace Game.Tests.Hub;

/// <summary>The hero walks from mission to mission, and the player can begin each that the hero has reached.</summary>
public sealed class HubMapTests : IDisposable
{
    /// <summary>
    /// The limit in seconds for waiting until the hero arrives. The walk itself is measured below
    /// as about 4.8.
    /// </summary>
    const float LongestWalk = 7;

    readonly WholeGame game = new();

    /// <summary>
    /// Without this, lessons could open over the map and take the taps.
    /// </summary>
    public HubMapTests() => game.Execute(new SkipTutorialCommand());

    /// <summary>
    /// Read anew on each use, so after a mission is completed it names the one that follows, also
    /// across chapters.
    /// </summary>
    LocationModel Next => game.Get<CampaignsModel>().Current!.Current!;

    /// <summary>
    /// A reference into the store and not a copy: it reads the present state on each use, and a
    /// value to compare with later must be copied out first. Throws while no hero is on the map.
    /// </summary>
    ref MapHeroComponent Hero => ref game.World.Store<MapHeroComponent>().Get(game.World.Filter.With<MapHeroComponent>().Build().First());

    /// <summary>The enemies whom the hero attacks.</summary>
    Filter Attacked => game.World.Filter.With<MapUnitComponent>().With<MapUnitInDangerMarker>().With<MapUnitStates.Fight>().Build();

    public void Dispose()
    {
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void After_every_victory_the_hero_soon_meets_the_next_mission_also_in_the_next_chapter()
    {
        // The list is that of the first chapter, even when the current one changes on the way. Its
        // last mission therefore checks the step into the next chapter, where the number must
        // still rise by one.
        foreach (var mission in game.Get<CampaignsModel>().Current!.Locations)
        {
            WinNext();
            // Right after the return the hero is still walking, so there is nothing to start yet.
            Assert.False(game.Sees("start"));
            game.RunUntil(() => game.Sees("start"), LongestWalk);
            Assert.Equal((mission.LevelNumber + 1, true), (Next.LevelNumber, Hero.stateMachine.StateIs(MapHeroFsm.Fight)));
        }
    }

    [Theory]
    [InlineData(60)]
    [InlineData(144)]
    [InlineData(240)]
    public void The_walk_takes_the_same_time_on_every_screen(int framesPerSecond)
    {
        WinNext();
        // Set only after the return, so the walk alone runs at this rate. The game's clock is
        // compared and not the frames, which would be 288 at 60 a second and 1152 at 240.
        game.Time.FramesPerSecond = framesPerSecond;
        var start = game.Host.Clock.Time;
        game.RunUntil(() => Next.IsEncountered, LongestWalk);
        Assert.Equal(4.8, game.Host.Clock.Time - start, tolerance: 0.1);
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(2560, 1080)]
    public void In_a_wide_window_the_buttons_stand_at_the_sides_of_the_map(int width, int height)
    {
        // Set before the hub is entered, so the map is laid out for this window.
        game.Screen.Size = new Vector2(width, height);
        game.EnterHub();
        string[] buttons = ["quests", "inventory", "income", "equipment", "settings"];
        // Each button has to lie in the outer twentieth on either side: in a window of 1280 that
        // is left of 64 or right of 1216.
        Assert.All(buttons, button => Assert.NotInRange(game.Host.FindOnScreen(button)!.Value.X, width * 0.05f, width * 0.95f));
    }

    [Fact]
    public void When_the_road_is_free_the_hero_rests()
    {
        JumpTo(game.LastMission.LevelNumber);
        WinNext();
        // The last mission has to be finished on the map as well before the rest can begin. The
        // seconds after that let the enemies vanish and the hero come to a halt.
        game.RunUntil(() => Next.IsCompletedAtMap, LongestWalk);
        game.Run(10);
        // A copy of the position, compared a second later to show that he stands still.
        var place = Hero.position;
        game.Run(1);
        Assert.True(game.World.Filter.With<MapUnitComponent>().Build().IsEmpty);
        Assert.Equal((false, place), (game.Sees("start"), Hero.position));
    }

    /// <summary>
    /// The walk takes about 4.8 seconds, so the times cover a kill at the start, on the way and
    /// after the arrival.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(6)]
    public void The_walk_goes_on_whenever_the_power_fails(float secondsInTheHub)
    {
        // As many kills as there are enemies in all make the battle won without fighting it.
        game.Location.CurrentKillCount = game.Location.GlobalSpawnCount;
        game.Tap("leave");
        game.RunUntil(() => game.Sees("Heroes"));
        game.Run(secondsInTheHub);

        game.RestartAfterKill();

        game.RunUntil(() => game.Sees("start"), LongestWalk);
        // Whenever the game was killed, the second mission must be reached and the first must not
        // come back.
        Assert.Equal((2, true), (Next.LevelNumber, Next.IsEncountered));
    }

    [Fact]
    public void The_player_can_go_anywhere_during_the_walk()
    {
        WinNext();
        game.Tap("Heroes");
        // The walk has to go on while another tab is shown.
        game.RunUntil(() => Next.IsEncountered, LongestWalk);
        game.Tap("Map");
        game.Run(1);
        game.Tap("start");
        game.RunUntil(() => game.Location.LevelNumber == 2);
    }

    [Fact]
    public void Enemies_hold_out_until_their_mission_is_won_also_those_who_come_later()
    {
        game.EnterHub();
        game.RunUntil(() => game.Sees("start"));
        game.Run(5);
        var enemies = Attacked.Count;
        // After five seconds the mission has its full number of enemies, all of them fighting.
        Assert.Equal(Next.MaxSpawnCount, enemies);

        // Taken before the unit is destroyed, because the unit is the way to its spawner.
        var spawner = game.World.Store<MapUnitComponent>().Get(Attacked.First()).spawnerEntity;
        game.World.Requests<MapUnitDestroyRequest>().Publish(new(Attacked.First()));
        game.World.Requests<MapUnitSpawnRequest>().Publish(new(spawner, Next.MapPosition, Next.MapPosition, "Desert_1_Unit_1"));
        game.Run(5);
        // One enemy was removed and one added, so the number is the same again. It stays so for
        // five seconds, and the spawner is not finished until the mission is won.
        Assert.Equal((enemies, false), (Attacked.Count, game.World.Store<MissionSpawnerCompletedMarker>().Has(spawner)));

        game.Execute(new CompleteLocationCommand(Next.Key));
        game.RunUntil(() => game.World.Store<MissionSpawnerCompletedMarker>().Has(spawner), seconds: 2);
    }

    [Theory]
    [InlineData(60)]
    [InlineData(85)]
    public void Bosses_stand_behind_their_mission_and_not_in_each_other(int mission)
    {
        JumpTo(mission);
        // The enemies are placed anew on each visit, so one good arrangement is not enough.
        for (var visit = 0; visit < 10; visit++)
        {
            ReturnToHub();
            game.RunUntil(() => !Attacked.IsEmpty);
            // Copied at once, so the set stays the same while it is examined.
            Entity[] attacked = [.. Attacked];
            var bosses = attacked.Select(unit => game.World.Store<MapUnitComponent>().Get(unit)).Where(static unit => unit.model.IsBoss).Select(static unit => unit.position).ToArray();
            Assert.Equal(2, bosses.Length);
            // Behind means a larger Z than the mission's own place, with half a unit of tolerance.
            Assert.All(bosses, place => Assert.True(place.Z > Next.MapPosition.Z - 0.5f));
            Assert.True(Vector3.Distance(bosses[0], bosses[1]) > 2);
        }
    }

    /// <summary>
    /// A unit counts as one and its riders are added, so the cart with two riders makes three.
    /// </summary>
    [Theory]
    [InlineData("Desert_1_Bulwark")]
    [InlineData("Desert_1_Drone")]
    [InlineData("Harbour_Gun_Cart", 2)]
    public void Whoever_was_on_the_map_is_as_before_in_the_next_battle(string unitKey, int riders = 0)
    {
        game.EnterHub();
        var prefab = game.Get<PrefabCache>().Get(game.Get<UnitsModel>().Get(unitKey).Prefab);
        // Made straight from the prefab and not from the pool, to serve as the measure for an
        // unused unit.
        var usual = prefab.Instantiate();
        var spawner = game.World.Filter.With<MissionSpawnerComponent>().Build().First();
        game.World.Requests<MapUnitSpawnRequest>().Publish(new(spawner, Vector3.Zero, Vector3.Zero, unitKey));
        game.Run(1);
        Entity[] all = [.. game.World.Filter.With<MapUnitComponent>().Build()];
        var shown = all.First(unit => game.World.Store<MapUnitComponent>().Get(unit).model.Key == unitKey);
        Assert.Equal(1 + riders, CountUnits(game.World.Store<GameObjectComponent>().Get(shown).gameObject));

        // Gives the unit back, and the frame after it lets the request be handled before the pool
        // is asked for the same prefab.
        game.World.Requests<MapUnitDestroyRequest>().Publish(new(shown));
        game.RunFrames(1);

        var used = GameObjectPool.Instantiate(prefab, Vector3.Zero, Quaternion.Identity);
        // Riders, size and sound must not be carried over from the map: a unit for battle has a
        // single config again, and the rest equals the fresh copy. Units without a sound object
        // compare as null on both sides.
        Assert.Equal(1, CountUnits(used));
        Assert.Equal(usual.Transform.LocalScale, used.Transform.LocalScale);
        Assert.Equal(usual.Get<UnitConfig>()!.soundObject?.Active, used.Get<UnitConfig>()!.soundObject?.Active);
    }

    [Fact]
    public void A_fight_on_the_map_costs_no_memory_and_no_commands()
    {
        game.EnterHub();
        game.RunUntil(() => game.Sees("start"));
        // Lets the fight settle first, so that what is allocated at its start is not counted.
        game.Run(20);
        var commands = App.Current.UserDataService.Root.TransactionVersion;
        Assert.True(game.CalmsDown(frames: 600));
        Assert.InRange(App.Current.UserDataService.Root.TransactionVersion - commands, 0, 1); // the minute's report
    }

    [Fact]
    public void The_hero_does_nothing_out_of_turn()
    {
        game.EnterHub();
        game.RunUntil(() => game.Sees("start"));

        // Each of these belongs to another state than Fight. The machine must refuse it, log an
        // error and stay where it is, so the invalid entity is never fought.
        Hero.stateMachine.SpawnDone();
        Hero.stateMachine.StartFight(Entity.Invalid);
        Hero.stateMachine.VictoryDone();

        Assert.Equal(["Failed to SpawnDone at Fight", "Failed to StartFight at Fight", "Failed to VictoryDone at Fight"], game.Errors);
        Assert.True(Hero.stateMachine.StateIs(MapHeroFsm.Fight));
        // The three errors were wanted, and Dispose would fail on them.
        game.Errors.Clear();
    }

    static int CountUnits(SceneObject made)
    {
        // Includes the object itself, so a unit without riders gives one.
        var found = new List<UnitConfig>();
        made.CollectInChildren(found);
        return found.Count;
    }

    void JumpTo(int missionNumber)
    {
        // The number must be set first, since the command that follows takes its target from this
        // property.
        game.Execute(new SetIntGamePropertyCommand(GameProperties.Ints.JumpMissionNumber, missionNumber));
        game.Execute(new JumpToMissionCheatCommand());
    }

    /// <summary>
    /// Wins by command without a battle and needs a current mission, so it can not be used once the
    /// campaign has none left.
    /// </summary>
    void WinNext()
    {
        game.Execute(new CompleteLocationCommand(Next.Key));
        ReturnToHub();
    }

    void ReturnToHub()
    {
        game.Execute(new RequestEnterHubCommand(null));
        // Gives the request time to start its flow. Without these frames the wait below could find
        // no flow running and end at once.
        game.RunFrames(2);
        // A new chapter is introduced, and after the last one the story ends.
        game.RunUntil(static () => App.ExecutingFlow == null, beforeEachFrame: () => game.TapIfSeen("Continue"));
    }
}
