/*
 * Checks the battle screen against the models behind it: hint, mouse, hero cards, pause menu,
 * skill buttons, warnings and the result of a mission. Tests act like a player through Point,
 * Click, Tap and Back, or change a model directly, and then look up elements by name with Shown or
 * Sees. The screen follows the models over the next frames, so a run of the game stands between a
 * change and its check. Several tests also watch the game's clock, because pausing is the effect
 * they are about.
 */
using System.Numerics;
using Engine.Canvas;
using Engine.Hosting;
using Engine.Reactive;
using Engine.Widgets.Routes;
using Game.Domain;
using Game.Domain.Definitions;
using Game.Domain.Heroes;
using Game.Domain.MainMenu;
using Game.Domain.Tutorials;
using Game.ECS.Components.Heroes;
using Game.ECS.Events.Heroes;
using Game.UI;
using Game.UI.Flows.Battle;
using Velmora;
using Velmora.DropSystem;
using Velmora.GameProperties;

namespace Game.Tests.Battle;

public sealed class HudTests : QuietStreet
{
    /// <summary>
    /// A spot on the screen where a press aims and does not hit a button.
    /// </summary>
    static readonly Vector2 Street = new(300, 1200);

    /// <summary>
    /// Sorted by SpawnPlace to match the cards: the first card belongs to Squad[0] and the last to
    /// Squad[^1]. Each access builds a new array.
    /// </summary>
    HeroModel[] Squad => [.. Game.Heroes.CurrentSessionPlayerTeam.OrderBy(hero => hero.SpawnPlace)];

    HeroModel Selected => Game.Heroes.Selected!;

    static NavigatorState Navigator => App.Current.RootNavigatorKey.CurrentState!;

    /// <summary>
    /// A press only hides the hint for as long as it lasts. A hit told without aiming doesn't
    /// count, so the hint is still there after the first TellOfHit. Only a hit during a press
    /// removes it for good.
    /// </summary>
    [Fact]
    public void The_hint_stays_on_the_played_hero_until_they_have_hit()
    {
        Assert.Single(Shown("hint"));
        Game.Point(PointerAction.Press, Street);
        Game.Run(0.5f);
        Assert.Empty(Shown("hint"));

        Game.Point(PointerAction.Release, Street);
        Game.Run(1);
        TellOfHit();
        Assert.Single(Shown("hint"));

        Game.Point(PointerAction.Press, Street);
        TellOfHit();
        Game.Point(PointerAction.Release, Street);
        Game.Run(1);
        Assert.Empty(Shown("hint"));

        void TellOfHit()
        {
            // The event is due in the next frame, so two frames are run to let the screen react to
            // it.
            Game.World.Events<HeroShotHitEvent>().NextFrame(new() { IsHeroSelected = true });
            Game.RunFrames(2);
        }
    }

    [Fact]
    public void The_mouse_is_out_of_sight_only_while_it_aims()
    {
        Assert.False(Game.Host.Canvas.IsMouseHidden);
        Game.Point(PointerAction.Press, Street);
        Game.Run(0.5f);
        Assert.True(Game.Host.Canvas.IsMouseHidden);

        // Losing the focus must show the mouse even though the button is still held.
        Game.Screen.HasFocus = false;
        Game.RunFrames(2);
        Assert.False(Game.Host.Canvas.IsMouseHidden);

        Game.Screen.HasFocus = true;
        Game.Point(PointerAction.Release, Street);
        // The lost focus has paused the battle. The pause menu must be closed before a press can
        // aim again.
        Game.Tap("Continue");
        Game.Run(1);
        Game.Point(PointerAction.Press, Street);
        Assert.True(Game.Host.Canvas.IsMouseHidden);
        // Back interrupts the aim without a release, and the mouse has to return all the same.
        Game.Back();
        Game.Run(1);
        Assert.False(Game.Host.Canvas.IsMouseHidden);
    }

