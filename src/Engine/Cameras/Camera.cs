using Engine.Hosting;
using Engine.Scenes;

namespace Engine.Cameras;

/// <summary>Looks along the object's own +Z. The live camera with the highest order shows the game.</summary>
public sealed class Camera : Component
{
    static int pictures;

    /// <summary>Degrees from the lower to the upper edge of the portrait column. A wider screen shows more to the left and right, a narrower one more above and below.</summary>
    public float FieldOfView { get; set; } = 50;

    /// <summary>Whether what is far away is drawn as large as what is near.</summary>
    public bool IsOrthographic { get; set; }

    /// <summary>Metres from the middle to the upper edge of the whole picture, when <see cref="IsOrthographic"/> is set.</summary>
    public float OrthographicSize { get; set; } = 5;

    /// <summary>Nothing nearer than this is drawn.</summary>
    public float Near { get; set; } = 0.25f;

    /// <summary>Nothing farther than this is drawn.</summary>
    public float Far { get; set; } = 400;

    /// <summary>The highest one wins; among equals the one that became live first.</summary>
    public int Order { get; set; }

    /// <summary>What the camera draws.</summary>
    public LayerMask Layers { get; set; } = LayerMask.All;

    /// <summary>Whether the sky is behind everything. Otherwise a picture of this camera is clear there.</summary>
    public bool ShowsSky { get; set; } = true;

    /// <summary>Whether smoke, sparks, trails and other effects are drawn.</summary>
    public bool ShowsEffects { get; set; } = true;

    /// <summary>Whether the camera draws a picture for a <see cref="CameraPicture"/> of the interface, instead of the game's screen.</summary>
    public bool IsForPicture { get; set; }

    /// <summary>Size of that picture in pixels; nothing while nobody shows it.</summary>
    public Vector2 PictureSize { get; set; }

    /// <summary>What quads of the interface call that picture. Pages of the atlas count up from 0, pictures count down.</summary>
    public int PicturePage { get; } = -2 - pictures++;

    /// <summary>Takes points of the world into the camera's space: +X right, +Y up, +Z away.</summary>
    public Matrix4x4 View => Matrix4x4.CreateLookToLeftHanded(Transform.Position, Transform.Forward, Transform.Up);

    /// <summary>The camera that shows the game, or none.</summary>
    public static Camera? FindMain(SceneTree scenes)
    {
        Camera? main = null;
        foreach (var camera in scenes.Track<Camera>())
            if (!camera.IsForPicture && (main == null || camera.Order > main.Order))
                main = camera;
        return main;
    }

    /// <summary>Takes the camera's space to a screen of this size; depth runs from 0 to 1.</summary>
    public Matrix4x4 Projection(Vector2 screenSize)
    {
        var size = HalfExtent(screenSize, Near) * 2;
        return IsOrthographic
            ? Matrix4x4.CreateOrthographicLeftHanded(size.X, size.Y, Near, Far)
            : Matrix4x4.CreatePerspectiveLeftHanded(size.X, size.Y, Near, Far);
    }

    /// <summary>Where a point of the world is in the picture: 0 to 1 from the lower left corner, and metres in front of the camera.</summary>
    public Vector3 WorldToViewport(Vector3 point, Vector2 screenSize)
    {
        var seen = Vector3.Transform(point, View);
        var half = HalfExtent(screenSize, seen.Z);
        return new Vector3(seen.X / half.X / 2 + 0.5f, seen.Y / half.Y / 2 + 0.5f, seen.Z);
    }

    /// <summary>The point of the world at a place in the picture, so many metres in front of the camera.</summary>
    public Vector3 ViewportToWorld(Vector3 place, Vector2 screenSize)
    {
        var across = (new Vector2(place.X, place.Y) * 2 - Vector2.One) * HalfExtent(screenSize, place.Z);
        return Transform.Position + Vector3.Transform(new Vector3(across, place.Z), Transform.Rotation);
    }

    /// <summary>Where a point of the world is on the screen: pixels from the lower left corner, and metres in front of the camera.</summary>
    public Vector3 WorldToScreen(Vector3 point, Vector2 screenSize) => WorldToViewport(point, screenSize) * new Vector3(screenSize, 1);

    /// <summary>Everything that lies under a point of the screen: where the line begins, and its direction.</summary>
    public (Vector3 Origin, Vector3 Direction) ScreenPointToRay(Vector2 point, Vector2 screenSize)
    {
        var across = new Vector3((point / screenSize * 2 - Vector2.One) * HalfExtent(screenSize, 1), 0);
        return IsOrthographic
            ? (Transform.Position + Vector3.Transform(across, Transform.Rotation), Transform.Forward)
            : (Transform.Position, Vector3.Normalize(Vector3.Transform(across + Vector3.UnitZ, Transform.Rotation)));
    }

    // Half of what is seen so many metres in front of the camera.
    Vector2 HalfExtent(Vector2 screenSize, float distance)
    {
        if (IsOrthographic)
            return new Vector2(screenSize.X / screenSize.Y, 1) * OrthographicSize;
        var column = new PortraitColumn(screenSize);
        var unit = MathF.Tan(FieldOfView * MathF.PI / 360) / (PortraitColumn.Size.Y / 2);
        return screenSize / column.Scale / 2 * unit * distance;
    }
}
