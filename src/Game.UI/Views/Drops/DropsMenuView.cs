/*
 * Frames a set of drops: the drops are a nested state rendered in the content panel, while the
 * menu itself adds the is_repeated flag and passes close to the state.
 */
namespace Game.UI.Views.Drops;

public interface IDropsMenuState
{
    /// <summary>Whether the player had all this before and gets it once more.</summary>
    bool IsRepeated { get; }

    IState ContentState { get; }

    void Close();
}

public sealed class DropsMenuView : AutoView<IDropsMenuState>
{
    [ViewPart] readonly ViewPanel contentPanel;

    protected override AutoViewVariableBinding[] Variables => [this.Variable("is_repeated", () => State.IsRepeated)];

    protected override AutoViewEventBinding[] Events => [this.Event("close", () => State.Close())];

    protected override void Render()
    {
        base.Render();
        contentPanel.Render(State.ContentState);
    }
}
