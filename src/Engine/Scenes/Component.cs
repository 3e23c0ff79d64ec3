namespace Engine.Scenes;

/// <summary>A part of a scene object: what it shows, hits, carries or does.</summary>
/// <remarks>A component is live while it is enabled and its object is active in a scene. It wakes when it first becomes live.</remarks>
public abstract class Component
{
    SceneObject? owner;
    bool enabled = true;

    /// <summary>The object that carries this component.</summary>
    public SceneObject Object
    {
        get => owner ?? throw new InvalidOperationException($"{GetType().Name} is on no scene object yet");
        internal set => owner = value;
    }

    /// <summary>Place of the object that carries this component.</summary>
    public Transform Transform => Object.Transform;

    /// <summary>Switches this component alone on or off.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            enabled = value;
            owner?.RefreshComponent(this);
        }
    }

    /// <summary>Whether the component takes part in the game now.</summary>
    public bool IsLive { get; internal set; }

    internal bool HasWoken { get; set; }

    internal bool IsListed { get; set; }

    internal bool HasStarted { get; set; }

    /// <summary>Runs once, when the component first becomes live.</summary>
    protected internal virtual void OnAwake() { }

    /// <summary>Runs each time the component becomes live.</summary>
    protected internal virtual void OnEnable() { }

    /// <summary>Runs once, before the first frame in which the component is live.</summary>
    protected internal virtual void OnStart() { }

    /// <summary>Runs each time the component stops being live.</summary>
    protected internal virtual void OnDisable() { }

    /// <summary>Runs once, when the object is destroyed, if the component ever woke.</summary>
    protected internal virtual void OnDestroy() { }
}
