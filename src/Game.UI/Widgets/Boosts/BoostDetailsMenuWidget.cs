using Velmora.Boosts;

namespace Game.UI.Widgets.Boosts;

/// Explains where a value comes from.
public sealed class BoostDetailsMenuWidget(string header, BoostTotalValueInfo totalValueInfo, BoostDetails boostDetails) : StatefulWidget
{
    public string Header => header;

    public BoostTotalValueInfo TotalValueInfo => totalValueInfo;

    public BoostDetails BoostDetails => boostDetails;

    public Action? OnClose { get; init; }
}
