/*
 * Frames a screen whose content is a nested view filled by Render, and hands the close event to
 * the state without a look at CloseBtnVisible, which only the element gets.
 */
namespace Game.UI.Views.Screens;

public interface IScreenState
{
    IState Content { get; }

    bool CloseBtnVisible { get; }

    void Close();
}

public sealed class ScreenView : AutoView<IScreenState>
{
    [ViewPart] readonly ViewPanel contentPanel;

    protected override AutoViewVariableBinding[] Variables => [this.Variable("close_btn_visible", () => State.CloseBtnVisible)];

    protected override AutoViewEventBinding[] Events => [this.Event("close", () => State.Close())];

    protected override void Render()
    {
        base.Render();
        contentPanel.Render(State.Content);
    }
}
