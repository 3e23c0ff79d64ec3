/*
 * Wraps one item panel so that a hold and a click reach the state as two separate calls, while the
 * panel itself draws from State.Item.
 */
namespace Game.UI.Views.Heroes;

public interface IHeroItemHoldWrapperState
{
    IState Item { get; }

    void Hold();

    void Click();
}

public sealed class HeroItemHoldWrapperView : AutoView<IHeroItemHoldWrapperState>
{
    [ViewPart] readonly ViewPanel itemView;

    protected override AutoViewEventBinding[] Events => [this.Event("on_hold", () => State.Hold()), this.Event("on_click", () => State.Click())];

    protected override void Render()
    {
        base.Render();
        itemView.Render(State.Item);
    }
}
