/*
 * Represents one rarity in the auto-delete choice, with its item count and mark. The mark event
 * goes to Mark, and the state owns the result.
 */
using Game.Domain.Definitions;

namespace Game.UI.Views.Items;

public interface IItemAutoDeleteItemState
{
    string Rarity { get; }

    int ItemsSameRarityCount { get; }

    bool IsMarked { get; set; }

    bool CanMark { get; }

    void Mark();
}

public sealed class ItemAutoDeleteItemView : AutoView<IItemAutoDeleteItemState>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("rarity", () => State.Rarity, ItemsRarity.Common),
        this.Variable("is_marked", () => State.IsMarked),
        this.Variable("items_same_rarity_count", () => State.ItemsSameRarityCount, 12),
        this.Variable("can_mark", () => State.CanMark, true),
    ];

    protected override AutoViewEventBinding[] Events => [this.Event("mark", () => State.Mark())];

    protected override void Activate()
    {
        base.Activate();
        // Every activation starts unmarked, so a mark left from an earlier showing does not carry
        // over. This uses the setter and does not go through Mark.
        State.IsMarked = false;
    }
}
