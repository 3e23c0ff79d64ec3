namespace Engine.ViewBinding;

/// <summary>Something that offers variables and events by name. The class of a view is one.</summary>
public abstract class ViewContext : BindingBehaviour
{
    /// <summary>The number of variables. Every object of a class has the same ones in the same order.</summary>
    public abstract int VariablesCount { get; }

    /// <summary>The number of events. Every object of a class has the same ones in the same order.</summary>
    public virtual int EventCount => 0;

    /// <summary>The bindings of the view file in the order of the document. Only a view's own class has any.</summary>
    public List<BindingBehaviour> Listeners { get; } = [];

    /// <summary>The variable at a place.</summary>
    public abstract ViewVariable GetVariable(int index);

    /// <summary>The event at a place.</summary>
    public virtual ViewEventBase GetEvent(int index) => throw new ArgumentOutOfRangeException(nameof(index));

    /// <summary>The first variable of a kind with a name, or nothing.</summary>
    public T? FindVariable<T>(ReadOnlySpan<char> name) where T : ViewVariable
    {
        for (var i = 0; i < VariablesCount; i++)
            if (GetVariable(i) is T variable && name.SequenceEqual(variable.Name))
                return variable;
        return null;
    }

    /// <summary>The first event of a kind with a name, or nothing.</summary>
    public T? FindEvent<T>(ReadOnlySpan<char> name) where T : ViewEventBase
    {
        for (var i = 0; i < EventCount; i++)
            if (GetEvent(i) is T found && name.SequenceEqual(found.Name))
                return found;
        return null;
    }
}
