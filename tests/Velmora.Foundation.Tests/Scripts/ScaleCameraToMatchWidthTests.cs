/*
 * Checks that ScaleCameraToMatchWidth sets the size of an orthographic camera in LateUpdate to
 * BaseSize * height / width, but to no more than MaxSize.
 */
using System.Numerics;
using Engine.Cameras;
using Engine.Scenes;
using Velmora.Scripts;

namespace Velmora.Foundation.Tests.Scripts;

public sealed class ScaleCameraToMatchWidthTests
{
    [Theory]
    [InlineData(5, 20, 1080, 2340, 10.833f)]
    [InlineData(5, 20, 1920, 1080, 2.8125f)]
    [InlineData(10, 6, 1080, 2340, 6)]
    public void Every_screen_shows_the_same_width_of_the_world(float baseSize, float maxSize, int width, int height, float expected)
    {
        // 5 * 2340 / 1080 gives 10.833 and 5 * 1080 / 1920 gives 2.8125. In the last case 10 *
        // 2340 / 1080 would be 21.67, so the limit of 6 holds and less of the width is seen.
        var scenes = new SceneTree { ScreenSize = new Vector2(width, height) };
        var camera = new SceneObject("Camera", scenes.Root).Add(new Camera { IsOrthographic = true });
        camera.Object.Add(new ScaleCameraToMatchWidth { Cam = camera, BaseSize = baseSize, MaxSize = maxSize });

        scenes.LateUpdate(0);

        Assert.Equal(expected, camera.OrthographicSize, 0.001f);
    }
}
