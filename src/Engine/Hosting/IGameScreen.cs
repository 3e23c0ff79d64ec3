using Engine.Canvas;
using Engine.Scenes;

namespace Engine.Hosting;

/// <summary>Where the player sees the game: a window, or nothing at all.</summary>
public interface IGameScreen : IDisposable
{
    /// <summary>Size in pixels.</summary>
    Vector2 Size { get; }

    /// <summary>Whether the game is put away (minimised), so that it should pause.</summary>
    bool IsHidden { get; }

    /// <summary>Whether the player is looking at another program.</summary>
    bool HasFocus { get; }

    /// <summary>Whether the player asked to close the game.</summary>
    bool IsCloseRequested { get; }

    /// <summary>The most frames to show in a second. With 60, the screen's own pace holds.</summary>
    int TargetFrameRate { get; set; }

    /// <summary>Whether the picture may cost what this machine can give. Without it, the game runs smoothly on weak ones.</summary>
    bool HighQuality { get; set; }

    /// <summary>Tells the game what the player did since the last frame.</summary>
    void ReadInput(GameInput input);

    /// <summary>Does with the mouse what the interface wants: hides its arrow, catches it, or takes it somewhere.</summary>
    void ServeMouse(CanvasRoot canvas) { }

    /// <summary>Shows the scenes as they are now, and the interface over them.</summary>
    void Draw(SceneTree scenes, CanvasRoot canvas);

    /// <summary>What draws the pictures.</summary>
    GraphicsDescription Describe() => new();

    /// <summary>Ends when the object and all below it can be drawn. It need not stand in a scene yet.</summary>
    Task Prepare(SceneObject scene) => Task.CompletedTask;

    /// <summary>Writes what was drawn last to a PNG file. Without a window there is nothing to write.</summary>
    void SavePicture(string path);
}
