using Engine.Canvas;

namespace Engine.Widgets.Animations;

// Moves the running animations on once a frame.
sealed class AnimationLoop : ElementBehaviour, ICanvasUpdate
{
    readonly List<AnimationController> running = [];

    public void Update(float seconds)
    {
        var count = running.Count; // what starts meanwhile begins in the next frame
        for (var i = 0; i < count; i++)
            if (running[i].IsRunning)
                running[i].Advance(seconds);
        running.RemoveAll(static animation => !animation.IsRunning);
    }

    internal void Add(AnimationController animation)
    {
        if (!running.Contains(animation))
            running.Add(animation);
    }
}