    [Fact]
    public void The_second_mission_has_no_hint_and_no_switches_yet()
    {
        Game.EnterMission("Mission_1_2");

        Assert.Empty(Shown("hint").Concat(Shown("auto_aim")).Concat(Shown("auto_cast")));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_card_hands_over_its_hero_unless_that_has_fallen(bool hasFallen)
    {
        var (before, wanted) = (Selected, Squad[0]);
        // If the wanted hero were already selected, the case without a fall would pass without any
        // hand-over.
        Assert.NotSame(before, wanted);
        if (hasFallen)
            wanted.CurrentHealth = 0;

        Game.Click(Shown("select").First());
        Game.Run(1);

        Assert.Same(hasFallen ? before : wanted, Selected);
    }

    [Fact]
    public void A_card_tells_that_its_barricade_is_lost_until_that_stands_again_or_the_hero_falls()
    {
        var (hero, marks) = (Squad[0], new List<int>());
        Look();
        Damage(isCovered: true);
        Game.Execute(new ApplyRepairToHeroCommand(hero.Guid, 1));
        Look();
        Damage(isCovered: true);
        Damage(isCovered: false);
        // The marks in order: intact, broken, repaired, broken again, and gone because the hero
        // has fallen. The last hit is not covered, so it goes to the hero's health.
        Assert.Equal([0, 1, 0, 1, 0], marks);

        void Damage(bool isCovered)
        {
            Game.Execute(new ApplyDamageToHeroCommand(hero.Guid, Deadly, isCovered));
            Look();
        }

        void Look()
        {
            Game.RunFrames(2);
            marks.Add(Shown("barricade-lost").Count());
        }
    }

    [Fact]
    public void A_mission_can_keep_its_hero_and_hide_the_cards()
    {
        var played = Selected;
        // The lock is set while the mission runs and must hold back the very next tap. Hiding the
        // cards is checked after entering the mission again.
        Game.Location.Def.lockHeroChange = true;
        Game.Click(Shown("select").First());
        Game.Run(1);
        Assert.Same(played, Selected);

        Game.Location.Def.hideTeam = true;
        Game.EnterMission(Game.Location.Key);
        Assert.Empty(Shown("select"));
    }

    /// <summary>
    /// The second click comes with no time run after the first, so it falls into the hand-over.
    /// With two cards the later one wins. With a card and then the pause, both take effect.
    /// </summary>
    [Fact]
    public void A_card_or_a_pause_that_is_tapped_during_a_hand_over_is_not_lost()
    {
        Game.Click(Shown("select").First());
        Game.Click(Shown("select").Last());
        Game.Run(1);
        Assert.Same(Squad[^1], Game.Heroes.Selected);

        Game.Click(Shown("select").First());
        Game.Click(Shown("pause").First());
        Game.Run(1);
        Assert.Equal((Squad[0], true), (Game.Heroes.Selected, Game.Host.Clock.IsPaused));
    }

    [Theory]
    [InlineData("in the fight")]
    [InlineData("in a pause")]
    [InlineData("while it loads")]
    public void The_battle_waits_for_a_player_who_turns_to_another_window(string when)
    {
        if (when == "in a pause")
            Game.Tap("pause");
        else if (when == "while it loads")
            Game.EnterHub();
        // In the loading case the focus is lost before the mission is entered, so the battle has
        // to notice a state and not just a change.
        Game.Screen.HasFocus = false;
        if (when == "while it loads")
            Game.EnterMission("Mission_1_2");
        Game.Run(1);
        Game.Screen.HasFocus = true;
        Game.Run(1);
        // Getting the focus back doesn't resume the battle. The player has to tap Continue.
        Assert.True(Game.Host.Clock.IsPaused);

        Game.Tap("Continue");
        Game.Run(1);
        Assert.False(Game.Host.Clock.IsPaused);
    }

    [Fact]
    public void Charged_skills_pile_up_and_go_when_they_are_cast_or_their_hero_falls()
    {
        Spawn();
        var (first, second) = (Squad[2], Squad[0]);
        Game.Execute(new GainEnergyHeroCommand(first.Guid, 1));
        // This is 1e-13 short of full. The energy must still read exactly 1 and the skill must
        // count as charged, or a rounding error could withhold it.
        Game.Execute(new GainEnergyHeroCommand(second.Guid, 1 - 1e-13));
        Game.Run(1);
        Assert.Equal(1, second.Energy.ToDoubleUnsafe());

        // The button with the smallest Y belongs to the hero who was charged first. Casting it
        // must leave the other hero's button alone.
        Game.Click(Shown("cast_ability").MinBy(button => button.CanvasPosition.Y)!);
        Game.RunUntil(() => !first.IsAbilityCharged);
        Game.RunFrames(1);
        Assert.True(second.IsAbilityCharged);
        Assert.Single(Shown("cast_ability"));

        second.CurrentHealth = 0;
        Game.RunFrames(1);
        Assert.Empty(Shown("cast_ability"));
    }

    [Fact]
    public void The_screen_flashes_at_a_hit_on_the_played_hero_and_at_nothing_else()
    {
        // The card hands over to a hero with other health than the one played before. That jump in
        // the shown health must not look like a hit, so each of the 60 frames is checked for a
        // flash.
        Squad[0].CurrentHealth = 300;
        Game.RunFrames(2);
        Game.Click(Shown("select").First());
        for (var i = 0; i < 60; i++)
        {
            Game.RunFrames(1);
            Assert.All(Shown("hit"), flash => Assert.Equal(0, flash.Alpha));
        }

        Selected.CurrentHealth -= 10;
        Game.RunFrames(2);
        Assert.True(Shown("hit").Single().Alpha > 0.5f);
    }

    [Fact]
    public void The_heartbeat_of_a_dying_hero_rests_in_a_pause()
    {
        Selected.CurrentHealth = 10;
        Game.RunFrames(2);
        Assert.Single(Shown("danger"));

        Game.Tap("pause");
        Game.Run(0.5f);
        Assert.Empty(Shown("danger"));
    }

    /// <summary>
    /// Null stands for closing the menu with Back, the same call that opened it.
    /// </summary>
    [Theory]
    [InlineData("Continue")]
    [InlineData("close")]
    [InlineData(null)]
    public void However_the_pause_menu_is_closed_the_battle_goes_on(string? button)
    {
        Navigator.HandleBack();
        Game.Run(0.5f);
        Assert.True(Game.Host.Clock.IsPaused);

        if (button == null)
            Navigator.HandleBack();
        else
            Game.Tap(button);
        Game.Run(0.5f);

        Assert.False(Game.Host.Clock.IsPaused);
        // The menu must be gone from the top of the routes. A clock that runs again would not
        // prove that.
        Assert.Equal("main_menu", Navigator.TopmostRoute.Key);
    }

    [Fact]
    public void The_screen_can_be_taken_away_and_come_back()
    {
        Assert.True(Game.Sees("pause"));
        Game.World.InitiateFlow(new HideHudFlow());
        Game.Run(0.5f);
        Assert.False(Game.Sees("pause"));
        Game.World.InitiateFlow(new ShowHudFlow());
        Game.Run(0.5f);
        Assert.True(Game.Sees("pause"));
    }

    [Fact]
    public void Once_the_switch_for_shooting_is_there_it_tells_how_it_stands()
    {
        // Completing this tutorial makes the switch appear. The tap then has to both show the
        // message and change the stored property.
        Game.Execute(new CompleteTutorialCommand(CoreConstants.Tutorials.AUTO_SHOOT_UNLOCK));

        Game.Tap("auto_aim");

        Game.RunUntil(() => Game.Sees("Auto fire on"), seconds: 1);
        Assert.True(Game.Get<GamePropertiesModel>().Get(GameProperties.Booleans.PlayerAutoAim));
    }

    /// <summary>
    /// Four drops make three cards. The amount of 0 and the empty drop are left out, and the box is
    /// replaced by its contents, the gems and the hero. The hero's card has no amount, so only 750
    /// and 25 are read.
    /// </summary>
    [Fact]
    public void The_result_has_a_card_for_each_real_reward_and_counts_it_up()
    {
        const string currency = CoreConstants.DropTypes.CURRENCY;
        Navigator.PushGameOverAndWait(
        [
            Drop.BigDouble(currency, "Bucks", 750),
            Drop.BigDouble(currency, "Boosters", 0),
            Drop.None,
            Drop.LootBox("box", "box", Drop.Int(currency, "Gems", 25), Drop.Int(CoreConstants.DropTypes.HERO, "Hero_Otto", 1)),
        ], completed: true);

        Game.Run(1.4f);
        var amounts = Shown("dropsPanel").SelectMany(panel => Shown("amount", panel)).Cast<Text>().ToArray();
        // After 1.4 s the count is still on its way. The same text elements are read again later,
        // when it has finished.
        Assert.InRange(int.Parse(amounts[0].Content), 1, 749);

        Game.Run(2);
        Assert.Equal(["750", "25"], amounts.Select(amount => amount.Content.ToString()));
        Assert.Equal(3, Shown("card", Shown("dropsPanel").Single()).Count());
    }

    [Fact]
    public void A_lost_mission_is_told_first_then_summed_up_and_leaves_no_hero_on_the_stage()
    {
        foreach (var hero in Squad)
            Game.Execute(new ApplyDamageToHeroCommand(hero.Guid, 1e9, IsCovered: false));
        Game.RunUntil(() => !Game.Get<MainMenuStateModel>().HudIsVisible);
        // Back is pressed while the defeat is being told. It must not open the pause menu over it,
        // which the running clock shows.
        Navigator.HandleBack();
        Game.RunUntil(() => Game.Sees("Mission failed"));
        Assert.False(Game.Host.Clock.IsPaused);
        Assert.False(Game.Sees("leave"));

        Game.Tap("close");
        Game.RunUntil(() => Game.Sees("Defeat"));
        Assert.Single(All<HeroPreviewComponent>());

        Game.Tap("leave");
        Game.RunUntil(() => Game.Scene == SceneType.Hub);
        Assert.Empty(All<HeroPreviewComponent>());

        Game.EnterMission("Mission_1_1");
        // The defeat has hidden the battle screen, so the next mission must bring it back by
        // itself.
        Game.RunUntil(() => Game.Sees("pause"), seconds: 1);
    }

    [Fact]
    public void Changing_health_ammunition_energy_and_kills_allocate_nothing()
    {
        var squad = Squad;
        // The first round is a warm-up, in which code is compiled and buffers grow to their size.
        // Only the second round is measured.
        Play(300);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Play(300);

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        void Play(int frames)
        {
            for (var frame = 0; frame < frames; frame++)
            {
                // The values change with the frame: health falls from 400 to 101, ammunition goes
                // round from 1 to 4, and energy climbs to about 0.75. The loop uses the local
                // squad because the property would allocate an array each time.
                foreach (var hero in squad)
                    (hero.CurrentHealth, hero.CurrentAmmo, hero.Data.CurrentEnergy.Value) = (400 - frame, 1 + frame % 4, frame / 400.0);
                Game.Location.CurrentNormalizedKillCount = frame % 10;
                // The canvas is driven by hand in place of running the game, so allocations of
                // other systems don't enter the count.
                Game.Host.Canvas.Update();
                ReactionQueue.Flush();
                Game.Host.Canvas.Layout(PortraitColumn.Size);
            }
        }
    }
}
