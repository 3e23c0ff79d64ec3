using Engine.Canvas;
using Engine.Scenes;

namespace Engine.Hosting;

/// <summary>Stands for the window in a game that runs without one.</summary>
public sealed class NoScreen(Vector2 size) : IGameScreen
{
    GameInput? input;

    /// <inheritdoc/>
    public Vector2 Size { get; set; } = size;

    /// <inheritdoc/>
    public bool IsHidden { get; set; }

    /// <inheritdoc/>
    public bool HasFocus { get; set; } = true;

    /// <inheritdoc/>
    public bool IsCloseRequested => false;

    /// <inheritdoc/>
    public int TargetFrameRate { get; set; } = 60;

    /// <inheritdoc/>
    public bool HighQuality { get; set; } = true;

    /// <inheritdoc/>
    public void ReadInput(GameInput input) => this.input = input;

    /// <inheritdoc/>
    public void ServeMouse(CanvasRoot canvas)
    {
        if (canvas.MouseGoal is { } goal)
            input!.Add(new PointerEvent(PointerAction.Move, canvas.ToScreen(goal)));
        canvas.MouseGoal = null;
    }

    /// <inheritdoc/>
    public void Draw(SceneTree scenes, CanvasRoot canvas) { }

    /// <inheritdoc/>
    public void SavePicture(string path) => Log.Info($"No picture '{path}': the game runs without a window");

    /// <inheritdoc/>
    public void Dispose() { }
}
