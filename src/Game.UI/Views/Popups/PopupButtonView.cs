/*
 * Shows a popup button by its key and forwards its clicks to the state.
 */
namespace Game.UI.Views.Popups;

public interface IPopupButtonState
{
    string ButtonKey { get; }

    string GetArg(int index);

    void Click();
}

public sealed class PopupButtonView : AutoView<IPopupButtonState>
{
    /// <summary>
    /// Only index 0 is asked of GetArg, so an argument at a higher index does not reach the
    /// element.
    /// </summary>
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("key", () => State.ButtonKey, "POPUP_BTN_SELECT"),
        this.Variable("arg0", () => State.GetArg(0)),
    ];

    protected override AutoViewEventBinding[] Events => [this.Event("click", () => State.Click())];
}
