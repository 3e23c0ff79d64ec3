using Engine.Reactive;
using Engine.Scenes;

namespace Velmora;

/// <summary>Makes every computed value that reads the time stale once a frame.</summary>
public sealed class Ticker : Component, ILateFrameUpdate
{
    static readonly Signal FrameTicker = new();
    static Ticker? instance;

    /// <summary>Makes the one ticker, unless it is there already. It survives scene changes.</summary>
    public static void CreateTicker(SceneTree scenes)
    {
        if (instance == null)
            instance = new SceneObject("Ticker", scenes.Root).Add<Ticker>();
    }

    /// <summary>Makes the computation that calls this recompute every frame.</summary>
    public static void TickEveryFrame() => FrameTicker.Track();

    /// <summary>Late updates go on while play is paused, and so does the time that screens show.</summary>
    public void OnLateUpdate(float deltaTime) => FrameTicker.Invalidate();

    /// <inheritdoc/>
    protected override void OnDestroy() => instance = null;
}
