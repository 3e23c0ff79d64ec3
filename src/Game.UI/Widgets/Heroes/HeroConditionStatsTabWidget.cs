using Game.UI.Views.Heroes;
using Game.UI.Widgets.Stats;

namespace Game.UI.Widgets.Heroes;

/// <summary>All numbers of a hero and their weapon as they are at the moment.</summary>
public sealed class HeroConditionStatsTabWidget(string heroGuid) : StatefulWidget
{
    public string HeroGuid => heroGuid;
}

sealed class HeroConditionStatsTabState : ViewState<HeroConditionStatsTabWidget>, IHeroConditionStatsTabState
{
    public HeroConditionStatsTabState() => ContentState = CreateChild(() => new HeroStatsWidget(Widget.HeroGuid));

    public override WidgetViewReference View => UiConstants.Views.Heroes.ConditionStatsTab;

    public IState ContentState { get; }
}
