/*
 * Builds the element tree of one dialog: a backdrop around a popup with an optional title, the
 * message and a row of buttons. It puts itself on no canvas; DialogManager adds Element when the
 * dialog's turn comes and destroys it on the answer.
 */
using Engine.Canvas;
using Engine.Canvas.Art;

namespace Velmora.Dialogs;

/// <summary>The elements of a dialog.</summary>
sealed class DialogWindow
{
    readonly Theme theme;
    readonly Row buttons = new() { Height = 112, Gap = 24 };

    public DialogWindow(Theme theme, string title, string message)
    {
        this.theme = theme;
        Element = new Backdrop { Box = theme.Box("dim") };
        var popup = Element.Add(new Column
        {
            Width = 860,
            Height = Extent.Content,
            Padding = new Edges(48, 40, 48, 48),
            Gap = 36,
            Box = theme.Box("popup"),
        });
        // Without a title no element is added, not even an empty one.
        if (title != "")
            popup.Add(MakeText("h3", title)).Height = Extent.Content;
        popup.Add(MakeText("body", message)).Height = Extent.Content;
        popup.Add(buttons);
    }

    public Element Element { get; }

    /// <summary>
    /// Buttons stand in the order of the calls. A click only runs onClick, which has to close the
    /// dialog itself.
    /// </summary>
    public void AddButton(string label, bool isMain, Action onClick)
    {
        var button = buttons.Add(new Element { Grow = 1, Box = theme.Box(isMain ? "btn-gold" : "btn-blue") });
        button.Add(new Button()).Clicked += onClick;
        button.Add(MakeText("btn", label));
    }

    Text MakeText(string style, string content)
    {
        var text = new Text(theme.Text(style)) { Align = TextAlign.Centre, Wraps = true };
        text.SetContent(content);
        return text;
    }
}
