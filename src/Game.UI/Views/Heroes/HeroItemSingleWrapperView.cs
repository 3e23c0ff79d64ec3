/*
 * Hands State.Item to a single nested panel and adds no variables or events of its own.
 */
namespace Game.UI.Views.Heroes;

public interface IHeroItemSingleWrapperState
{
    IState Item { get; }
}

public sealed class HeroItemSingleWrapperView : AutoView<IHeroItemSingleWrapperState>
{
    [ViewPart] readonly ViewPanel itemView;

    protected override void Render()
    {
        base.Render();
        itemView.Render(State.Item);
    }
}
