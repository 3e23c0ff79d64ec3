/*
 * Checks trails and lines by how far their corners reach along Z. The camera looks straight down
 * from a height of 20, and everything flies or lies along Z. Fly moves an object by hand and steps
 * the scene after each move, then Reach collects the batch and returns its lowest and highest Z.
 */
using System.Numerics;
using Engine.Effects;
using Engine.Scenes;

namespace Engine.Tests.Effects;

public sealed class RayTests
{
    readonly SceneTree scenes = new();
    readonly SceneObject camera;
    readonly QuadBatch batch = new();

    public RayTests()
    {
        camera = new SceneObject("Camera", scenes.Root);
        camera.Transform.Place(new Vector3(0, 20, 0), Quaternion.CreateFromYawPitchRoll(0, MathF.PI / 2, 0));
    }

    [Theory]
    [InlineData(1 / 30f)]
    [InlineData(1 / 60f)]
    [InlineData(1 / 144f)]
    public void A_trail_is_as_long_as_its_object_flies_in_its_time(float frame)
    {
        var bullet = AddBullet();

        Fly(bullet, speed: 20, seconds: 0.5f, frame);

        var (low, high) = Reach();
        Assert.Equal(bullet.Transform.Position.Z, high, 0.01f);
        // 20 units a second for 0.1 s make 2 units at any frame rate. At 144 frames a second that
        // time is 14.4 frames, so the tail has to end between two of them.
        Assert.Equal(20 * 0.1f, high - low, 0.01f);
    }

    [Fact]
    public void A_bullet_that_is_fired_again_draws_no_line_from_where_it_ended()
    {
        var bullet = AddBullet();
        Fly(bullet, speed: 20, seconds: 0.5f, 1 / 60f);

        // The bullet ended at 10 and is moved while it is off. One frame later it is at 0.33. A
        // low of 0 shows that the new trail starts where the bullet was switched on; a line from
        // the old end would have its low at 0.33.
        bullet.Active = false;
        bullet.Transform.Position = Vector3.Zero;
        bullet.Active = true;
        Fly(bullet, speed: 20, seconds: 1 / 60f, 1 / 60f);

        Assert.InRange(Reach().Low, -0.01f, 0.01f);
    }

    [Fact]
    public void A_line_runs_through_its_points_wherever_its_object_stands()
    {
        var holder = new SceneObject("Ray", scenes.Root);
        holder.Transform.Position = new Vector3(0, 0, 3);
        var line = holder.Add(new LineStroke());
        (line.Points[0], line.Points[1]) = (new Vector3(0, 0, 1), new Vector3(0, 0, 5));
        // The points count from the object at 3, giving 1 + 3 and 5 + 3. In the world they are
        // taken as they stand.
        Assert.Equal((4, 8), Reach());

        line.InWorld = true;
        Assert.Equal((1, 5), Reach());
    }

    SceneObject AddBullet()
    {
        var bullet = new SceneObject("Bullet", scenes.Root);
        bullet.Add(new Trail { Duration = 0.1f });
        return bullet;
    }

    void Fly(SceneObject bullet, float speed, float seconds, float frame)
    {
        // Half a frame of slack keeps the last step in spite of rounding: 0.5 s at 1/30 gives 15
        // steps.
        for (var time = frame; time < seconds + frame / 2; time += frame)
        {
            bullet.Transform.Position += new Vector3(0, 0, speed * frame);
            scenes.LateUpdate(frame);
        }
    }

    (float Low, float High) Reach()
    {
        batch.Collect(scenes, camera.Transform, LayerMask.All);
        // With nothing drawn, low stays above high, which no check here accepts.
        var (low, high) = (float.MaxValue, float.MinValue);
        foreach (var corner in batch.Corners)
            (low, high) = (MathF.Min(low, corner.Position.Z), MathF.Max(high, corner.Position.Z));
        return (low, high);
    }
}
