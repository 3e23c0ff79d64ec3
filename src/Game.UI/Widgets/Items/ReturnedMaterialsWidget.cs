/*
 * Shows a sum for each currency that the items marked for deletion would return, in a layout
 * chosen by how many sums there are.
 */
using Engine.Canvas;
using Engine.Widgets.Layout;
using Game.Domain.Items;
using Game.UI.Widgets.Currencies;

namespace Game.UI.Widgets.Items;

/// <summary>What the player gets for taking all marked items apart.</summary>
public sealed class ReturnedMaterialsWidget : StatefulWidget;

sealed class ReturnedMaterialsState : HigherOrderState<ReturnedMaterialsWidget>
{
    const int MaterialsThatFit = 3;

    [Inject] readonly ReceivedItemsModel items;

    protected override Widget Build(BuildContext context)
    {
        // The array fixes the sums once, so the count and the widgets shown agree.
        Widget[] materials =
        [
            .. items.PriceOfMarkedToDelete.Select(static sum =>
                new CurrencyAmountWidget(sum.Key, sum.Value) { ViewReference = UiConstants.Views.Currencies.CurrencyBigger }),
        ];
        // Three sums make a centred row, and a fourth turns it into a list that scrolls sideways.
        // The arm for 0 stands first because <= 3 matches it too.
        return materials.Length switch
        {
            0 => new Empty(),
            <= MaterialsThatFit => new RowWidget(materials) { Align = Alignment.Centre, Fills = true },
            _ => new ScrollGridFlow(materials)
            {
                IsHorizontal = true,
                Align = Alignment.Centre,
                ScrollBar = UiConstants.Views.HorizontalScrollGridFlowScrollbarBlack,
            },
        };
    }
}
