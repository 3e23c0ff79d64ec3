using Engine.Scenes;

namespace Engine.Cameras;

/// <summary>Shows the chosen virtual camera through the object's real one, and blends when another one is chosen.</summary>
public sealed class CameraBrain : Component, ILateFrameUpdate
{
    static readonly CameraBlend UsualBlend = new();

    readonly CameraNoise shaking = new() { Frequency = 12 };
    VirtualCamera? left;
    CameraView leftView;
    CameraView view;
    CameraBlend blend = UsualBlend;
    float blendTime = float.PositiveInfinity;
    float time;

    /// <summary>Which virtual cameras are meant for this brain.</summary>
    public string Channel { get; set; } = "";

    /// <summary>Whether the brain moves by itself, in real time: a pause or slow motion doesn't hold it up. Otherwise code calls <see cref="Update"/>.</summary>
    public bool UpdatesItself { get; set; } = true;

    /// <summary>How views change. The first one that fits counts; when none does, the change takes half a second.</summary>
    public CameraBlend[] Blends { get; set; } = [];

    /// <summary>The virtual camera that is shown, or that the view is changing to.</summary>
    public VirtualCamera? Shown { get; private set; }

    /// <summary>Whether the view is changing from one virtual camera to another.</summary>
    public bool IsBlending => blendTime < blend.Seconds;

    /// <summary>Moves the real camera, if the brain doesn't do so by itself.</summary>
    public void Update(float deltaTime)
    {
        if (!UpdatesItself)
            Move(deltaTime);
    }

    /// <summary>Ends a running change: the view is there at once.</summary>
    public void Cut() => blendTime = float.PositiveInfinity;

    /// <inheritdoc/>
    public void OnLateUpdate(float deltaTime)
    {
        if (UpdatesItself)
            Move(Object.Tree!.RealDeltaTime);
    }

    void Move(float deltaTime)
    {
        time += deltaTime;
        blendTime += deltaTime;
        if (Choose() is not { } chosen)
            return;
        if (chosen != Shown)
            Leave(chosen);
        view = chosen.Move(deltaTime);
        if (IsBlending)
        {
            // The camera that is being left may still move, and the view must not stop dead.
            if (left is { IsLive: true })
                leftView = left.Move(deltaTime);
            view = CameraView.Between(leftView, view, blend.Ease.At(blendTime / blend.Seconds));
        }
        Show();
    }

    VirtualCamera? Choose()
    {
        VirtualCamera? chosen = null;
        foreach (var camera in Object.Tree!.Track<VirtualCamera>())
            if (camera.Channel == Channel && (chosen == null || camera.Priority >= chosen.Priority))
                chosen = camera;
        return chosen;
    }

    void Leave(VirtualCamera next)
    {
        if (next != left || !IsBlending)
            next.Settle(); // it didn't follow its targets while it wasn't shown
        leftView = view;
        left = IsBlending ? null : Shown;
        blendTime = Shown == null ? float.PositiveInfinity : 0;
        if (Shown != null)
            blend = next.Arrival ?? Shown.Departure ?? FindBlend(Shown.Object.Name, next.Object.Name);
        Shown = next;
    }

    CameraBlend FindBlend(string from, string to)
    {
        foreach (var known in Blends)
            if (known.Fits(from, to))
                return known;
        return UsualBlend;
    }

    void Show()
    {
        shaking.Amplitude = 0;
        foreach (var shake in Object.Tree!.Track<CameraShake>())
            shaking.Amplitude += shake.StrengthAt(view.Position);
        var shown = shaking.Shake(view, time);
        Transform.Place(shown.Position, shown.Rotation);
        if (Object.Get<Camera>() is { } camera)
            (camera.FieldOfView, camera.Near) = (shown.FieldOfView, shown.Near);
    }
}
