namespace Engine.Widgets;

/// <summary>Knows how the states of the game's widgets are made.</summary>
public sealed class StateProvider
{
    readonly Dictionary<Type, Func<State>> factories = [];

    /// <summary>Has a factory make every new state for widgets of a type.</summary>
    public void Register(Type widget, Func<State> factory) => factories[widget] = factory;

    internal State Create(Type widget) => factories.TryGetValue(widget, out var factory)
        ? factory()
        : throw new InvalidOperationException($"No state is registered for {widget.Name}");
}
