using Engine.Ecs;
using Engine.Widgets.Layout;
using Game.Domain.Campaigns;
using Game.UI.Flows.Hub;
using Game.UI.Widgets.Locations;

namespace Game.UI.Widgets.HubMenu;

/// <summary>Nothing in this game uses it. The page of the next mission of the campaign.
/// Only <see cref="OpenMissionMenuFlow"/> leads to it, which nothing starts.</summary>
[HubPage(CoreConstants.SecondaryTabs.MISSION)]
public sealed class HubMenuMissionParentContainerWidget : StatefulWidget;

sealed class HubMenuMissionParentContainerState : HigherOrderState<HubMenuMissionParentContainerWidget>
{
    [Inject] readonly CampaignsModel campaigns;
    [Inject] readonly World world;

    protected override Widget Build(BuildContext context) => campaigns.Current?.Current is { } mission
        ? new LocationMenuWidget(mission.Key) { OnClose = () => world.InitiateFlow(new SwitchTabFlow(CoreConstants.MainTabs.MAP)) }
        : new Empty();
}
