using System.Numerics;
using Engine.Canvas;
using Engine.Canvas.Art;
using Engine.Ecs;
using Engine.Reactive;
using Game.Domain;
using Game.Domain.Abilities;
using Game.ECS.Components.Camera;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Units;
using Game.ECS.Components.Weapons;
using Game.ECS.Components.WorldView;
using Game.ECS.DynamicData;
using Game.ECS.Events;
using Game.ECS.Events.Abilities;
using Game.ECS.Events.Input;
using Game.ECS.Events.Units;
using Game.ECS.Requests.Buffs;
using Game.ECS.Requests.Units;
using Game.ECS.Systems.WorldView;
using Game.UI.Flows.Battle;
using Game.UI.Views.Buffs;
using Game.UI.Views.Overlays;
using Velmora;

namespace Game.Tests.Campaign;

public sealed class OverlayTests : IDisposable
{
    static readonly Vector3 Street = new(0, 1, 12);

    readonly WholeGame game = new();

    public OverlayTests()
    {
        game.Switch(GameProperties.Booleans.DisableShooting, true);
        game.RunUntil(() => !Units.IsEmpty);
        game.RunFrames(2);
    }

    World World => game.World;

    Filter Units => World.Filter.With<UnitComponent>().Without<UnitDeadMarker>().Build();

    Entity Played => World.Filter.With<HeroSelectedMarker>().Build().First();

    Entity Friend => World.Filter.With<HeroComponent>().Without<HeroSelectedMarker>().Build().First();

    public void Dispose()
    {
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData(false, false, "dmg")]
    [InlineData(false, true, "dmg-skill")]
    [InlineData(true, true, "crit")]
    public void A_hit_shows_its_whole_damage_in_the_look_of_its_kind_and_the_number_goes(bool isCritical, bool isSpecial, string style)
    {
        Hit(Played, 499.2, isCritical, isSpecial);
        game.RunFrames(1);

        var number = Assert.Single(game.Shown(Assert.Single(Shown<ValueEffectWorldView>())).OfType<Text>());
        Assert.Equal("500", number.Content.ToString());
        Assert.Same(game.Host.Assets.Load<Theme>("ui/Theme").Text(style), number.Style);

        game.Run(1.2f);
        Assert.Empty(Shown<ValueEffectWorldView>());
    }

    [Fact]
    public void Pellets_make_one_number_and_friends_or_a_switched_off_setting_none()
    {
        for (var pellet = 0; pellet < 8; pellet++)
            Hit(Played, 10);
        Hit(Friend, 7);
        Hit(Friend, 70, isSpecial: true);
        game.RunFrames(1);
        game.Switch(GameProperties.Booleans.ShowDamage, false);
        Hit(Played, 9);
        game.RunFrames(1);

        Assert.Equal(["80"], Texts<ValueEffectWorldView>());
    }

    [Fact]
    public void A_number_in_every_frame_is_seen_to_its_end_though_its_data_served_another_before()
    {
        for (var frame = 1; frame <= 120; frame++)
        {
            Hit(Played, frame);
            game.RunFrames(1);
        }

        var numbers = Texts<ValueEffectWorldView>();
        Assert.InRange(numbers.Length, 30, 45);
        Assert.Equal(Enumerable.Range(121 - numbers.Length, numbers.Length).Select(number => $"{number}"), numbers);
    }

    [Fact]
    public void An_enemy_has_its_bar_over_its_head_until_it_falls()
    {
        var unit = Units.First();
        var head = World.Store<PositionComponent>().Get(unit).position + World.Store<UnitComponent>().Get(unit).healthBarUiOffset;
        var seen = game.SeenAt(head);
        Assert.Single(Shown<UnitHealthBarWorldView>(), bar => Vector2.Distance(bar.CanvasPosition, seen) < 1);

        World.Requests<UnitDamageRequest>().Publish(new(unit, Friend, default, default, 1e6, head));
        game.RunFrames(3);

        Assert.False(Units.Contains(unit));
        Assert.Equal(Units.Count, Shown<UnitHealthBarWorldView>().Length);
    }

