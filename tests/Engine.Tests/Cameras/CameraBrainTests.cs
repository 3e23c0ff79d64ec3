/*
 * Checks how a camera brain chooses among virtual cameras and moves the real camera: priorities,
 * blends, channels, following, framing, paths and shakes. The constructor puts a Camera and a
 * CameraBrain on one object, so Place, the brain's position, is also where the view is. Tests add
 * virtual cameras with Add and let time pass with Run, which calls LateUpdate on the scene tree;
 * nothing moves before that. A first Run(Frame) usually settles the view, so that the next change
 * starts from a known camera.
 */
using System.Numerics;
using Engine.Cameras;
using Engine.Hosting;
using Engine.Scenes;

namespace Engine.Tests.Cameras;

public sealed class CameraBrainTests
{
    const float Frame = 1 / 60f;

    readonly SceneTree scenes = new();
    readonly CameraBrain brain;
    readonly Camera camera;

    public CameraBrainTests()
    {
        var holder = new SceneObject("Main", scenes.Root);
        camera = holder.Add<Camera>();
        // Only the way from Cover to Aim takes a second. The blend without names serves the other
        // pairs and cuts at once, as the way back from Aim shows.
        brain = holder.Add(new CameraBrain { Blends = [new CameraBlend { From = "Cover", To = "Aim", Seconds = 1 }, new CameraBlend { Seconds = 0 }] });
    }

    Vector3 Place => brain.Transform.Position;

    [Fact]
    public void The_view_glides_to_the_camera_of_the_highest_priority()
    {
        var cover = Add("Cover", new Vector3(0, 0, -10), 20);
        var aim = Add("Aim", new Vector3(0, 0, -2), 10);
        aim.FieldOfView = 30;
        Run(Frame);
        Assert.Equal((-10, 50), (Place.Z, camera.FieldOfView));

        aim.Priority = 30;
        Run(0.5f);
        Assert.True(brain.IsBlending);
        // Half of the one-second blend has passed: halfway from -10 to -2 is -6, and from 50 to 30
        // degrees is 40. The ranges leave room for easing.
        Assert.InRange(Place.Z, -7, -5);
        Assert.InRange(camera.FieldOfView, 37, 43);
        // Brings the total to 1.1 seconds, just past the end of the blend.
        Run(0.6f);
        Assert.Equal((-2, 30, false), (Place.Z, camera.FieldOfView, brain.IsBlending));

        aim.Object.Active = false;
        Run(Frame);
        Assert.Equal(-10, Place.Z);
        Assert.Same(cover, brain.Shown);
    }

    [Fact]
    public void A_camera_may_say_itself_how_the_view_comes_and_goes()
    {
        Add("Cover", new Vector3(0, 0, -10), 20);
        Run(Frame);
        var bullet = Add("Aim", Vector3.Zero, 30);
        (bullet.Arrival, bullet.Departure) = (new CameraBlend { Seconds = 0 }, new CameraBlend { Seconds = 1 });
        // One frame is enough, because the camera's own Arrival goes before the brain's blend of
        // one second from Cover to Aim.
        Run(Frame);
        Assert.Equal(0, Place.Z);

        bullet.Priority = 10;
        Run(0.5f);
        // Departure likewise replaces the cut that the brain would make here. Halfway from 0 to
        // -10 is -5.
        Assert.InRange(Place.Z, -7, -3);
    }

    [Fact]
    public void A_pause_holds_up_only_a_brain_that_code_moves()
    {
        Add("Cover", Vector3.Zero, 1);
        Run(Frame);
        Add("Aim", new Vector3(0, 0, 8), 2);

        brain.UpdatesItself = false;
        // The scene tree no longer moves a brain that doesn't update itself, so the blend to Aim
        // has not begun to show.
        scenes.LateUpdate(Frame);
        Assert.Equal(0, Place.Z);
        // Updates of zero seconds stand for a pause: however many come, the blend gets no further.
        for (var i = 0; i < 120; i++)
            brain.Update(0);
        Assert.Equal(0, Place.Z);

        brain.UpdatesItself = true;
        for (var i = 0; i < 120; i++)
            scenes.LateUpdate(0, Frame);
        Assert.Equal(8, Place.Z);
    }

    [Fact]
    public void A_stage_has_cameras_of_its_own()
    {
        var cover = Add("Cover", Vector3.Zero, 1);
        // Priority 200 would win easily, but only among cameras of the same channel.
        Add("Portrait", new Vector3(0, 0, 50), 200).Channel = "Stage";

        Run(Frame);

        Assert.Same(cover, brain.Shown);
    }

