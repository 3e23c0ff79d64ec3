namespace Engine.Widgets;

/// <summary>Describes a piece of the interface. It only holds arguments; whatever lives longer is in its state.</summary>
public abstract class Widget
{
    /// <summary>Tells the widget from its siblings of the same type, or nothing.</summary>
    public Key? Key { get; set; }

    /// <summary>Makes a new state for the widget.</summary>
    protected internal abstract State CreateState(StateProvider states);

    // Whether it can take the place of an earlier one, so that the state goes on.
    internal bool CanReplace(Widget other) => GetType() == other.GetType() && Equals(Key, other.Key);
}
