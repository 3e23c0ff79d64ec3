namespace Engine.ViewBinding;

/// <summary>A named event without a value.</summary>
public sealed class ViewEvent : ViewEventBase
{
    Action? listeners;

    /// <summary>Has a listener called at each event.</summary>
    public void AddListener(Action listener) => listeners += listener;

    /// <summary>Takes a listener back.</summary>
    public void RemoveListener(Action listener) => listeners -= listener;

    /// <summary>Raises the event.</summary>
    public void Invoke() => listeners?.Invoke();
}

/// <summary>Nothing in this game uses it. A named event with a value: a bool, int, float or string.</summary>
public sealed class ViewEvent<T> : ViewEventBase
{
    Action<T>? listeners;

    /// <summary>Has a listener called at each event.</summary>
    public void AddListener(Action<T> listener) => listeners += listener;

    /// <summary>Takes a listener back.</summary>
    public void RemoveListener(Action<T> listener) => listeners -= listener;

    /// <summary>Raises the event.</summary>
    public void Invoke(T value) => listeners?.Invoke(value);
}
