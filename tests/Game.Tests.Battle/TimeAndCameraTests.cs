/*
 * Checks what runs on the clock or through the cameras: slow motion, pause, input blocking, mouse
 * aiming, shakes, the follow camera, lifetimes and held buttons. Tests start an effect by a
 * published request or a direct call on its system, let frames pass, and read the result from the
 * clock, the components or the camera. Several go on into another battle or the hub to see that
 * nothing is carried over.
 */
using System.Numerics;
using Engine.Cameras;
using Engine.Hosting;
using Engine.Scenes;
using Game.Domain.Gameplay;
using Game.ECS.Components.Common;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Input;
using Game.ECS.Requests.Camera;
using Game.ECS.Requests.Time;
using Game.ECS.Systems.Camera;
using Game.ECS.Systems.CustomButton;
using Game.ECS.Systems.Input;
using Game.ECS.Systems.Time;
using Game.UI.Flows.Battle;
using Velmora;
using Velmora.Pools;

namespace Game.Tests.Battle;

public sealed class TimeAndCameraTests : QuietStreet
{
    SlowMotionSystem SlowMotion => Game.Get<SlowMotionSystem>();

    float TimeScale => Game.Host.Clock.TimeScale;

    float Shaking => Get<HeroCameraComponent>(Played).coverCamera.Noise!.Amplitude;

    [Theory]
    [InlineData(2, 0, 0.1f, 0.2f)]
    [InlineData(2, 0, 1.9f, 0.2f)]
    [InlineData(2, 0, 2.1f, 1)]
    [InlineData(2, 3, 1.9f, 1)]
    [InlineData(2, 3, 2.5f, 0.6f)]
    [InlineData(0, 0, 5, 0.2f)]
    public void Slow_motion_counts_real_seconds(float duration, float stepIn, float after, float timeScale)
    {
        // Were the two seconds slowed as well, they would last ten at a scale of 0.2, and the row
        // with 2.1 would fail. The second request of the pair, with 0.9 for 9 s, must not replace
        // the first. A duration of zero sets no end, so 5 s later the scale is still 0.2.
        Publish(new SlowMotionStartRequest(0.2f, duration, stepIn, 0.01f), new SlowMotionStartRequest(0.9f, 9, 0, 0));

        Game.Run(after);

        Assert.Equal(timeScale, TimeScale, tolerance: 0.03);
    }

    [Theory]
    [InlineData(2, false, 0.2f)]
    [InlineData(2, true, 1)]
    [InlineData(0, false, 1)]
    public void A_stop_ends_only_a_slow_motion_that_waits_for_one_unless_it_is_instant(float duration, bool instantly, float timeScale)
    {
        Publish(new SlowMotionStartRequest(0.2f, duration, 0, 0.01f));

        // A plain stop leaves a slow motion with a duration of 2 alone and ends the one with 0,
        // which has no end of its own. An instant stop ends the timed one too.
        SlowMotion.TurnOffSlowMotion(instantly);
        Game.RunFrames(1);

        Assert.Equal(timeScale, TimeScale);
    }

    [Fact]
    public void Slow_motion_outlasts_a_pause_but_not_its_battle()
    {
        SlowMotion.TurnOnSlowMotion(0.2f);
        Game.Execute(new PauseCommand());
        Game.Run(1);
        Assert.Equal(0, TimeScale);

        Game.Execute(new UnpauseCommand());
        // No frame runs after unpausing: the slowed scale has to be back at once, not 1.
        Assert.Equal(0.2f, TimeScale);

        Game.EnterMission("Mission_1_2");
        Assert.Equal(1, TimeScale);
    }

    [Fact]
    public void A_flow_within_another_does_not_hand_the_squad_back_too_early()
    {
        // Blocks are counted: after two of them the first unblock still leaves the marker, and the
        // second removes it.
        var input = Game.Get<InputBlockSystem>();
        input.Block();
        input.Block();
        input.Unblock();
        Assert.True(Has<InputBlockedMarker>(Played));
        input.Unblock();
        Assert.False(Has<InputBlockedMarker>(Played));

        // The end of a battle blocks for good, and the next one begins afresh.
        input.Block();
        Game.EnterMission("Mission_1_2");
        // Had the block from the former battle still counted, this single unblock would not be
        // enough.
        input.Block();
        input.Unblock();
        Assert.False(Has<InputBlockedMarker>(Played));
    }

    [Fact]
    public void Without_a_touch_zone_the_mouse_aims_for_the_played_hero_and_lets_go_for_all()
    {
        // While the touch zone is shown, a press does not reach the hero through the mouse, and
        // the direction stays zero. After the zone is hidden, the button is released and pressed
        // again to begin a new drag.
        var mouse = Game.Get<MouseInputSystem>();
        mouse.OnAwake();
        var middle = Game.Screen.Size / 2;
        Game.Point(PointerAction.Press, middle);
        mouse.OnUpdate(0);
        Assert.Equal(0, Get<InputComponent>(Played).direction.Length());

        Shown("Touch Zone").Single().IsShown = false;
        Game.Point(PointerAction.Release, middle);
        Game.Point(PointerAction.Press, middle);
        mouse.OnUpdate(0);
        // The 30 units are multiplied by the column's scale to get screen pixels, so the direction
        // must read 30 again whatever the size of the screen.
        Game.Point(PointerAction.Move, middle + new Vector2(30, 0) * new PortraitColumn(Game.Screen.Size).Scale);
        mouse.OnUpdate(0);
        Assert.Equal(new Vector3(30, 0, 0), Get<InputComponent>(Played).direction);
        Assert.Equal((true, false), (Has<InputActivateMarker>(Played), Has<InputActivateMarker>(Friend)));

        Game.Point(PointerAction.Release, middle);
        mouse.OnUpdate(0);
        Assert.All(Heroes, hero => Assert.True(Has<InputReleaseMarker>(hero)));
    }

