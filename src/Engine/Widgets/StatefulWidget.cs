namespace Engine.Widgets;

/// <summary>A widget whose state is registered with the <see cref="StateProvider"/>.</summary>
public abstract class StatefulWidget : Widget
{
    /// <inheritdoc/>
    protected internal override State CreateState(StateProvider states) => states.Create(GetType());
}
