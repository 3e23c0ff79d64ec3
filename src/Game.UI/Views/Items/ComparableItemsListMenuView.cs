/*
 * Sets a selected item beside the list of items it can be compared with. Each side is a child
 * state that Render passes to its own panel, and equip goes back to the state without naming an
 * item.
 */
namespace Game.UI.Views.Items;

public interface IComparableItemsListMenuState
{
    bool IsItemSelected { get; }

    /// <summary>Whether anything fits.</summary>
    bool HasItems { get; }

    IState SelectedItemPanel { get; }

    IState ComparableItemsListPanel { get; }

    /// <summary>
    /// Takes no argument, so the state must know which item is selected.
    /// </summary>
    void Equip();
}

public sealed class ComparableItemsListMenuView : AutoView<IComparableItemsListMenuState>
{
    [ViewPart] readonly ViewPanel selectedItemPanel;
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
        comparableItemsListPanel.Render(State.ComparableItemsListPanel);
    }
}
