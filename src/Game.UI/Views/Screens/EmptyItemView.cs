/*
 * Passes two whole numbers and the name of a background style to its element; without events, it
 * sends nothing back to the state.
 */
namespace Game.UI.Views.Screens;

public interface IEmptyItemState
{
    int ValueFirst { get; }

    int ValueSecond { get; }

    string BgColorStyle { get; }
}

public sealed class EmptyItemView : AutoView<IEmptyItemState>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("value_first", () => State.ValueFirst, 2),
        this.Variable("value_second", () => State.ValueSecond, 4),
        this.Variable("bg_color_style", () => State.BgColorStyle, "Blue"),
    ];
}
