using System.Numerics;
using Engine.Cameras;
using Engine.Ecs;
using Engine.Hosting;
using Engine.Physics;
using Engine.Scenes;
using Game.Domain;
using Game.Domain.Gameplay;
using Game.Domain.Tutorials;
using Game.ECS.Components.Aiming;
using Game.ECS.Components.Common;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Weapons;
using Game.ECS.Components.WorldView;
using Game.ECS.Events.Input;
using Game.ECS.Requests.Units;
using Game.ECS.Systems.Aiming;
using Game.ECS.Systems.Camera;
using Game.ECS.Systems.Input;
using Game.UI.Views.Overlays;

namespace Game.Tests.Battle;

/// <summary>The mouse in the player's hand, through the real touch zone.</summary>
public sealed class AimingTests : IDisposable
{
    readonly QuietStreet street = new();
    readonly Entity hero;
    Vector2 mouse;

    public AimingTests()
    {
        hero = street.All<HeroSelectedMarker>().Single();
        Game.Get<TutorialsModel>().ShootingTip.FinishedAtLocation = true; // no newcomer
        Game.RunUntil(() => Game.Sees("Touch Zone"));
    }

    WholeGame Game => street.Game;

    NoScreen Screen => (NoScreen)Game.Host.Screen;

    Vector3 Aim => street.Get<AimTargetComponent>(hero).targetPosition;

    /// <summary>In pixels, as it is drawn.</summary>
    Vector2 Crosshair => new PortraitColumn(Screen.Size).Scale * street.All<WorldViewComponent>()
        .Select(view => street.Get<WorldViewComponent>(view).transform).Single(view => view.Get<AimTargetWorldView>() != null).CanvasPosition;

    string ShownCamera => Camera.FindMain(Game.Host.Scenes)!.Object.Get<CameraBrain>()!.Shown!.Object.Name;

    public void Dispose() => street.Dispose();

