namespace Engine.Widgets;

/// <summary>A place in the tree of states.</summary>
public readonly record struct BuildContext(WidgetApp App, State? State)
{
    /// <summary>The nearest state of a type at this place or around it, or nothing.</summary>
    public T? Find<T>() where T : State
    {
        for (var state = State; state != null; state = state.Parent)
            if (state is T found)
                return found;
        return null;
    }
}
