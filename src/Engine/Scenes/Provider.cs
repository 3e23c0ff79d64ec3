namespace Engine.Scenes;

/// <summary>Puts an authored component on its object's entity each time the object becomes active. Documents set the component's fields as if they were the provider's own.</summary>
public abstract class Provider<T> : EntityProvider where T : struct
{
    /// <summary>The component as it is authored.</summary>
    public T Value = new();

    /// <inheritdoc/>
    protected internal sealed override void OnEnable()
    {
        base.OnEnable();
        OnInitialised();
        World.Store<T>().Set(Entity, Value);
    }

    /// <summary>Completes the value before the entity receives it.</summary>
    protected virtual void OnInitialised() { }
}
