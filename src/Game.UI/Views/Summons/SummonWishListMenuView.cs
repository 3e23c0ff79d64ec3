namespace Game.UI.Views.Summons;

public interface ISummonWishListMenuState
{
    IState HeroesCollectionState { get; }

    IState WishListPanelState { get; }

    /// <summary>How many packs the player has to open before wishes count.</summary>
    int CallsUntilWishes { get; }

    void Complete();
}

public sealed class SummonWishListMenuView : AutoView<ISummonWishListMenuState>
{
    [ViewPart] readonly ViewPanel heroesCollectionPanel;
    [ViewPart] readonly ViewPanel heroesWishListPanelView;

    protected override AutoViewVariableBinding[] Variables => [this.Variable("calls_until_wishes", () => State.CallsUntilWishes)];

    protected override AutoViewEventBinding[] Events => [this.Event("complete", () => State.Complete())];

    protected override void Render()
    {
        base.Render();
        heroesCollectionPanel.Render(State.HeroesCollectionState);
        heroesWishListPanelView.Render(State.WishListPanelState);
    }
}
