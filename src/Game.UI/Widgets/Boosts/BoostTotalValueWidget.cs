/*
 * Passes one finished total to its view: the widget carries a BoostTotalValueInfo, and the state
 * reads key, output type and value from it on access, without adding up any boosts itself.
 */
using Game.UI.Views.Boosts;
using Velmora.Numerics;

namespace Game.UI.Widgets.Boosts;

/// <summary>What all boosts of a parameter make together.</summary>
public sealed class BoostTotalValueWidget(BoostTotalValueInfo info) : StatefulWidget
{
    public BoostTotalValueInfo Info => info;
}

sealed class BoostTotalStatState : ViewState<BoostTotalValueWidget>, IBoostTotalValueState
{
    public override WidgetViewReference View => UiConstants.Views.Boosts.TotalValue;

    public string StatKey => Widget.Info.StatKey;

    public string StatOutputType => Widget.Info.OutputType;

    public BigDouble StatValue => Widget.Info.StatValue;
}
