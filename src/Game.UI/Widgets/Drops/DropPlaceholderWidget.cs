using Engine.Ecs;
using Game.Domain.Definitions;
using Game.UI.Flows;
using Game.UI.Views.Drops;
using Velmora.Numerics;

namespace Game.UI.Widgets.Drops;

/// A reward that is promised, not given yet.
public sealed class DropPlaceholderWidget(string dropType) : StatefulWidget
{
    /// "hero", "currency" or "item".
    public string DropType => dropType;

    /// What kind of item it is.
    public SlotType SlotType { get; init; }

    /// Which hero or currency it is.
    public string DropItemKey { get; init; } = "Bucks";

    public BigDouble Amount { get; init; }

    public bool IsSummonDrop { get; init; }

    public WidgetViewReference ViewReference { get; init; } = UiConstants.Views.Drops.DropPlaceholder;
}

sealed class DropPlaceholderState : ViewState<DropPlaceholderWidget>, IDropPlaceholderState
{
    [Inject] readonly World world;

    public override WidgetViewReference View => Widget.ViewReference;

    public string SlotType => Widget.SlotType.ToString();

    public string DropType => Widget.DropType;

    public string HeroKey => DropType == CoreConstants.DropTypes.HERO ? Widget.DropItemKey : "HeroAssaultJohn";

    public string CurrencyKey => IsCurrency ? Widget.DropItemKey : CoreConstants.Currencies.BUCKS;

    public BigDouble Amount => Widget.Amount;

    public bool IsSummonDrop => Widget.IsSummonDrop;

    bool IsCurrency => DropType == CoreConstants.DropTypes.CURRENCY;

    public void OpenDropInfo()
    {
        if (IsCurrency)
            world.InitiateFlow(new OpenCurrencyInfoFlow(CurrencyKey));
    }
}
