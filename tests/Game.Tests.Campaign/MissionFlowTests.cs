/*
 * Follows a single mission from its start to whatever comes after: victory, defeat, leaving, or a
 * game closed in the middle. The tests begin in battle in the first mission, bring about an end
 * with KillAll or DefeatSquad, and then compare the scene, the money and the saved progress.
 * Restart stands for closing and reopening the game, so what holds after it has been saved.
 */
using Game.Domain;
using Game.Domain.Abilities;
using Game.Domain.Definitions;
using Game.Domain.Locations;
using Game.Domain.MainTabs;
using Game.Domain.Navigation;
using Game.Domain.Skills;
using Game.Domain.Tutorials;
using Game.Domain.Units;
using Game.ECS.Components.Heroes;
using Game.UI.Flows.Battle;
using Velmora;
using Velmora.DropSystem;
using Velmora.Numerics;

namespace Game.Tests.Campaign;

public sealed class MissionFlowTests : IDisposable
{
    readonly WholeGame game = new();

    BigDouble Bucks => game.Balance("Bucks");

    public void Dispose()
    {
        // Errors are read after closing. A test that provokes one on purpose has to clear the list
        // itself.
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData(0.1f)]
    [InlineData(5)]
    public void A_victory_pays_once_and_is_kept_whenever_the_window_is_closed(float secondsAfterTheLastKill)
    {
        game.Execute(new CompleteTutorialCommand(CoreConstants.Tutorials.OPEN_SUMMON));
        // Taken before the kill, while the reward is still unpaid. With 100 in hand and a reward
        // of 20, exactly 120 must remain: 100 would mean a lost reward, 140 one paid twice.
        var expected = Bucks + game.Location.CurrencyRewards["Bucks"];
        KillAll();
        game.Run(secondsAfterTheLastKill);

        game.Restart();

        Assert.Equal((SceneType.Hub, expected), (game.Scene, Bucks));
        game.Execute(new SkipTutorialCommand());
        game.Tap("start");
        game.RunUntil(() => game.Scene == SceneType.Location);
        Assert.Equal("Mission_1_2", game.Location.Key);
    }

    [Fact]
    public void A_battle_that_was_cut_off_begins_anew()
    {
        // Ten seconds of battle and a fallen hero leave traces that the restart must not bring
        // back.
        game.Run(10);
        game.Defeat(game.Heroes.Selected!);

        game.Restart();

        Assert.Equal(("Mission_1_1", 0), (game.Location.Key, game.Location.CurrentKillCount));
        Assert.All(game.Heroes.CurrentSessionPlayerTeam, hero => Assert.Equal(hero.MaxHealth, hero.CurrentHealth));
        // A range, because the new battle may already have sent enemies. There must not be more of
        // them than it has spawned itself.
        Assert.InRange(game.Get<AliveUnitsModel>().AllValues.Count, 0, game.Location.CurrentSpawnCount);
    }

    [Fact]
    public void The_last_kill_counts_while_the_player_changes_the_hero_and_wins_over_a_fallen_squad()
    {
        // No frame runs between this and the kill, so the change of heroes is still under way when
        // the last enemy counts.
        game.World.InitiateFlow(new SelectHeroFlow(game.Heroes.CurrentSessionPlayerTeam.First(hero => !hero.IsSelected).Guid));
        KillAll();
        // The squad falls after the count is full, so the victory must hold.
        game.DefeatSquad();

        game.Tap("leave");

        Assert.True(game.Location.IsCompletedOnce);
    }

    [Fact]
    public void Another_hero_takes_over_from_a_fallen_one()
    {
        // Kept in a variable, since Selected points to another hero after the fall.
        var fallen = game.Heroes.Selected!;

        game.Defeat(fallen);

        game.RunUntil(() => game.Heroes.Selected is { IsDead: false }, seconds: 5);
        Assert.False(fallen.IsSelected);
    }

