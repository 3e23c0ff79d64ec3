/*
 * Frames a popup whose header, content and footer are nested views, each filled by Render from its
 * own state, and hands the close event to the state.
 */
using Engine.Canvas;

namespace Game.UI.Views.Popups;

public interface IPopupState
{
    string PopupKey { get; }

    IState Content { get; }

    IState FooterContent { get; }

    IState HeaderContent { get; }

    bool FitsContent { get; }

    float ContentHeight { get; }

    bool CanClose { get; }

    void OnClose();
}

/// <summary>The frame in the file fits its content panel, so the popup grows with it.</summary>
public sealed class PopupView : AutoView<IPopupState>
{
    [ViewPart] readonly ViewPanel contentPanel;
    [ViewPart] readonly ViewPanel footerContentPanel;
    [ViewPart] readonly ViewPanel headerContentPanel;

    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("popup_key", () => State.PopupKey, "POPUP_KEY_MENU"),
        this.Variable("can_close", () => State.CanClose, true),
    ];

    protected override AutoViewEventBinding[] Events => [this.Event("close", () => State.OnClose())];

    protected override void Render()
    {
        base.Render();
        // With FitsContent the panel is as high as what it holds and ContentHeight is not read.
        // Otherwise ContentHeight applies, so a state only has to give it a meaning in that case.
        // The choice is made again at each Render.
        contentPanel.Height = State.FitsContent ? Extent.Content : State.ContentHeight;
        contentPanel.Render(State.Content);
        footerContentPanel.Render(State.FooterContent);
        headerContentPanel.Render(State.HeaderContent);
    }
}
