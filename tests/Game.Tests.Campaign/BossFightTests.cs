/*
 * Measures how long a boss lasts against a bot, and looks for crowding while bosses call their
 * helpers. Both tests mark the mission's own spawns as used up, fell whoever is there, and then
 * publish a spawn request that puts the boss on one of the posts kept for bosses. Fight times the
 * battle by the game's clock, while WatchCrowd steps through frames and gathers what CrowdWatch
 * finds. Special orders are watched as they are, with no boss sent in.
 */
using Engine.Ecs;
using Game.Domain;
using Game.Domain.Definitions;
using Game.Domain.Locations;
using Game.Domain.SpecialOrders;
using Game.Domain.Teams;
using Game.Domain.Units;
using Game.ECS.Components.Locations;
using Game.ECS.Components.Units;
using Game.ECS.Requests.Units;
using Game.ECS.Systems.Units;
using Velmora.Collections;
using Velmora.GameProperties;

namespace Game.Tests.Campaign;

/// <summary>The bosses of the street: how long they last against a squad that is as strong as their mission asks for, and whether they have room for their helpers.</summary>
public sealed class BossFightTests(ITestOutputHelper output)
{
    // One near, one in the middle and one far off. The first two are elsewhere in the other form of a street.
    const int PostsOfAStreet = 3;

    /// <summary>
    /// The two numbers bound the average length in seconds, not each fight: 8, 12 and 13 seconds
    /// average 11 and pass for 10 to 20.
    /// </summary>
    [Theory]
    [InlineData("Mission_2_5", "Harbour_Gun_Cart", 10, 20)]
    [InlineData("Mission_2_15", "Harbour_Captain", 20, 40)]
    [InlineData("Mission_3_5", "Hill_Quartermaster", 10, 20)]
    [InlineData("Mission_3_15", "Hill_Captain", 20, 40)]
    public void A_boss_is_neither_a_wall_nor_a_wink(string mission, string kind, double least, double most)
    {
        var seconds = Enumerable.Range(1, 3).Select(seed => Fight(mission, kind, seed)).ToArray();
        output.WriteLine($"{kind}: {string.Join(", ", seconds.Select(static each => $"{each:0} s"))}");
        Assert.InRange(seconds.Average(), least, most);
    }

    /// <summary>Bosses with helpers of their own, in all their missions, on each of their posts, call as many helpers as they may.</summary>
    [Fact]
    public void Whoever_is_called_makes_room()
    {
        using var game = new WholeGame(preset: "late");
        game.Hurry(20);
        game.SkipIntroductions();
        // The squad can't die and does no damage, so the boss lives through the whole watch and
        // has time to call everybody.
        game.Switch(GameProperties.Booleans.PlayerImmortality, true);
        game.Execute(new SetFloatGamePropertyCommand(GameProperties.Float.DamageToUnitsMultiplier, 0));
        var (crowded, skills) = (new List<string>(), game.Get<LookupCollection<SkillDef>>());
        foreach (var call in game.Get<LookupCollection<AbilityDef>>().Items.Where(static ability => ability.conjureUnit != null))
        {
            var boss = game.Get<UnitsModel>().Get(skills.Get(call.skillKey).unitKey!);
            // A location may list the boss under its spawn key or its own key, so both are tried.
            foreach (var place in game.Get<LocationsModel>().Values.Where(place => place.Def.spawns.ContainsKey(boss.Spawn) || place.Def.spawns.ContainsKey(boss.Key)))
                for (var i = 0; i < 2 * PostsOfAStreet; i++)
                {
                    // Six rounds cover two forms of the street with three posts each: i = 4 gives
                    // form 4 / 3 = 1 and post 4 % 3 = 1. The form is chosen before the mission is
                    // entered, so that the battle starts with it.
                    place.Def.selectedNear = place.Def.selectedMid = i / PostsOfAStreet;
                    game.EnterMission(place.Key);
                    // The count is filled before the enemies are felled, so that no regular wave
                    // takes their place beside the boss.
                    game.Location.CurrentSpawnCount = game.Location.GlobalSpawnCount;
                    game.FellEnemies();
                    Send(game, boss.Key, BossPosts(game)[i % PostsOfAStreet]);
                    crowded.AddRange(WatchCrowd(game));
                }
        }
        foreach (var order in game.Get<SpecialOrdersModel>().Values)
        {
            game.EnterMission(order.LocationKey);
            crowded.AddRange(WatchCrowd(game));
        }
        // Checked only at the end, so one run names all crowded places instead of the first.
        Assert.Empty(crowded);
    }

    static List<string> WatchCrowd(WholeGame game)
    {
        var watch = new CrowdWatch(game);
        // Always 55 seconds of game frames, with no early end: at 20 frames a second that makes
        // 1100 looks.
        for (var frames = 55 * game.Time.FramesPerSecond; frames > 0; frames--)
        {
            game.Host.Frame();
            watch.Look();
        }
        return watch.Found;
    }

    static void Send(WholeGame game, string boss, Entity post) => game.World.Requests<UnitSpawnRequest>().Publish(
        new(boss, game.World.Store<ShootSpotComponent>().Get(post).root.Position, UnitsSpawnSystem.FacingSquad, post, Grounded: true));

    /// <summary>
    /// Posts come in the order of the filter. Whoever_is_called_makes_room takes the first three,
    /// so a street with fewer would fail on the index.
    /// </summary>
    static Entity[] BossPosts(WholeGame game)
    {
        var spots = game.World.Store<ShootSpotComponent>();
        Entity[] all = [.. game.World.Filter.With<ShootSpotComponent>().Build()];
        return Array.FindAll(all, spot => spots.Get(spot) is { bossOnly: true, flying: false });
    }

    static double Fight(string mission, string kind, int seed)
    {
        using var game = new WholeGame(seed, "middle");
        game.Execute(new EquipBestTeamCommand(CoreConstants.Teams.CAMPAIGN_TEAM));
        game.SkipIntroductions();
        // The team is equipped first, because the mission is fitted to its power; 1 means exactly
        // what the mission asks for.
        game.FitToTeam(mission, 1);
        game.EnterMission(mission);
        // The squad can't be beaten, so the time measured depends on the boss alone.
        game.Switch(GameProperties.Booleans.PlayerImmortality, true);
        game.Location.CurrentSpawnCount = game.Location.GlobalSpawnCount;
        game.FellEnemies();

        Send(game, kind, BossPosts(game)[0]);
        // The request needs frames to become a unit. Without them the filter could still be empty,
        // and the fight would count as over after no time at all.
        game.RunFrames(2);
        var boss = game.World.Filter.With<UnitComponent>().With<UnitBossMarker>().Without<UnitDeadMarker>().Build();
        var start = game.Host.Clock.Time;
        new Bot(game).FightUntil(() => boss.IsEmpty, 120);
        Assert.Empty(game.Errors);
        return game.Host.Clock.Time - start;
    }
}
