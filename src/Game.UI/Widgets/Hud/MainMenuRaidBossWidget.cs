/*
 * Stacks a status bar in a column for each piece of raid boss data that the dynamic context gives
 * as shown.
 */
using Engine.Widgets.Layout;
using Game.ECS.DynamicData;

namespace Game.UI.Widgets.Hud;

/// <summary>A bar for each raid boss in the fight.</summary>
public sealed class MainMenuRaidBossWidget : StatefulWidget;

sealed class MainMenuRaidBossState : HigherOrderState<MainMenuRaidBossWidget>
{
    [Inject] readonly UiDynamicContext dynamicContext;

    protected override Widget Build(BuildContext context) =>
        new ColumnWidget(dynamicContext.GetShown(static (RaidBossStatusBarUiDynamicData data) => new RaidBossStatusBarWidget(data)));
}
