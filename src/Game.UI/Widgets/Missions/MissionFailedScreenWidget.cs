using Engine.Widgets.Routes;
using Game.Domain.Bursts;
using Game.Domain.Currencies;
using Game.Domain.Equipment;
using Game.Domain.Heroes;
using Game.Domain.Locations;
using Game.Domain.MainTabs;
using Game.Domain.Store;
using Game.Domain.Summons;
using Game.Domain.Teams;
using Game.Domain.Units;
using Game.UI.Views.Missions;
using Velmora.GameProperties;
using Velmora.Sounds;

namespace Game.UI.Widgets.Missions;

/// <summary>Tells that a mission is lost, and by what, while the street can still be seen.</summary>
public sealed class MissionFailedScreenWidget : StatefulWidget
{
    public Action? OnClose { get; init; }
}

sealed class MissionFailedScreenState : ViewState<MissionFailedScreenWidget>, IMissionFailedScreen, ICloseable
{
    const string Squad = "Squad";

    [Inject] readonly GamePropertiesModel properties;
    [Inject] readonly LocationsModel locations;
    [Inject] readonly AliveUnitsModel units;
    [Inject] readonly HeroesModel heroes;
    [Inject] readonly EquippedSlotsModel equippedSlots;
    [Inject] readonly BurstsModel bursts;
    [Inject] readonly CurrenciesModel currencies;
    [Inject] readonly SummonsModel summons;
    [Inject] readonly TeamsModel teams;
    [Inject] readonly MainTabsModel mainTabs;
    [Inject] readonly StoreCurrencyItemsModel packs;

    public override WidgetViewReference View => UiConstants.Views.Gameplay.MissionFailedScreen;

    public string Reason => locations.Current switch
    {
        { IsStealth: true } => "Alarm",
        { IsStealthPuzzle: true } => units.IsCivilianDead ? "Civilian" : "Escape",
        _ => Squad,
    };

    public string Advice => Reason switch
    {
        not Squad => Reason,
        _ when heroes.SessionTeamPowerRating < locations.Current!.LevelPower && FindUpgrade() is { } upgrade => upgrade,
        // With automatic fire nobody ducks when the button is let go.
        _ when properties.Get(GameProperties.Booleans.PlayerAutoAim) => "Squad_AutoAim",
        _ when properties.Get(GameProperties.Booleans.PlayerAutoCast) => "Squad_AutoCast",
        _ => Squad,
    };

    public void Close() => Widget.OnClose?.Invoke();

    protected override void InitState() => InterfaceSounds.Play("defeat");

    // The first way to a stronger squad on which the player has enough for everybody. Every battle pays for a single level, which changes little.
    string? FindUpgrade()
    {
        var team = heroes.CurrentSessionPlayerTeam;
        // Nothing helps as much as somebody in a place that was left empty.
        if (teams.Get(locations.Current!.Team).HasFreePlace)
            return "Squad_Change";
        if (Array.Exists(team, hero => hero.IsTierUpAvailable || hero.IsLevelUpAvailable && currencies.CanPay(hero.Slot!.Price, team.Length)))
            return "Squad_Weakest";
        if (equippedSlots.IsUpgradeDueTo(team))
            return "Squad_Gear";
        if (Array.Exists(team, bursts.IsUpgradeDueTo))
            return "Squad_Bursts";
        return summons.CanOpenSingle ? "Squad_Calls" : FindOtherWay();
    }

    // What is left when nothing waits. Other teams are changed elsewhere, and towers get too hard for everybody some day.
    string? FindOtherWay() => (locations.Current!.Team == CoreConstants.Teams.CAMPAIGN_TEAM, teams.CampaignTeam.CanBeStronger, CanBuyBucks()) switch
    {
        (true, true, true) => "Squad_Weak",
        (true, true, false) => "Squad_Change",
        (true, false, true) => "Squad_Bucks",
        _ => null,
    };

    bool CanBuyBucks() => mainTabs.Get(CoreConstants.MainTabs.LOCKED).IsUnlocked
        && packs.Values.Any(pack => pack is { RewardCurrency: CoreConstants.Currencies.BUCKS, PriceCurrency: { } currency } && currencies.Get(currency).IsEnough(pack.Price));
}
