using Engine.Cameras;
using Engine.Scenes;

namespace Velmora.Scripts;

/// <summary>Nothing in this game uses it. Lets an orthographic camera see equally far to the left and right on every screen.</summary>
public sealed class ScaleCameraToMatchWidth : Component, ILateFrameUpdate
{
    /// <summary>The camera, if there is one.</summary>
    public Camera? Cam { get; set; }

    /// <summary>Metres from the middle to the left and right edge of the picture.</summary>
    public float BaseSize { get; set; } = 10;

    /// <summary>The least that is seen from the middle to the upper edge, in metres.</summary>
    public float MinSize { get; set; }

    /// <summary>The most that is seen from the middle to the upper edge, in metres.</summary>
    public float MaxSize { get; set; } = 6;

    /// <inheritdoc/>
    public void OnLateUpdate(float deltaTime)
    {
        var screen = Object.Tree!.ScreenSize;
        if (Cam != null && screen.X > 0)
            Cam.OrthographicSize = Math.Clamp(BaseSize * screen.Y / screen.X, MinSize, MaxSize);
    }
}
