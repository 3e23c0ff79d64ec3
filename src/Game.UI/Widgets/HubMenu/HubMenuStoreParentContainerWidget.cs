using Engine.Ecs;
using Game.Domain.AdOffers;

namespace Game.UI.Widgets.HubMenu;

/// <summary>The tab with the store. Whenever it opens, it has something new for whoever watches an advertisement.</summary>
[HubPage(CoreConstants.MainTabs.LOCKED, Ground = HubPageGround.Blue)]
public sealed class HubMenuStoreParentContainerWidget : StatefulWidget;

sealed class HubMenuStoreParentContainerState : HigherOrderState<HubMenuStoreParentContainerWidget>
{
    [Inject] readonly World world;

    protected override void InitState() => world.Execute(new ConfigureAdOfferRewardCommand(CoreConstants.AdOffers.IN_APP_BOOSTERS));

    protected override Widget Build(BuildContext context) => new HubMenuStoreContainerWidget();
}
