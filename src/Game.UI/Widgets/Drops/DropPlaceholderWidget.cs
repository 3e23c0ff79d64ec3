using Engine.Widgets;
using Game.Domain.Definitions;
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
