using Engine.Widgets.Layout;
using Game.Domain.Stats;
using Game.UI.Widgets.Stats;

namespace Game.UI.Widgets.Items;

/// <summary>What stats of an item do, a line for each boost.</summary>
static class ItemStatRows
{
    public const float Gap = 10;

    /// <summary>The values as they are.</summary>
    public static Widget Build(IEnumerable<ItemStatModel> stats) => Build(stats, hasPreview: false, UiConstants.Views.Stats.ItemStatsLongItem);

    /// <summary>The values beside those of the level to which the stats look ahead.</summary>
    public static Widget BuildDouble(IEnumerable<ItemStatModel> stats, bool hasPreview) =>
        Build(stats, hasPreview, UiConstants.Views.Stats.ItemStatsLongDoubleValue);

    static ColumnWidget Build(IEnumerable<ItemStatModel> stats, bool hasPreview, WidgetViewReference view) => new(
        from stat in stats
        from line in stat.UpgradeAttributes
        select new StatsItemWidget(line, hasPreview) { ViewReference = view })
    { Gap = Gap };
}
