using Engine.Canvas;
using Engine.Widgets.Layout;

namespace Game.UI.Widgets.Currencies;

/// The main currencies at the right end of a screen's header.
public sealed class CurrenciesHeaderWidget : StatefulWidget;

sealed class CurrenciesHeaderState : HigherOrderState<CurrenciesHeaderWidget>
{
    protected override Widget Build(BuildContext context) =>
        new RowWidget(
            new CurrencyWidget(CoreConstants.Currencies.BUCKS),
            new CurrencyWidget(CoreConstants.Currencies.BOOSTERS),
            new CurrencyWidget(CoreConstants.Currencies.GEMS))
        {
            Align = Alignment.End,
            Fills = true,
        };
}
