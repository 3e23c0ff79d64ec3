using Engine.Widgets.Layout;

namespace Game.UI.Views.Screens;

/// <summary>The bar over a scrolling list, in hundredths of its length.</summary>
public sealed class ScrollBarView : AutoView<IScrollBarState>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("start", () => (1 - State.ViewShare) * State.Position * 100, 20),
        this.Variable("length", () => State.ViewShare * 100, 40),
    ];
}