    [Fact]
    public void A_camera_that_follows_lags_behind_and_keeps_its_target_in_the_middle()
    {
        var target = new SceneObject("Runner", scenes.Root).Transform;
        var following = Add("Follow", Vector3.Zero, 1);
        (following.Follow, following.FollowOffset, following.FollowDamping, following.LookAt) = (target, new Vector3(0, 2, -5), 0.2f, target);
        Run(Frame);
        // On its first frame the camera stands at its offset at once, without lag.
        Assert.Equal(new Vector3(0, 2, -5), Place);

        target.Position = new Vector3(4, 0, 0);
        Run(0.2f);
        // After 0.2 seconds it is past half of the way but not there yet.
        Assert.InRange(Place.X, 2, 3.5f);
        // The target must be in the middle even while the position lags, so the damping of
        // following doesn't hold back the aim.
        Middle(target.Position);
        Run(3);
        Assert.Equal(4, Place.X, 0.01f);
    }

    [Fact]
    public void A_camera_that_comes_back_does_not_glide_from_where_it_was()
    {
        var target = new SceneObject("Runner", scenes.Root).Transform;
        var following = Add("Follow", Vector3.Zero, 1);
        (following.Follow, following.FollowDamping) = (target, 1);
        Run(Frame);
        var map = Add("Map", Vector3.UnitY, 2);
        Run(1);

        target.Position = new Vector3(40, 0, 0);
        map.Enabled = false;
        Run(Frame);

        // With a damping of 1 a camera that still remembered its old place would be far from 40
        // after one frame. It has to start afresh at its target when it is shown again.
        Assert.Equal(target.Position, Place);
    }

    [Fact]
    public void All_framed_targets_are_in_the_picture()
    {
        var targets = new[] { new Vector3(-3, 0, 5), new Vector3(2, 1, 9), new Vector3(4, 0, 6) }.Select(at =>
        {
            var target = new SceneObject("Target", scenes.Root).Transform;
            target.Position = at;
            // ToList makes each target once. Left lazy, every walk over the targets would create
            // new objects in the scene.
            return target;
        }).ToList();
        Add("Group", Vector3.Zero, 1).Framing = new CameraFraming { Others = targets };

        Run(Frame);

        foreach (var target in targets)
        {
            var seen = camera.WorldToViewport(target.Position, PortraitColumn.Size);
            // Viewport places run from 0 to 1 across the picture, and Z above 0 means in front of
            // the camera.
            Assert.True(seen is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 }, $"{target.Position} is seen at {seen}");
        }
    }

    [Fact]
    public void A_camera_rides_on_its_path_beside_its_target()
    {
        var path = new SceneObject("Path", scenes.Root).Add(new CameraPath { Points = [new(5, 1, 0), new(5, 1, 10), new(5, 1, 20)] });
        var target = new SceneObject("Walker", scenes.Root).Transform;
        var rail = Add("Rail", Vector3.Zero, 1);
        (rail.Follow, rail.Dolly) = (target, new CameraDolly { Path = path, FollowsTarget = true });
        target.Position = new Vector3(0, 0, 15);

        Run(Frame);

        // The path runs along Z at X 5, so the point beside a target at (0, 0, 15) is (5, 1, 15).
        Assert.Equal(5, Place.X, 0.01f);
        Assert.Equal(15, Place.Z, 0.5f);
    }

    [Theory]
    [InlineData(5, true)]
    [InlineData(60, false)]
    public void An_explosion_shakes_only_who_is_near(float distance, bool shakes)
    {
        Add("Cover", Vector3.Zero, 1);
        Run(Frame);
        var explosion = new SceneObject("Explosion", scenes.Root);
        explosion.Transform.Position = new Vector3(0, 0, distance);
        explosion.Add(new CameraShake { Reach = 40, Duration = 0.5f });

        Run(0.1f);
        // The camera stands at the origin: a distance of 5 is within the reach of 40, and 60 is
        // beyond it.
        Assert.Equal(shakes, brain.Transform.Rotation != Quaternion.Identity);
        // Now 0.7 seconds have passed, more than the shake's 0.5, and the rotation must be exactly
        // back.
        Run(0.6f);
        Assert.Equal(Quaternion.Identity, brain.Transform.Rotation);
    }

    VirtualCamera Add(string name, Vector3 place, int priority)
    {
        var holder = new SceneObject(name, scenes.Root);
        holder.Transform.Position = place;
        return holder.Add(new VirtualCamera { Priority = priority });
    }

    void Run(float seconds)
    {
        // The small deduction absorbs rounding, so that 0.5 seconds give 30 frames and never 31,
        // while a single Frame still gives one.
        for (var frame = 0; frame < seconds / Frame - 0.01f; frame++)
            scenes.LateUpdate(Frame);
    }

    void Middle(Vector3 point)
    {
        // The middle of the picture is (0.5, 0.5), and the point may miss it by 1% of the picture.
        var seen = camera.WorldToViewport(point, PortraitColumn.Size);
        Assert.True(Vector2.Distance(new Vector2(seen.X, seen.Y), new Vector2(0.5f)) < 0.01f, $"{point} is seen at {seen}");
    }
}
