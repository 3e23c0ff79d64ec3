/*
 * Puts a header above the content of the hero's condition page. Both are nested states, so the
 * menu itself has no variables and just passes close to the state.
 */
namespace Game.UI.Views.Heroes;

public interface IHeroConditionMenuState
{
    IState HeaderState { get; }

    IState ContentState { get; }

    void Close();
}

public sealed class HeroConditionMenuView : AutoView<IHeroConditionMenuState>
{
    [ViewPart] readonly ViewPanel headerViewPanel;
    [ViewPart] readonly ViewPanel contentViewPanel;

    protected override AutoViewEventBinding[] Events => [this.Event("close", () => State.Close())];

    protected override void Render()
    {
        base.Render();
        headerViewPanel.Render(State.HeaderState);
        contentViewPanel.Render(State.ContentState);
    }
}
