using Engine.Canvas;
using Engine.Canvas.Art;
using Engine.Drawing;
using Engine.Widgets;

namespace Velmora.UI.Views;

/// <summary>What a <see cref="DebugListItemView"/> shows.</summary>
public interface IDebugListItemState
{
    /// <summary>The text at the left.</summary>
    string PrimaryText { get; }

    /// <summary>The text at the right.</summary>
    string SecondaryText { get; }

    /// <summary>Colour of the text at the left.</summary>
    Colour PrimaryTextColor { get; }

    /// <summary>Colour of the text at the right.</summary>
    Colour SecondaryTextColor { get; }

    /// <summary>How the letters look.</summary>
    TextStyle TextStyle { get; }

    /// <summary>The player tapped the row.</summary>
    void OnClick();
}

/// <summary>A row with two texts that can be tapped. It is made in code, so that lists for developers need none of the game's views.</summary>
public sealed class DebugListItemView : View<IDebugListItemState>
{
    internal const float Height = 84;

    internal static readonly WidgetViewReference Reference = new("Views/DebugListItem View", static () => new Element().Add(new DebugListItemView()));

    Text? primaryText;
    Text? secondaryText;

    /// <inheritdoc/>
    protected override void OnAdded()
    {
        Element.Padding = new Edges(36, 0, 36, 0);
        Element.Add(new Button()).Clicked += () => State.OnClick();
    }

    /// <inheritdoc/>
    protected override void Render()
    {
        primaryText ??= Element.Add(new Text(State.TextStyle) { Align = TextAlign.Left });
        secondaryText ??= Element.Add(new Text(State.TextStyle) { Align = TextAlign.Right });
        Show(primaryText, State.PrimaryText, State.PrimaryTextColor);
        Show(secondaryText, State.SecondaryText, State.SecondaryTextColor);
    }

    static void Show(Text text, string content, Colour colour)
    {
        text.SetContent(content);
        text.Tint = colour;
    }
}