    [Fact]
    public void A_hero_who_is_only_lent_is_played_like_any_other_and_stands_at_the_result()
    {
        game.EnterHub();
        // Changed in the loaded definition, before the mission is entered and its team is put
        // together.
        game.Get<LocationsModel>().Get("Mission_1_2").Def.customTeam = "Sniper_Team";
        game.EnterMission("Mission_1_2");
        var veil = game.Heroes.Selected!;
        Assert.Equal(("Hero_Veil", false), (veil.Key, veil.IsUnlocked));

        KillAll();
        game.RunUntil(() => game.Sees("leave"));

        var onStage = game.World.Filter.With<HeroPreviewComponent>().Build().First();
        // Compares the object itself: the result must show the very hero who was played, not
        // another with the same key.
        Assert.Same(veil, game.World.Store<HeroPreviewComponent>().Get(onStage).model);
    }

    [Fact]
    public void A_defeat_leads_to_the_heroes()
    {
        game.DefeatSquad();
        game.Tap("close");

        game.Tap("heroes");

        game.RunUntil(() => game.Get<MainTabsModel>().Get(CoreConstants.MainTabs.HEROES).IsSelected);
    }

    [Fact]
    public void Leaving_asks_first_and_records_nothing_even_if_the_last_enemy_fell_with_the_pause()
    {
        var bucks = Bucks;
        game.Tap("pause");
        KillAll();
        game.Tap("Exit");
        game.Tap("No");
        // A second passes so that a victory counted during the pause would have time to show
        // itself.
        game.Run(1);
        Assert.Equal((SceneType.Location, true), (game.Scene, game.Host.Clock.IsPaused));

        game.Tap("Exit");
        game.Tap("Yes");
        game.RunUntil(() => game.Sees("start"));

        // Neither a reward nor a defeat is recorded, and the clock, stopped by the pause, must run
        // again.
        Assert.Equal((bucks, false, false), (Bucks, game.Location.DefeatedOnce, game.Host.Clock.IsPaused));
    }

    [Fact]
    public void A_location_that_does_not_exist_leads_to_the_hub()
    {
        game.Execute(new RequestEnterLocationCommand("Nowhere"));

        game.RunUntil(() => game.Sees("start"));

        Assert.Equal(["No location with name Nowhere"], game.Errors);
        // This error was expected. Left in the list, it would fail Dispose.
        game.Errors.Clear();
    }

    [Fact]
    public void Rewards_that_wait_are_shown_in_the_hub_and_paid_when_they_are_taken()
    {
        var bucks = Bucks;
        game.Execute(new QueueDropCommand(Drop.BigDouble(CoreConstants.DropTypes.CURRENCY, "Bucks", 70), DropSourceType.InGame, "Gift", "gift"));
        game.Execute(new RequestEnterHubCommand(null));
        game.RunUntil(() => game.Sees("Continue"));
        // A queued drop is only a promise: the balance must not move before the player takes it.
        Assert.Equal(bucks, Bucks);

        game.Tap("Continue");
        game.RunUntil(() => game.Sees("start") && App.ExecutingFlow == null);

        Assert.Equal(bucks + 70, Bucks);
    }

    [Fact]
    public void A_start_removes_doubled_skills_with_their_abilities_and_brings_back_lost_ones()
    {
        // Both are noted before the damage is done, as the measure for the state after the
        // restart.
        var (skills, abilities) = (SkillKeys(), game.Get<AbilitiesModel>().Values.Count);
        var john = game.Heroes.GetByKey("HeroAssaultJohn")!;
        var own = game.Get<SkillsModel>().FindByHeroKey(john.Key);
        game.EnterHub();
        // Doubles the hero's first skill and removes the second, so the hero needs at least two.
        // The number of skills stays the same, which is why the keys are compared and not just
        // counted.
        game.Execute(new CreateHeroSkillCommand(john.Guid, own[0].Key));
        game.Execute(new DestroySkillCommand(own[1].Guid));

        game.Restart();

        Assert.Equal(skills, SkillKeys());
        Assert.Equal(abilities, game.Get<AbilitiesModel>().Values.Count);
    }

    /// <summary>
    /// Sorted, because a restored skill may stand elsewhere in the list. Doubled keys are kept, so
    /// a duplicate shows.
    /// </summary>
    string[] SkillKeys() => [.. game.Get<SkillsModel>().Values.Select(skill => skill.Key).Order()];

    /// <summary>
    /// Fills the kill counter up to the number of enemies in the whole mission. Nobody is removed
    /// from the field, and the game reacts only in the frames that follow.
    /// </summary>
    void KillAll() => game.Location.CurrentKillCount = game.Location.GlobalSpawnCount;
}
