namespace Engine.Canvas;

/// <summary>A behaviour that wants to run every frame while it works.</summary>
public interface ICanvasUpdate
{
    /// <summary>Runs once a frame. Seconds are real ones, so it goes on while the game is paused.</summary>
    void Update(float seconds);
}
