/*
 * Checks a camera's arithmetic against itself and against the matrices used for drawing. The tests
 * place a camera through Add, which hangs it in the scene tree of the test, map a world point to
 * the screen or viewport and compare by Near, or go back along a ray to the same point. The last
 * test changes order, purpose and activity of two cameras in turn and asks Camera.FindMain which
 * one counts. Screen positions have their origin at the bottom left, and their Z is the depth in
 * front of the camera.
 */
using System.Numerics;
using Engine.Cameras;
using Engine.Hosting;
using Engine.Scenes;

namespace Engine.Tests.Cameras;

public sealed class CameraTests
{
    static readonly Vector2 Portrait = new(540, 960);

    readonly SceneTree scenes = new();

    [Fact]
    public void What_is_right_above_and_ahead_in_the_world_is_so_on_the_screen()
    {
        var camera = Add(new Vector3(0, 1, -5));

        var ahead = camera.WorldToScreen(new Vector3(0, 1, 5), Portrait);
        var aside = camera.WorldToScreen(new Vector3(1, 2, 5), Portrait);

        // The point lies straight ahead, so it falls on the middle of 540 x 960, and its depth is
        // 5 - (-5) = 10.
        Near(new Vector3(270, 480, 10), ahead);
        Assert.True(aside.X > ahead.X && aside.Y > ahead.Y);
        Assert.True(camera.WorldToScreen(new Vector3(0, 1, -9), Portrait).Z < 0, "a point behind the camera has a negative depth");
    }

    [Theory]
    [InlineData(1080, 1920)]
    [InlineData(360, 640)]
    [InlineData(1920, 1080)]
    [InlineData(360, 900)]
    public void The_portrait_column_shows_the_same_part_of_the_world_in_every_window(int width, int height)
    {
        var camera = Add(new Vector3(0, 4.4f, -10), 8, 3, 0);
        var window = new Vector2(width, height);
        var point = new Vector3(1.2f, 0, 2);

        var inUnits = camera.WorldToScreen(point, PortraitColumn.Size);

        // ToScreen takes heights measured from the top, while WorldToScreen measures from the
        // bottom, hence the flip before the two can be compared.
        var expected = new PortraitColumn(window).ToScreen(new Vector2(inUnits.X, PortraitColumn.Size.Y - inUnits.Y));
        Near(new Vector3(expected, inUnits.Z), camera.WorldToScreen(point, window));
    }

    [Theory]
    [InlineData(540, 960, false)]
    [InlineData(1600, 900, false)]
    [InlineData(1600, 900, true)]
    public void A_ray_through_the_picture_of_a_point_meets_the_point(int width, int height, bool isOrthographic)
    {
        var camera = Add(new Vector3(2, 3, -4), 20, -35, 5);
        camera.IsOrthographic = isOrthographic;
        var window = new Vector2(width, height);
        var point = new Vector3(-1, 0.5f, 6);

        var seen = camera.WorldToScreen(point, window);
        var (origin, direction) = camera.ScreenPointToRay(new Vector2(seen.X, seen.Y), window);

        // The dot product is the distance along the ray to the spot nearest the point. This holds
        // only for a direction of length 1, so the line checks that as well.
        Near(point, origin + direction * Vector3.Dot(point - origin, direction));
        Near(point, camera.ViewportToWorld(camera.WorldToViewport(point, window), window));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_picture_is_drawn_where_the_camera_says_that_things_are(bool isOrthographic)
    {
        var camera = Add(new Vector3(2, 3, -4), 20, -35, 5);
        camera.IsOrthographic = isOrthographic;
        var point = new Vector3(-1, 0.5f, 6);

        // System.Numerics multiplies row vectors from the left, so the view has to come before the
        // projection.
        var drawn = Vector4.Transform(new Vector4(point, 1), camera.View * camera.Projection(Portrait));

        var expected = camera.WorldToViewport(point, Portrait);
        // Dividing by W gives -1 to 1, and halving and adding 0.5 gives the viewport's 0 to 1. In
        // perspective W is the depth; in an orthographic picture W carries no depth, so Z is
        // compared with itself there.
        Near(expected, new Vector3(drawn.X / drawn.W / 2 + 0.5f, drawn.Y / drawn.W / 2 + 0.5f, isOrthographic ? expected.Z : drawn.W));
        Assert.InRange(drawn.Z / drawn.W, 0, 1);
    }

    [Fact]
    public void The_live_camera_with_the_highest_order_shows_the_game()
    {
        Assert.Null(Camera.FindMain(scenes));
        var first = Add(Vector3.Zero);
        var second = Add(Vector3.Zero);
        // Both have the same order here, and the one added first is expected to win.
        Assert.Same(first, Camera.FindMain(scenes));

        second.Order = 10;
        Assert.Same(second, Camera.FindMain(scenes));

        second.IsForPicture = true;
        Assert.Same(first, Camera.FindMain(scenes));
        second.IsForPicture = false;

        second.Object.Active = false;
        Assert.Same(first, Camera.FindMain(scenes));
    }

    /// <summary>
    /// Angles are in degrees. A positive down tips the view below the horizon and a positive right
    /// turns it towards +X, because the camera looks along +Z when unturned.
    /// </summary>
    Camera Add(Vector3 position, float down = 0, float right = 0, float roll = 0)
    {
        var holder = new SceneObject("Camera", scenes.Root);
        holder.Transform.Place(position, Quaternion.CreateFromYawPitchRoll(right * MathF.PI / 180, down * MathF.PI / 180, roll * MathF.PI / 180));
        return holder.Add<Camera>();
    }

    static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.01f, $"expected {expected}, got {actual}");
}
