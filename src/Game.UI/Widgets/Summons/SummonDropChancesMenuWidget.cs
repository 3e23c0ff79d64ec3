/*
 * Lists the summon items that are available in a column, one card each, in the order of the model.
 * A card gets just the key and finds the rest itself.
 */
using Engine.Widgets.Layout;
using Game.Domain.Summons;

namespace Game.UI.Widgets.Summons;

/// <summary>What a summon can bring, and how often.</summary>
public sealed class SummonDropChancesMenuWidget : StatefulWidget;

sealed class SummonDropChancesMenuState : HigherOrderState<SummonDropChancesMenuWidget>
{
    const float Gap = 10;

    [Inject] readonly SummonItemsModel items;

    protected override Widget Build(BuildContext context) =>
        new ColumnWidget(items.Values.Where(static item => item.IsAvailable).Select(static item => new SummonDropChanceItemWidget(item.Key))) { Gap = Gap };
}
