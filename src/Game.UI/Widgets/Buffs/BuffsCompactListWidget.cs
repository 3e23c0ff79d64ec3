using Game.Domain.Buffs;

namespace Game.UI.Widgets.Buffs;

/// <summary>A short row of small icons for the buffs on a hero.</summary>
public sealed class BuffsCompactListWidget(string heroGuid) : StatefulWidget
{
    public string HeroGuid => heroGuid;
}

sealed class BuffsCompactListState : HigherOrderState<BuffsCompactListWidget>
{
    const int MostIcons = 6;

    [Inject] readonly AliveBuffsModel aliveBuffsModel;

    protected override Widget Build(BuildContext context) =>
        BuffWorldItemWidget.Row(aliveBuffsModel, Widget.HeroGuid, UiConstants.Views.Buffs.CompactItem, MostIcons);
}
