using Engine.Canvas;

namespace Engine.Widgets.Animations;

/// <summary>Moves its child by animations. What is not animated stays as it is, and no value is clamped.</summary>
public sealed class CompositeTransition(Widget child) : Widget
{
    /// <summary>How solid the child is.</summary>
    public IAnimation<float>? Opacity { get; init; }

    /// <summary>How far the child is moved, in its own widths to the right and heights upwards.</summary>
    public IAnimation<Vector2>? Position { get; init; }

    /// <summary>The size of the child's picture.</summary>
    public IAnimation<Vector2>? Scale { get; init; }

    /// <summary>The turn of the child's picture in degrees, against the clock.</summary>
    public IAnimation<float>? Rotation { get; init; }

    Widget Child => child;

    /// <inheritdoc/>
    protected internal override State CreateState(StateProvider states) => new TransitionState();

    sealed class TransitionState : ViewState<CompositeTransition>
    {
        static readonly WidgetViewReference ViewReference = new(nameof(CompositeTransition), static () => new Element().Add(new TransitionView()));

        public TransitionState() => Child = CreateChild(() => Widget.Child);

        public override WidgetViewReference View => ViewReference;

        internal CompositeTransition Arguments => Widget;

        internal ChildState Child { get; }

        protected override WidgetSize CalculateSize() => Child.Size;
    }

    sealed class TransitionView : View<TransitionState>
    {
        ViewPanel panel = null!;
        Vector2 position;

        protected override void OnAdded() => panel = Element.Add(new ViewPanel());

        protected internal override void OnResized() => Move();

        protected override void Render()
        {
            var transition = State.Arguments;
            Element.Alpha = transition.Opacity?.Value ?? 1;
            Element.Scale = transition.Scale?.Value ?? Vector2.One;
            Element.Rotation = transition.Rotation?.Value ?? 0;
            position = transition.Position?.Value ?? Vector2.Zero;
            Move();
            panel.Render(State.Child);
        }

        void Move() => Element.Shift = position * Element.Frame.Size;
    }
}
