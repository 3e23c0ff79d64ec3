using Game.UI.Views.Boosts;
using Velmora.Boosts;
using Velmora.Numerics;

namespace Game.UI.Widgets.Boosts;

/// <summary>What one source adds to a parameter.</summary>
public sealed class BoostItemWidget(BoostDetails.Item item, string outputType, int order) : StatefulWidget
{
    public BoostDetails.Item Item => item;

    /// <summary>Whether the parameter reads as a number or in percent. Its parts read the same.</summary>
    public string OutputType => outputType;

    public bool IsEven => order % 2 == 0;

    public WidgetViewReference ViewReference { get; init; } = UiConstants.Views.Boosts.Item;
}

sealed class BoostItemState : ViewState<BoostItemWidget>, IBoostItemState
{
    public override WidgetViewReference View => Widget.ViewReference;

    public string LocalizationKey => Widget.Item.Info.LocalizationKey;

    public string Category => Widget.Item.Info.Category;

    public string BoostType => Widget.Item.Type.ToString();

    public string OutputType => Widget.OutputType;

    public BigDouble Value => Widget.Item.Value;

    public bool IsEven => Widget.IsEven;
}
