/*
 * Gives the widget tests a leaf they can find by name, click and count. Label describes it,
 * LabelState computes its text, and LabelView writes that text to Element.Name on each render.
 */
using Engine.Canvas;
using Engine.Reactive;
using Engine.Widgets;

namespace Engine.Tests.Widgets;

/// <summary>Shows a text as the name of its element. The text may follow values.</summary>
sealed class Label(Func<string> text) : StatefulWidget
{
    /// <summary>
    /// Wraps a fixed text in a function, so the state has one way to read both kinds.
    /// </summary>
    public Label(string text) : this(() => text) { }

    public WidgetSize Size { get; init; } = WidgetSize.Free;

    public Action? Clicked { get; init; }

    public Func<string> Text => text;
}

sealed class LabelState : ViewState<Label>
{
    static readonly WidgetViewReference ViewReference = new("label", static () => new Element().Add(new LabelView()));

    readonly Computed<string> text;

    public LabelState() => text = new Computed<string>(StateLifetime, () => Widget.Text());

    public override WidgetViewReference View => ViewReference;

    public string Text => text.Value;

    public IView? MountedOn { get; private set; }

    /// <summary>
    /// Looks up the callback at the click, not when the button is made.
    /// </summary>
    public void Click() => Widget.Clicked?.Invoke();

    /// <summary>
    /// MountedOn holds the view from mounting until unmounting, and is null otherwise.
    /// </summary>
    public override void Mounted(IView view) => MountedOn = view;

    public override void Unmounted(IView view) => MountedOn = null;

    protected override WidgetSize CalculateSize() => Widget.Size;
}

sealed class LabelView : View<LabelState>
{
    public int Renders { get; private set; }

    protected override void OnAdded() => Element.Add(new Button()).Clicked += () => State.Click();

    protected override void Render()
    {
        Renders++;
        Element.Name = State.Text;
    }
}
