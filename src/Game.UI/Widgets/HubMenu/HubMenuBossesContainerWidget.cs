using Engine.Ecs;
using Engine.Widgets.Routes;
using Game.UI.Flows.Hub;
using Game.UI.Views.HubMenu;

namespace Game.UI.Widgets.HubMenu;

/// The page of the bosses. Nothing is on it yet, and no button leads there.
[HubPage(CoreConstants.MainTabs.BOSSES, Ground = HubPageGround.Blue)]
public sealed class HubMenuBossesContainerWidget : StatefulWidget;

sealed class HubMenuBossesContainerState : ViewState<HubMenuBossesContainerWidget>, IHubMenuBossesContainerState, ICloseable
{
    [Inject] readonly World world;

    public override WidgetViewReference View => UiConstants.Views.HubMenu.HubMenuBossesContainer;

    void ICloseable.Close() => world.InitiateFlow(new SwitchTabFlow(CoreConstants.MainTabs.MISSIONS));
}