    [Theory]
    [InlineData(1080, 1920)]
    [InlineData(360, 640)]
    [InlineData(1920, 1080)]
    public void A_press_raises_the_hero_with_the_crosshair_on_whoever_was_under_the_mouse(int width, int height)
    {
        Screen.Size = new Vector2(width, height);
        Game.Switch(GameProperties.Booleans.UseAimLock, false);
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(-2.9f, 2.5f), (2.9f, 2.5f), (0, 9), (5, 9), (-3, 14), (1, 20), (-5, 40), (6, 40)])
        {
            var (enemy, aim) = (SpawnSturdy(x, z), Aim);
            Game.Point(PointerAction.Move, mouse = Game.SeenAt(BodyOf(enemy)));
            Game.RunFrames(1);
            Assert.InRange(Vector2.Distance(mouse, Crosshair), 0, 1);
            Assert.Equal(aim, Aim);

            Game.Point(PointerAction.Press, mouse);
            Game.RunUntil(() => street.Has<AimingMarker>(hero), seconds: 1);
            Assert.Equal("Aim Camera", ShownCamera);
            Assert.InRange(WayTo(enemy).Length(), 0, 12);

            Game.Point(PointerAction.Release, mouse);
            Game.Run(1);
            Assert.Equal("Cover Camera", ShownCamera);
            Assert.InRange(Vector2.Distance(Game.SeenAt(Aim), Crosshair), 0, 3);
            street.Publish(new UnitDestroyRequest(enemy));
        }
    }

    [Fact]
    public void Whoever_presses_again_while_the_camera_flies_back_aims_at_the_same()
    {
        Game.Switch(GameProperties.Booleans.UseAimLock, false);
        var enemy = SpawnSturdy(3, 20);
        Game.Point(PointerAction.Press, Game.SeenAt(BodyOf(enemy)));
        Game.Run(0.7f);
        for (var i = 0; i < 5; i++)
        {
            Game.Host.Input.Add(new PointerEvent(PointerAction.Release, mouse));
            Game.RunFrames(1);
            mouse = Game.Host.Canvas.ToScreen(Game.Get<HeroPointingSystem>().PlaceOfAim!.Value);
            Game.Run(0.32f);
            Assert.InRange(Vector2.Distance(Game.SeenAt(Aim), Crosshair), 0, 5);
            Game.Point(PointerAction.Press, mouse);
            Game.Run(0.7f);
            Assert.InRange(WayTo(enemy).Length(), 0, 15);
        }
    }

    [Fact]
    public void An_enemy_who_runs_is_followed_until_the_hero_is_up_and_the_hand_moves_the_crosshair_off_them()
    {
        Game.Switch(GameProperties.Booleans.UseAimLock, false);
        var enemy = SpawnSturdy(-2, 9);
        Game.Point(PointerAction.Press, mouse = Game.SeenAt(BodyOf(enemy)));
        Drag(new Vector2(40, 0));
        Game.RunUntil(() => street.Has<AimingMarker>(hero), seconds: 1, () => street.Get<PositionComponent>(enemy).position.X += 0.05f);

        Assert.InRange(Vector2.Distance(WayTo(enemy), new Vector2(-40, 0)), 0, 15);
    }

    [Fact]
    public void An_enemy_who_is_gone_leaves_the_crosshair_where_they_were_though_their_body_comes_again_as_somebody_else()
    {
        Game.Switch(GameProperties.Booleans.UseAimLock, false);
        var enemy = SpawnSturdy(-2, 9);
        var body = street.Get<GameObjectComponent>(enemy).gameObject;
        Game.Point(PointerAction.Press, mouse = Game.SeenAt(BodyOf(enemy)));
        Game.RunFrames(2);
        var pressed = Aim;
        street.Publish(new UnitDestroyRequest(enemy));
        Game.RunFrames(2);
        var newcomer = SpawnSturdy(3, 9);
        Assert.Same(body, street.Get<GameObjectComponent>(newcomer).gameObject);

        Game.RunUntil(() => street.Has<AimingMarker>(hero), seconds: 1);

        Assert.InRange(Game.Get<HeroSights>().WayTo(hero, pressed).Length(), 0, 15);
    }

    [Fact]
    public void A_hero_who_ducks_to_reload_with_the_trigger_held_comes_up_with_the_aim_where_it_was()
    {
        Game.Switch(GameProperties.Booleans.UseAimLock, false);
        var enemy = SpawnSturdy(3, 20);
        Game.Point(PointerAction.Press, Game.SeenAt(BodyOf(enemy)));
        Game.RunUntil(() => street.Has<AimingMarker>(hero), seconds: 1);

        street.Get<WeaponAmmoComponent>(hero).currentAmmo = 0;
        Game.RunUntil(() => street.Get<HeroComponent>(hero).aimingWeight == 0, seconds: 2);
        Assert.Equal("Cover Camera", ShownCamera);

        Game.RunUntil(() => street.Has<AimingMarker>(hero), seconds: 5);
        Assert.Equal("Aim Camera", ShownCamera);
        Assert.InRange(WayTo(enemy).Length(), 0, 15);
    }

    [Theory]
    [InlineData(0.2f, true, false, "Cover Camera")]
    [InlineData(0.5f, true, false, "Aim Camera")]
    [InlineData(0.5f, false, false, "Cover Camera")]
    [InlineData(0.9f, false, false, "Aim Camera")]
    [InlineData(0.9f, true, true, "Cover Camera")]
    public void The_camera_goes_to_whoever_has_risen_far_enough_to_shoot(float risen, bool holdsTrigger, bool isFriend, string shown)
    {
        var who = isFriend ? street.Friend : hero;
        Game.World.Store<AimActivateMarker>().Toggle(who, holdsTrigger);
        street.Get<HeroComponent>(who).aimingWeight = risen;

        Game.Get<HeroCameraSwitchSystem>().OnUpdate(0);
        Game.Get<CameraBrainUpdateSystem>().OnUpdate(0);

        Assert.Equal(shown, ShownCamera);
    }

    [Theory]
    [InlineData(1080, 1920, 1)]
    [InlineData(360, 640, 1)]
    [InlineData(2560, 1080, 7)]
    [InlineData(500, 1400, 7)]
    public void The_crosshair_goes_as_many_pixels_as_the_mouse_in_the_same_frame(int width, int height, int reportsInTheFrame)
    {
        Screen.Size = new Vector2(width, height);
        Hold();
        var (before, way) = (Crosshair, new Vector2(width * 0.4f, 63));

        for (var i = 0; i < reportsInTheFrame; i++)
            Game.Host.Input.Add(new PointerEvent(PointerAction.Move, mouse += way / reportsInTheFrame));
        Game.RunFrames(1);

        Assert.InRange(Vector2.Distance(before + way, Crosshair), 0, 0.5f);
    }

    [Fact]
    public void Beyond_the_window_the_hero_goes_on_aiming_and_the_crosshair_comes_back_at_once()
    {
        Hold();
        Drag(new Vector2(3000, 0));
        Assert.Equal(Screen.Size.X, Crosshair.X, tolerance: 0.5);

        Drag(new Vector2(-100, 0));
        Assert.Equal(Screen.Size.X - 100, Crosshair.X, tolerance: 0.5);
        Assert.True(street.Has<AimingMarker>(hero));
    }

    [Theory]
    [InlineData("focus lost")]
    [InlineData("blocked")]
    [InlineData("next battle")]
    public void No_hero_goes_on_aiming_when_the_touch_is_taken_away(string how)
    {
        Hold();
        Drag(new Vector2(3000, 0));

        if (how == "focus lost")
        {
            Screen.HasFocus = false;
            Game.RunUntil(() => Game.Sees("Continue"));
            Game.Host.Input.AddBack();
        }
        else if (how == "blocked")
            Game.Get<InputBlockSystem>().Block();
        else
            Game.EnterMission("Mission_1_2");
        Game.Run(1);

        Assert.Empty(street.All<AimActivateMarker>());
    }

    [Fact]
    public void What_the_mouse_does_in_a_pause_does_not_move_the_aim()
    {
        Hold();
        var before = Aim;

        Game.Execute(new PauseCommand());
        Drag(new Vector2(200, 0));
        Game.Execute(new UnpauseCommand());
        Game.RunFrames(2);

        Assert.Equal(before, Aim);
    }

    [Theory]
    [InlineData(2, 0.1f, 1)]
    [InlineData(3, 0.05f, 1)]
    [InlineData(2, 0.4f, 0)]
    [InlineData(3, 0.1f, 0, 60)]
    public void Two_quick_presses_at_one_place_are_a_double_tap(int presses, float pause, int doubles, float apart = 0)
    {
        var heard = 0;
        using var _ = Game.World.Events<InputDoubleClickEvent>().Subscribe(taps => heard += taps.Length);

        for (var i = 0; i < presses; i++)
        {
            Game.Click(Screen.Size / 2 + new Vector2(i * apart, 0));
            Game.Run(pause);
        }

        Assert.Equal(doubles, heard);
    }

    [Theory]
    [InlineData(true, 60, true)]
    [InlineData(true, 260, false)]
    [InlineData(false, 60, false)]
    public void A_resting_crosshair_settles_on_an_enemy_nearby(bool usesLock, float beside, bool settles)
    {
        Game.Switch(GameProperties.Booleans.UseAimLock, usesLock);
        var enemy = SpawnSturdy();
        Hold();
        AimAt(enemy, new Vector2(beside, 0));

        Game.Run(0.5f);

        Assert.Equal(settles, WayTo(enemy).Length() < 10);
    }

    [Theory]
    [InlineData(60, 2)]
    [InlineData(10, 0)]
    public void The_lock_never_holds_the_slowest_hand_back(int framesPerSecond, int framesBetween)
    {
        var enemy = SpawnSturdy();
        Hold();
        AimAt(enemy, Vector2.Zero);
        Game.RunUntil(() => street.Has<HeroAimLockComponent>(hero), seconds: 1);
        var before = street.Get<HeroAimFromInputComponent>(hero).screenPosition.X;

        Game.Time.FramesPerSecond = framesPerSecond;
        for (var i = 0; i < 40; i++)
        {
            Drag(Vector2.UnitX);
            Game.RunFrames(framesBetween);
        }

        Assert.Equal(before + 40, street.Get<HeroAimFromInputComponent>(hero).screenPosition.X, tolerance: 0.1);
    }

    [Fact]
    public void A_hero_fires_only_at_something_and_hits_what_the_crosshair_covers()
    {
        var enemy = SpawnSturdy();
        Hold();
        Drag(new Vector2(0, 700));
        Game.RunFrames(1);
        Assert.False(Until(() => street.Has<AimTargetDetectedMarker>(hero)));

        var health = street.EnemyOf(enemy).CurrentHealth;
        AimAt(enemy, Vector2.Zero);

        Assert.True(Until(() => street.EnemyOf(enemy).CurrentHealth < health));
    }

    [Theory]
    [InlineData(10)]
    [InlineData(60)]
    [InlineData(240)]
    public void Steering_arrives_without_overshooting_at_any_frame_rate(int framesPerSecond)
    {
        var (sights, point) = (Game.Get<HeroSights>(), new Vector3(3, 1, 12));

        for (var i = 0; i < framesPerSecond * 0.7f; i++)
        {
            sights.Steer(hero, point, speed: 15, 1f / framesPerSecond);
            Assert.True(sights.WayTo(hero, point).X > -1);
        }

        Assert.InRange(sights.WayTo(hero, point).Length(), 0, 5);
    }

    [Fact]
    public void Friends_shoot_at_whom_they_can_hit_and_duck_when_nobody_is_left()
    {
        new SceneObject("Wall", Game.Host.Scenes.ActiveScene).Add(new Collider { Centre = new Vector3(-2.5f, 1.5f, 1.5f), Size = new Vector3(3, 3, 0.2f) });
        var (hidden, open) = (SpawnSturdy(x: -2.5f), SpawnSturdy(x: 1));
        var health = street.EnemyOf(open).CurrentHealth;
        var friends = street.Heroes.Where(other => other != hero).ToArray();

        Game.Switch(GameProperties.Booleans.BotsAutoAim, true);
        Game.Run(1.5f);
        Assert.All(friends, friend => Assert.Equal(open, street.Get<AimAutoTargetComponent>(friend).enemyEntity));
        Assert.True(street.EnemyOf(open).CurrentHealth < health);

        street.Kill(open);
        street.Kill(hidden);
        Game.Run(1.2f);
        Assert.Empty(street.All<HeroStates.Aiming>());
    }

    [Fact]
    public void A_friend_waits_two_seconds_for_whoever_has_hidden_and_then_aims_at_another()
    {
        var (friend, first) = (street.Friend, SpawnSturdy(x: -2));
        Game.Switch(GameProperties.Booleans.BotsAutoAim, true);
        Game.RunUntil(() => street.Has<AimingMarker>(friend));
        var second = SpawnSturdy(x: 3);
        new SceneObject("Wall", Game.Host.Scenes.ActiveScene).Add(new Collider { Centre = new Vector3(-2, 1.5f, -0.6f), Size = new Vector3(3, 3, 0.2f) });
        Entity Choice() => street.Get<AimAutoTargetComponent>(friend).enemyEntity;
        street.Get<AimAutoTargetComponent>(friend).checkBetterEnemyCooldown = 2;

        Game.Run(1.9f);
        Assert.Equal(first, Choice());
        Game.Run(0.2f);
        Assert.Equal(second, Choice());
    }

    [Fact]
    public void The_game_never_aims_at_a_civilian()
    {
        var civilian = street.Spawn("Desert_1_Civilian", z: 2.5f);
        Hold();
        AimAt(civilian, Vector2.Zero);
        Game.Run(0.5f);
        Assert.False(street.Has<HeroAimLockComponent>(hero));

        Game.Point(PointerAction.Release, mouse);
        Game.Switch(GameProperties.Booleans.BotsAutoAim, true);
        Game.Run(1.5f);
        Assert.Empty(street.All<HeroStates.Aiming>());
    }

    [Fact]
    public void The_crosshair_is_the_pointer_only_where_a_press_would_aim()
    {
        var canvas = Game.Host.Canvas;
        Assert.True(CrosshairReplacesArrow(Screen.Size / 2));
        Assert.False(CrosshairReplacesArrow(canvas.ToScreen(canvas.FindTouchable("pause")!.Value)));
        Assert.False(CrosshairReplacesArrow(canvas.ToScreen(canvas.FindTouchable("select")!.Value)));

        Game.Switch(GameProperties.Booleans.PlayerAutoAim, true);
        Game.RunFrames(2);
        Assert.False(CrosshairReplacesArrow(Screen.Size / 2));

        bool CrosshairReplacesArrow(Vector2 place)
        {
            Game.Point(PointerAction.Move, place);
            Game.RunFrames(1);
            Assert.Equal(canvas.IsMouseHidden, Vector2.Distance(place, Crosshair) < 1);
            return canvas.IsMouseHidden;
        }
    }

    [Fact]
    public void With_auto_aim_the_hand_takes_over_the_played_hero_alone_and_gives_them_back()
    {
        var enemy = SpawnSturdy();
        Game.Location.Def.heroTargetingSpeed = 15; // as after the first missions
        Game.Switch(GameProperties.Booleans.BotsAutoAim, true);
        Game.Switch(GameProperties.Booleans.PlayerAutoAim, true);
        Hold();

        Drag(new Vector2(0, 600));
        Game.Run(0.5f);
        Assert.Equal([hero], street.Heroes.Where(each => WayTo(enemy, each).Length() > 200));

        Game.Point(PointerAction.Release, mouse);
        Game.Run(1);
        Assert.InRange(WayTo(enemy).Length(), 0, 100);
    }

    Entity SpawnSturdy(float x = 0, float z = 2.5f)
    {
        var enemy = street.Spawn(x: x, z: z);
        street.EnemyOf(enemy).CurrentHealth = 1e6;
        return enemy;
    }

    void Hold()
    {
        Game.RunFrames(1);
        Game.Point(PointerAction.Press, mouse = Screen.Size / 2);
        Game.Run(1);
    }

    void Drag(Vector2 way) => Game.Point(PointerAction.Move, mouse += way);

    void AimAt(Entity enemy, Vector2 beside)
    {
        for (var i = 0; i < 15; i++)
            Drag((WayTo(enemy) + beside) * 0.4f);
    }

    Vector2 WayTo(Entity enemy, Entity? from = null) => Game.Get<HeroSights>().WayTo(from ?? hero, BodyOf(enemy));

    Vector3 BodyOf(Entity enemy) => Game.Get<LinesOfFire>().PointOf(enemy, AimSpot.Body);

    // Whether it happens within a second.
    bool Until(Func<bool> condition)
    {
        for (var i = 0; i < 60 && !condition(); i++)
            Game.RunFrames(1);
        return condition();
    }
}
