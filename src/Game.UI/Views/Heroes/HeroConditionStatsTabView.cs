/*
 * Gives the stats tab a single panel and renders the state's content in it.
 */
namespace Game.UI.Views.Heroes;

public interface IHeroConditionStatsTabState
{
    IState ContentState { get; }
}

public sealed class HeroConditionStatsTabView : AutoView<IHeroConditionStatsTabState>
{
    [ViewPart] readonly ViewPanel contentPanel;

    protected override void Render()
    {
        base.Render();
        contentPanel.Render(State.ContentState);
    }
}
