using Engine.Canvas;
using Engine.Canvas.Art;

namespace Engine.Cameras;

/// <summary>Shows what a second camera sees, as a part of the interface.</summary>
public sealed class CameraPicture : Element
{
    /// <summary>The camera, which must be one for pictures, or nothing.</summary>
    public Camera? Camera { get; set; }

    /// <inheritdoc/>
    protected override void Paint(CanvasPainter painter)
    {
        base.Paint(painter);
        if (Camera is not { IsLive: true, IsForPicture: true } || Canvas == null)
            return;
        Camera.PictureSize = Frame.Size * Canvas.PixelsPerUnit;
        painter.Page(Camera.PicturePage, Surface, Tint);
    }
}