    [Fact]
    public void What_is_behind_the_camera_is_not_seen()
    {
        Hit(Played, 10, place: new Vector3(0, 1, -60));
        game.RunFrames(1);
        Assert.Equal(0, Assert.Single(Shown<ValueEffectWorldView>()).Alpha);
    }

    [Fact]
    public void Crosshair_and_status_bar_come_back_for_a_hero_who_was_selected_while_they_were_hidden()
    {
        game.Get<AimTargetDynamicDataSystem>().HideAllCrosshair();
        game.Get<HeroStatusBarDynamicDataSystem>().HideStatusBars();
        var next = Friend;
        World.InitiateFlow(new SelectHeroFlow(World.Store<HeroComponent>().Get(next).Guid));
        game.RunUntil(() => Played == next);
        game.Run(1);
        Assert.Empty(Texts<AimTargetWorldView>());
        Assert.Empty(Texts<HeroStatusBarWorldView>());

        game.Get<AimTargetDynamicDataSystem>().ShowAllCrosshair();
        game.Get<HeroStatusBarDynamicDataSystem>().ShowStatusBars();
        game.RunFrames(1);

        var ammo = World.Store<WeaponAmmoComponent>().Get(next);
        Assert.Equal([$"{ammo.currentAmmo}", $"/{ammo.maxAmmo}"], Texts<AimTargetWorldView>());
        Assert.Equal([$"{World.Store<HeroComponent>().Get(next).model.CurrentHealth}"], Texts<HeroStatusBarWorldView>());
    }

    [Fact]
    public void A_buff_is_named_and_has_its_icon_while_it_lasts_but_a_hidden_one_is_not_seen()
    {
        foreach (var key in new[] { "buff_Mending", "buff_Provoked" })
            World.Requests<ApplyBuffRequest>().Publish(new(Played, Played, key, World.Store<HeroComponent>().Get(Played).Guid, 1));
        game.RunFrames(5);
        Assert.StartsWith("[i:buff/buff_Mending]", Assert.Single(Texts<ValueEffectWorldView>()));
        Assert.Single(Shown<BuffWorldItemView>());

        game.Run(6);
        Assert.Empty(Shown<BuffWorldItemView>());
    }

    [Fact]
    public void A_buff_for_the_whole_squad_is_named_once()
    {
        foreach (var hero in World.Filter.With<HeroComponent>().Build())
            World.Requests<ApplyBuffRequest>().Publish(new(hero, hero, "buff_Mending", World.Store<HeroComponent>().Get(hero).Guid, 1));
        game.RunFrames(5);

        Assert.Single(Texts<ValueEffectWorldView>());
    }

    [Fact]
    public void Skills_that_are_used_together_are_announced_one_after_the_other_in_rows_of_their_own()
    {
        var hero = World.Store<HeroComponent>().Get(Played);
        var ability = game.Get<AbilitiesModel>().Values.First(ability => ability.OwnerKey == hero.Key && ability.IsActivatable);
        foreach (var (skill, caster) in new[] { (ability.Guid, hero.Guid), (ability.Guid, null), ("gone", hero.Guid), (ability.Guid, hero.Guid) })
            World.Events<AbilityCastEvent>().NextFrame(new(true, skill, caster, default));

        game.Run(0.25f);
        Assert.Single(Shown<SkillCastView>());
        game.Run(0.75f);
        var names = Shown<SkillCastView>().SelectMany(game.Shown).OfType<Text>().ToArray();
        Assert.Equal(2, names.Length);
        Assert.True(names[0].CanvasPosition.Y - names[1].CanvasPosition.Y > names[0].Frame.Height);
        game.Run(1);
        Assert.Empty(Shown<SkillCastView>());
    }