    [Fact]
    public void A_shake_dies_down_and_neither_a_weaker_one_nor_slow_motion_prolongs_it()
    {
        Publish(new CameraShakeRequest(2, 1));
        Publish(new CameraShakeRequest(0.1f, 5));
        Game.Run(0.5f);
        // Strength 2 over one second has fallen to 1 halfway. The weaker shake of 0.1 would last
        // five seconds, so zero after 1.1 s shows that it was not taken up.
        Assert.Equal(1, Shaking, tolerance: 0.1);
        Game.Run(0.6f);
        Assert.Equal(0, Shaking);

        SlowMotion.TurnOnSlowMotion(0.2f);
        // The same strong shake, asked for during slow motion, does not start at all.
        Publish(new CameraShakeRequest(2, 1));
        Game.RunFrames(1);
        Assert.Equal(0, Shaking);
    }

    [Fact]
    public void The_follow_camera_keeps_a_point_in_the_middle_until_it_is_switched_off_also_for_another_hero()
    {
        var cameras = Game.Get<HeroCameraSwitchSystem>();
        var enemy = Spawn(x: 3);
        cameras.EnableFollowCamera(Get<TransformComponent>(enemy).transform);
        Game.Run(2);

        Assert.True(cameras.IsFollowCameraActive);
        var seen = Camera.FindMain(Game.Host.Scenes)!.WorldToViewport(Get<TransformComponent>(enemy).transform.Position, Game.Host.Screen.Size);
        // The middle of the viewport is (0.5, 0.5), and the enemy may be at most 0.05 from it.
        Assert.InRange(Vector2.Distance(new(seen.X, seen.Y), new(0.5f)), 0, 0.05f);

        // The hero is changed while the follow camera is on, so switching it off has to reach the
        // cameras of all heroes, not just that of the one now selected.
        Game.World.InitiateFlow(new SelectHeroFlow(ModelOf(Friend).Guid));
        Game.Run(1);
        cameras.DisableFollowCamera();
        Game.RunFrames(1);
        Assert.DoesNotContain(Heroes, hero => Get<HeroCameraComponent>(hero).followCamera.Object.Active);
    }

    [Fact]
    public void Whoever_has_a_lifetime_ends_with_it_and_their_object_serves_another()
    {
        var prefab = Game.Host.Assets.Load<Prefab>("prefabs/Misc/SkillObject.prefab");
        var (made, gone) = (GameObjectPool.Instantiate(prefab, default, Quaternion.Identity), GameObjectPool.Instantiate(prefab, default, Quaternion.Identity));
        // Three cases: a body that lives as long as its entity, one destroyed earlier by somebody
        // else, and none. All three entities must live at 0.9 s and be gone at 1.1 s.
        var mortals = new[] { made, gone, null }.Select(body =>
        {
            var entity = Game.World.CreateEntity();
            Game.World.Set(entity, new LifetimeComponent { lifetime = 1 });
            if (body != null)
                Game.World.Set(entity, new GameObjectComponent { gameObject = body });
            return entity;
        }).ToArray();
        gone.Destroy();

        Game.Run(0.9f);
        Assert.All(mortals, entity => Assert.True(Game.World.IsLive(entity)));
        Game.Run(0.2f);
        Assert.All(mortals, entity => Assert.False(Game.World.IsLive(entity)));
        Assert.False(made.Active);
        // Getting the very same object back shows that it was returned to the pool rather than
        // destroyed.
        Assert.Same(made, GameObjectPool.Instantiate(prefab, default, Quaternion.Identity));
    }

    [Fact]
    public void Whoever_has_a_lifetime_ends_with_the_battle()
    {
        var entity = Game.World.CreateEntity();
        // So long a lifetime cannot run out here, so it is leaving the battle that ends the
        // entity.
        Game.World.Set(entity, new LifetimeComponent { lifetime = 1000 });
        Game.EnterHub();
        Assert.False(Game.World.IsLive(entity));
    }

    [Fact]
    public void A_held_button_repeats_ever_faster_until_it_is_released()
    {
        Game.EnterHub();
        var (buttons, count) = (Game.Get<CustomButtonSystem>(), 0);
        buttons.Hold(() => count++, "LevelUp", 1, 0.5f);
        // A second hold under the same name must be ignored. Its action adds 100, so a single call
        // would push the count far beyond the expected 2.
        buttons.Hold(() => count += 100, "LevelUp", 1, 0.5f);

        Game.Run(1.4f);
        Assert.Equal(2, count);
        Game.Run(1);
        // Two calls in the first 1.4 s, then seven to ten more within one second: the pauses
        // between them shrink.
        Assert.InRange(count, 9, 12);

        buttons.Release("LevelUp");
        count = 0;
        Game.Run(1);
        Assert.Equal(0, count);
    }
}
