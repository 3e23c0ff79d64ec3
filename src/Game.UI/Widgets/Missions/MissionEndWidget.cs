using Engine.Cameras;
using Engine.Canvas;
using Engine.Ecs;
using Engine.Hosting;
using Engine.Reactive;
using Engine.Widgets.Layout;
using Engine.Widgets.Routes;
using Game.Domain.AdOffers;
using Game.Domain.Bursts;
using Game.Domain.Equipment;
using Game.Domain.Heroes;
using Game.Domain.Locations;
using Game.Domain.Navigation;
using Game.Domain.Teams;
using Game.ECS.Systems.Heroes;
using Game.UI.Flows.Hub;
using Game.UI.Views.Missions;
using Game.UI.Widgets.Drops;
using Velmora.DropSystem;
using Velmora.GameProperties;
using Velmora.Sounds;
using static Game.ECS.Systems.Heroes.HeroPreviewSystem;

namespace Game.UI.Widgets.Missions;

/// <summary>The result of a mission: the hero on a stage, and the rewards one after the other.</summary>
public sealed class MissionEndWidget : StatefulWidget
{
    public required IReadOnlyCollection<Drop> Drops { get; init; }

    public bool Completed { get; init; }

    public Action? OnClose { get; init; }
}

sealed class MissionEndState : ViewState<MissionEndWidget>, IMissionEndState, ICloseable
{
    const float FirstCardSeconds = 1.1f;
    const int CardsThatFit = 5;
    const float CardGap = 12;

    // Cuts off the last card in sight, so that the player sees that there are more.
    const float ScrolledCardGap = 26;

    [Inject] readonly LocationsModel locations;
    [Inject] readonly AdOffersModel adOffers;
    [Inject] readonly HeroesModel heroes;
    [Inject] readonly TeamsModel teams;
    [Inject] readonly EquippedSlotsModel equippedSlots;
    [Inject] readonly BurstsModel bursts;
    [Inject] readonly GamePropertiesModel properties;
    [Inject] readonly HeroPreviewSystem previews;
    [Inject] readonly GameHost host;
    [Inject] readonly World world;

    readonly Atom<bool> isOfferUsed = new(false);
    readonly Atom<bool> isDoubled = new(false);
    readonly Atom<DropWidget[]> cards = new([]);

    public MissionEndState() => DropsState = CreateChild(BuildDrops);

    public override WidgetViewReference View => UiConstants.Views.Gameplay.MissionEnd;

    public string SceneType => Location.SceneType.ToString();

    public int Stage => Location.Stage;

    public int Mission => Location.Mission;

    // An order begins anew as soon as it is recorded. Towers and missions stay where the battle has led them.
    public int LevelNumber => Location.IsSpecialOrder ? Location.ReachedLevelNumber : Location.LevelNumber;

    public bool Completed => Widget.Completed;

    public bool IsTriumph => Location.IsTriumph;

    // Stronger heroes don't help in missions that are lost by being seen or by missing a shot, and help less than somebody in a place that was left empty.
    public bool AdvisesTraining => !IsTriumph && !Location.BeginsUnnoticed && !teams.Get(Location.Team).HasFreePlace
        && (heroes.IsTrainingAvailableToSessionTeam || equippedSlots.IsUpgradeDueTo(Team) || Array.Exists(Team, bursts.IsUpgradeDueTo));

    public bool ShowDrops => DropCount > 0;

    public int DropCount => cards.Value.Length;

    public bool IsDoubled => isDoubled.Value;

    // Only a victory fills the offer. After a defeat it may still hold what an earlier one brought.
    public bool ShowMultipleReward =>
        IsTriumph && !isOfferUsed.Value && (Location.IsRegularMission || Location.IsTower) && adOffers.Get(CoreConstants.AdOffers.WIN_SCREEN).IsActive;

    public Camera? HeroCamera => previews.GetPreviewRoot(IsTriumph ? PreviewRootType.MissionCompletedView : PreviewRootType.MissionFailedView)?.camera;

    public IState DropsState { get; }

    LocationModel Location => locations.Current!;

    HeroModel[] Team => heroes.CurrentSessionPlayerTeam;

    int WatchedCount => properties.Get(GameProperties.Ints.AdWatchedCount);

    public void Leave() => Widget.OnClose?.Invoke();

    public void RequestHub(string tabKey)
    {
        world.Execute(new RequestHubTabCommand(tabKey));
        Leave();
    }

    public void MultReward()
    {
        if (isOfferUsed.Value)
            return;
        var watched = WatchedCount;
        world.InitiateFlow(new OpenAdOfferFlow(CoreConstants.AdOffers.WIN_SCREEN, () => EndOffer(isWatched: WatchedCount > watched)));
    }

    void ICloseable.Close() => Leave();

    protected override void InitState()
    {
        ShowCards(Widget.Drops);
        if (IsTriumph)
            InterfaceSounds.Play("victory");
        else if (Completed)
            InterfaceSounds.Play("defeat"); // after a defeat it has been heard already
    }

    static bool IsWorthACard(Drop drop) => !drop.ItemTypeIs(CoreConstants.DropTypes.CURRENCY) || DropUtils.AmountOf(drop) > 0;

    void EndOffer(bool isWatched)
    {
        isOfferUsed.Value = true;
        if (!isWatched)
            return;
        isDoubled.Value = true;
        ShowCards(Widget.Drops.Concat(Widget.Drops));
    }

    void ShowCards(IEnumerable<Drop> drops) =>
        cards.Value = DropWidget.OneAfterTheOther(drops.SelectMany(DropUtils.GetAllDrops).Where(IsWorthACard), host.Clock, FirstCardSeconds);

    // New cards begin anew, so that doubled rewards are counted once more.
    Widget BuildDrops()
    {
        var key = Key.Of(cards.Value);
        return DropCount > CardsThatFit
            ? new ScrollGridFlow(cards.Value) { Key = key, IsHorizontal = true, Align = Alignment.Centre, Gap = ScrolledCardGap, Padding = new Edges(CardGap) }
            : new RowWidget(cards.Value) { Key = key, Align = Alignment.Centre, Gap = CardGap, Fills = true };
    }
}
