using Engine.Canvas;
using Engine.Canvas.Art;
using Engine.Drawing;

namespace Engine.Widgets.Layout;

/// <summary>A plain text in one line. The style is that of <see cref="WidgetApp.TextStyle"/>.</summary>
public sealed class TextWidget(string content) : Widget
{
    /// <summary>Height of the letters.</summary>
    public float Size { get; init; } = 30;

    /// <summary>Height of the box, or that of a line.</summary>
    public float? Height { get; init; }

    /// <summary>Colours the letters.</summary>
    public Colour Colour { get; init; } = Colour.White;

    /// <summary>Where the line stands in the box.</summary>
    public TextAlign Align { get; init; } = TextAlign.Centre;

    string Content => content;

    /// <inheritdoc/>
    protected internal override State CreateState(StateProvider states) => new TextState();

    sealed class TextState : ViewState<TextWidget>
    {
        static readonly WidgetViewReference ViewReference = new(nameof(TextWidget), static () => new Element().Add(new TextView()));

        public override WidgetViewReference View => ViewReference;

        internal TextWidget Arguments => Widget;

        internal TextStyle Style => Context.App.TextStyle with { Size = Widget.Size };

        protected override WidgetSize CalculateSize()
        {
            var height = Widget.Height ?? Style.LineHeight;
            return WidgetSize.Free with { MinHeight = height, MaxHeight = height };
        }
    }

    sealed class TextView : View<TextState>
    {
        Text? text;

        protected override void Render()
        {
            var widget = State.Arguments;
            text ??= Element.Add(new Text(State.Style));
            (text.Style, text.Align, text.Tint) = (State.Style, widget.Align, widget.Colour);
            text.SetContent(widget.Content);
        }
    }
}
