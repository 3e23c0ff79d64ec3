using Engine.Widgets.Layout;
using Game.Domain.Campaigns;
using Game.Domain.Definitions;
using Game.Domain.Items;
using Game.Domain.Locations;
using Game.UI.Views.HubMenu;
using Game.UI.Widgets.Currencies;
using Game.UI.Widgets.Drops;
using Game.UI.Widgets.Locations;
using Velmora.DropSystem;
using Velmora.Numerics;

namespace Game.UI.Widgets.HubMenu;

/// The tab that lies over the map: what the player owns, and the card of the next mission.
[HubPage(CoreConstants.MainTabs.MAP, Seconds = 0)]
public sealed class HubMenuMapContainerWidget : StatefulWidget;

sealed class HubMenuMapContainerState : ViewState<HubMenuMapContainerWidget>, IHubMenuMapContainerState
{
    const float FadeSeconds = 0.3f;
    const int RewardsThatFit = 3;
    const float RewardGap = 16;

    [Inject] readonly CampaignsModel campaigns;
    [Inject] readonly SharedItemsModel items;

    public HubMenuMapContainerState()
    {
        InventoryButtonState = CreateChild(() => new HubMenuInventoryButtonWidget());
        PassiveIncomeButtonState = CreateChild(() => new HubMenuPassiveIncomeButtonWidget());
        SettingsButtonState = CreateChild(() => new HubMenuSettingsButtonWidget());
        QuestsButtonState = CreateChild(() => new HubMenuQuestsButtonWidget());
        CurrenciesState = CreateChild(() => new CurrenciesHeaderWidget());
        MissionPanel = CreateChild(BuildMission);
    }

    public override WidgetViewReference View => UiConstants.Views.HubMenu.HubMenuMapContainer;

    /// Whether the chapter's last mission is won and none has come after it.
    public bool IsRoadFree => campaigns.Current?.Current is { IsCompletedAtMap: true };

    public IState InventoryButtonState { get; }

    public IState PassiveIncomeButtonState { get; }

    public IState SettingsButtonState { get; }

    public IState QuestsButtonState { get; }

    public IState CurrenciesState { get; }

    public IState MissionPanel { get; }

    CrossFade BuildMission()
    {
        var mission = campaigns.Current?.Current;
        return new CrossFade(new Container(), mission == null ? new Empty() : BuildCard(mission))
        {
            ShowsSecond = mission is { IsEncountered: true, IsCompletedOnce: false },
            Seconds = FadeSeconds,
            ReverseSeconds = FadeSeconds,
        };
    }

    LocationMenuWidget BuildCard(LocationModel mission) =>
        new(mission.Key) { DropsContent = BuildDrops(mission), ViewReference = UiConstants.Views.Locations.LocationMenuWithTabs };

    Widget BuildDrops(LocationModel mission)
    {
        Widget[] rewards =
        [
            .. mission.VictoryDrops.Select(Promise),
            .. mission.CurrencyRewards.Select(static reward => Promise(CoreConstants.DropTypes.CURRENCY, reward.Key, reward.Value)),
        ];
        return rewards.Length > RewardsThatFit
            ? new ScrollGridFlow(rewards) { IsHorizontal = true, Gap = RewardGap }
            : new RowWidget(rewards) { Gap = RewardGap, Fills = true };
    }

    DropPlaceholderWidget Promise(DropDef drop) => drop switch
    {
        ItemDropDef item => new(drop.type) { SlotType = items.Get(item.item).SlotType },
        CurrencyDropDef currency => Promise(drop.type, currency.currency, currency.amount ?? default),
        HeroDropDef hero => Promise(drop.type, hero.heroKey ?? CoreConstants.Heroes.RANDOM_HERO, 1),
        _ => Promise(drop.type, CoreConstants.Currencies.BUCKS, 0),
    };

    static DropPlaceholderWidget Promise(string dropType, string itemKey, BigDouble amount) =>
        new(dropType) { DropItemKey = itemKey, Amount = amount };
}