    [Theory]
    [InlineData(0.5f, 1.6f, 20, 0)]
    [InlineData(-0.4f, 0.5f, 20, 90)]
    [InlineData(1.4f, 0.5f, 20, 270)]
    [InlineData(-3f, 0.5f, -2, 270)]
    public void The_pointer_turns_to_an_enemy_beyond_the_screen(float x, float y, float depth, float degrees)
    {
        var unit = Units.First();
        World.Store<UnitVisibleMarker>().Remove(unit);
        World.Store<UnitNearestToShootMarker>().Add(unit);
        World.Store<ViewBoxComponent>().Get(unit).viewPortPosition = new Vector3(x, y, depth);
        World.Commit();

        game.Get<WorldPointersDynamicDataSystem>().OnUpdate(0);
        ReactionQueue.Flush();

        var arrow = Assert.Single(Shown<PointerWorldView>()).Children[0];
        Assert.True(arrow.IsShown);
        Assert.Equal(degrees, arrow.Rotation, tolerance: 0.1f);
    }

    [Fact]
    public void A_floating_text_rises_from_its_point_of_the_canvas_wherever_the_camera_looks()
    {
        World.Events<SpawnFloatingTextEvent>().NextFrame(new(new Vector2(420, 900), "Hold the street!"));
        game.RunFrames(1);

        var text = Assert.Single(Shown<ValueEffectWorldView>());
        Assert.Equal(["Hold the street!"], Texts<ValueEffectWorldView>());
        Assert.Equal((new Vector2(420, 900), 1), (text.CanvasPosition, text.Alpha));
        game.Run(2);
        Assert.Empty(Shown<ValueEffectWorldView>());
    }

    [Fact]
    public void A_double_tap_leaves_a_ring_where_it_was()
    {
        World.Events<InputDoubleClickEvent>().NextFrame(new(new Vector2(200, 1300)));
        game.RunFrames(1);
        Assert.Equal(new Vector2(200, 1300), Assert.Single(Shown<ScreenEffectView>()).CanvasPosition);
        game.Run(1);
        Assert.Empty(Shown<ScreenEffectView>());
    }

    [Fact]
    public void Numbers_and_bars_come_and_go_without_allocating()
    {
        var context = game.Get<UiDynamicContext>();
        var numbers = Enumerable.Range(0, 24).Select(_ => new ValueEffectDynamicData(Lifetime.Eternal) { WorldPos = Street }).ToArray();
        var bar = new UnitHealthBarUiDynamicData(Lifetime.Eternal) { WorldPos = Street };
        bar.Unit.Value = World.Store<UnitComponent>().Get(Units.First()).model;
        game.Host.Clock.IsPaused = true; // only the interface goes on

        Play(600);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Play(600);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        void Play(int frames)
        {
            for (var frame = 0; frame < frames; frame++)
            {
                var number = numbers[frame % numbers.Length];
                context.Remove(number);
                (number.Value, number.ValueEffectType.Value) = (frame * 37, frame % 5 == 0 ? ValueEffectTypes.DamageCritical : ValueEffectTypes.Damage);
                context.Add(number);
                if (frame % 2 == 0)
                    context.Add(bar);
                else
                    context.Remove(bar);
                game.Host.Frame();
            }
        }
    }

    [Fact]
    public void A_battle_that_is_left_amid_numbers_leaves_nothing_to_the_next_one()
    {
        Hit(Played, 10);
        game.Get<AimTargetDynamicDataSystem>().HideAllCrosshair();
        game.RunFrames(1);

        game.EnterHub();
        game.Run(1);
        Assert.True(World.Filter.With<WorldViewComponent>().Build().IsEmpty);

        game.EnterMission("Mission_1_1");
        game.Run(1);
        Assert.Empty(Shown<ValueEffectWorldView>());
        Assert.Equal(2, Texts<AimTargetWorldView>().Length);
    }

    Element[] Shown<TView>() where TView : class => [.. game.Shown().Where(element => element.Get<TView>() != null)];

    string[] Texts<TView>() where TView : class => [.. Shown<TView>().SelectMany(game.Shown).OfType<Text>().Select(text => text.Content.ToString())];

    void Hit(Entity hero, double damage, bool isCritical = false, bool isSpecial = false, Vector3? place = null) => World.Events<UnitDamagedEvent>().NextFrame(new()
    {
        UnitId = Units.First(),
        HeroDealerId = hero,
        Amount = 1,
        AmountWithoutMaxClamp = damage,
        ImpactPosition = place ?? Street,
        IsCritical = isCritical,
        IsSpecial = isSpecial,
    });
}
