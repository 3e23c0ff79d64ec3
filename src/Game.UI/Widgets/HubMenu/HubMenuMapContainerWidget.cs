/*
 * Lays the map tab together: buttons for inventory, passive income, settings, quests and
 * equipment, a currency row, and the card of the current mission. The constructor creates a child
 * state for each of these and the view reads them as properties. The mission comes from the
 * current campaign and may be missing, in which case the currency row takes the place of the card.
 * The card fades in and out with the mission's progress.
 */
using Engine.Ecs;
using Engine.Widgets.Layout;
using Game.Domain.Campaigns;
using Game.Domain.Items;
using Game.Domain.Locations;
using Game.Domain.Tutorials;
using Game.UI.Flows.Hub;
using Game.UI.Views.HubMenu;
using Game.UI.Widgets.Currencies;
using Game.UI.Widgets.Drops;
using Game.UI.Widgets.Locations;
using Game.UI.Widgets.Screens;
using Velmora.DropSystem;

namespace Game.UI.Widgets.HubMenu;

/// <summary>The tab that lies over the map, with the card of the next mission.</summary>
[HubPage(CoreConstants.MainTabs.MAP, Seconds = 0)]
public sealed class HubMenuMapContainerWidget : StatefulWidget;

sealed class HubMenuMapContainerState : ViewState<HubMenuMapContainerWidget>, IHubMenuMapContainerState
{
    const float FadeSeconds = 0.3f;
    const float RewardGap = 8;

    // More may scroll, though the card has room for five.
    const int RewardsInRow = 3;

    [Inject] readonly CampaignsModel campaigns;
    [Inject] readonly SharedItemsModel items;
    [Inject] readonly TutorialsModel tutorials;
    [Inject] readonly World world;

    public HubMenuMapContainerState()
    {
        InventoryButtonState = CreateChild(() => new HubMenuInventoryButtonWidget());
        PassiveIncomeButtonState = CreateChild(() => new HubMenuPassiveIncomeButtonWidget());
        SettingsButtonState = CreateChild(() => new HubMenuSettingsButtonWidget());
        QuestsButtonState = CreateChild(() => new HubMenuQuestsButtonWidget());
        // Equipment goes through a builder that can yield nothing, while the buttons above are
        // built regardless and leave any lock to their own state.
        EquipmentButtonState = CreateChild(BuildEquipmentButton);
        CurrenciesState = CreateChild(BuildCurrencies);
        MissionPanel = CreateChild(BuildMission);
    }

    public override WidgetViewReference View => UiConstants.Views.HubMenu.HubMenuMapContainer;

    /// <summary>Whether the last mission of all is won and the story has ended.</summary>
    public bool IsRoadFree => campaigns is { AllCompleted: true, Current: { AllMissionsCompleted: true, IsFinished: true } };

    public IState InventoryButtonState { get; }

    public IState PassiveIncomeButtonState { get; }

    public IState SettingsButtonState { get; }

    public IState QuestsButtonState { get; }

    public IState EquipmentButtonState { get; }

    public IState CurrenciesState { get; }

    public IState MissionPanel { get; }

    public void OpenMissions() => world.InitiateFlow(new SwitchTabFlow(CoreConstants.MainTabs.MISSIONS));

    // The button appears with its lesson.
    Widget BuildEquipmentButton() => tutorials.Equipment.IsCompletedOrActive ? new HubMenuEquipmentButtonWidget() : new Empty();

    // Beside a mission there is nothing to pay here. The tabs where money is spent show it.
    Widget BuildCurrencies() =>
        campaigns.Current?.Current == null ? CurrencyWidget.BuildRow(CoreConstants.Currencies.BUCKS, CoreConstants.Currencies.BOOSTERS) : new Empty();

    /// <summary>
    /// The card shows only for a mission that has been encountered but not yet completed once.
    /// After the first win IsCompletedOnce turns true, ShowsSecond turns false, and the card gives
    /// way to the empty container over 0.3 seconds.
    /// </summary>
    CrossFade BuildMission()
    {
        // Null both when there is no current campaign and when the campaign has no current
        // mission.
        var mission = campaigns.Current?.Current;
        // The card is built even while it is hidden, so the fade has something to bring in. With
        // no mission the pattern below does not match null, and the empty container stays in
        // front.
        return new CrossFade(new Container(), mission == null ? new Empty() : BuildCard(mission))
        {
            ShowsSecond = mission is { IsEncountered: true, IsCompletedOnce: false },
            Seconds = FadeSeconds,
            ReverseSeconds = FadeSeconds,
        };
    }

    /// <summary>
    /// The drops are passed in ready made, so this card uses the rewards row built here, along with
    /// a view that has tabs.
    /// </summary>
    LocationMenuWidget BuildCard(LocationModel mission) =>
        new(mission.Key) { DropsContent = BuildDrops(mission), ViewReference = UiConstants.Views.Locations.LocationMenuWithTabs };

    Widget BuildDrops(LocationModel mission)
    {
        // Victory drops come first and currencies after them. Two drops and two currency rewards
        // make four placeholders, one more than RewardsInRow, which is the case LongRow is given
        // the limit for.
        Widget[] rewards =
        [
            .. mission.VictoryDrops.Select(Promise),
            .. mission.CurrencyRewards.Select(static reward => new DropPlaceholderWidget(CoreConstants.DropTypes.CURRENCY) { DropItemKey = reward.Key, Amount = reward.Value }),
        ];
        return LongRow.Of(rewards, RewardsInRow, RewardGap);
    }

    /// <summary>
    /// The last argument supplies the amount for currency drops; one that has no amount set counts
    /// as 0.
    /// </summary>
    DropPlaceholderWidget Promise(DropDef drop) =>
        DropPlaceholderWidget.Of(drop, UiConstants.Views.Drops.DropPlaceholder, items, static currency => currency.amount ?? 0);
}
