namespace Game.UI.Views.Items;

public interface IComparableItemsListMenuState
{
    bool IsItemSelected { get; }

    /// <summary>Whether anything fits.</summary>
    bool HasItems { get; }

    IState SelectedItemPanel { get; }

    /// <summary>What the chosen item does more or less than the one that is worn.</summary>
    IState DifferencePanel { get; }

    IState ComparableItemsListPanel { get; }

    void Equip();
}

public sealed class ComparableItemsListMenuView : AutoView<IComparableItemsListMenuState>
{
    [ViewPart] readonly ViewPanel selectedItemPanel;
    [ViewPart] readonly ViewPanel differencePanel;
    [ViewPart] readonly ViewPanel comparableItemsListPanel;

    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("is_item_selected", () => State.IsItemSelected, true),
        this.Variable("has_items", () => State.HasItems, true),
    ];

    protected override AutoViewEventBinding[] Events => [this.Event("equip", () => State.Equip())];

    protected override void Render()
    {
        base.Render();
        selectedItemPanel.Render(State.SelectedItemPanel);
        differencePanel.Render(State.DifferencePanel);
        comparableItemsListPanel.Render(State.ComparableItemsListPanel);
    }
}
