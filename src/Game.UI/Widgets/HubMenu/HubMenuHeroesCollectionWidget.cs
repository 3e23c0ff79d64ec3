/*
 * Builds the heroes tab from a squad panel on top of a scrolling collection. The collection has
 * two groups, unlocked heroes outside the squad and locked heroes, and selecting a card opens that
 * hero's gear. The counts, the minimum level and the equipment notices are read straight from the
 * models, and the state holds no data of its own.
 */
using Engine.Canvas;
using Engine.Ecs;
using Engine.Widgets.Layout;
using Game.Domain.Equipment;
using Game.Domain.Heroes;
using Game.UI.Flows.Heroes;
using Game.UI.Flows.Items;
using Game.UI.Views.HubMenu;
using Game.UI.Widgets.Heroes;
using Velmora.Numerics;

namespace Game.UI.Widgets.HubMenu;

/// <summary>The tab with all heroes: the squad, those who could join it, and those whom the player has yet to win.</summary>
[HubPage(CoreConstants.MainTabs.HEROES, Ground = HubPageGround.Blue)]
public sealed class HubMenuHeroesCollectionWidget : StatefulWidget;

sealed class HubMenuHeroesCollectionState : ViewState<HubMenuHeroesCollectionWidget>, IHubMenuHeroesCollectionState
{
    [Inject] readonly HeroesModel heroes;
    [Inject] readonly SquadSlotsModel squadSlots;
    [Inject] readonly EquippedSlotsModel equippedSlots;
    [Inject] readonly World world;

    public HubMenuHeroesCollectionState()
    {
        Content = CreateChild(BuildCollection);
        SquadPanelState = CreateChild(static () => new HeroesSquadPanelWidget(showEditButton: true, CoreConstants.Teams.CAMPAIGN_TEAM));
    }

    public override WidgetViewReference View => UiConstants.Views.HubMenu.HubMenuHeroesContainer;

    public BigDouble MaxHeroesCount => heroes.Values.Count;

    public BigDouble CurrentHeroesCount => heroes.UnlockedValues.Length;

    public int MinLevel => squadSlots.MinimumLvl;

    /// <summary>
    /// False when the unlocked heroes are all in the squad, and also when none is unlocked.
    /// </summary>
    public bool HasOthers => Array.Exists(heroes.UnlockedValues, static hero => !hero.InSquad);

    public bool NotifyEquipment => equippedSlots.AnyCanFastEquip;

    public bool NotifyEquipmentUpgrade => equippedSlots.IsUpgradeDueToSquad;

    public IState Content { get; }

    public IState SquadPanelState { get; }

    public void OpenEquipment() => world.InitiateFlow(new OpenEquipmentMenuFlow());

    public void OpenInfo() => world.InitiateFlow(new OpenSquadInfoFlow());

    /// <summary>
    /// An unlocked hero who is in the squad lands in neither group, because the squad panel is
    /// where they appear. The padding row comes last, so it adds room below the cards.
    /// </summary>
    ScrollGridFlow BuildCollection() => new(
    [
        BuildGroup("GROUPING_UNLOCKED_HEROES", heroes.Values.Where(static hero => hero is { IsUnlocked: true, InSquad: false }), locked: false),
        BuildGroup("GROUPING_LOCKED_HEROES", heroes.Values.Where(static hero => !hero.IsUnlocked), locked: true),
        .. HeroItemWidget.BuildPaddingRow(1),
    ])
    {
        Align = Alignment.Centre,
        ScrollBar = UiConstants.Views.VerticalScrollGridFlowScrollbarWhite,
    };

    Widget BuildGroup(string groupingKey, IEnumerable<HeroModel> members, bool locked)
    {
        // Ordinal comparison of the keys keeps the order the same under any culture setting of the
        // device.
        Widget[] cards = [.. members.OrderBy(static hero => hero.Key, StringComparer.Ordinal).Select(hero => BuildHero(hero, locked))];
        // An empty group becomes an Empty widget, so no heading stands over nothing, for example
        // once the last hero is unlocked.
        return cards.Length == 0 ? new Empty() : HeroesGrid.Group(groupingKey, cards);
    }

    /// <summary>
    /// The key comes from the hero's guid and not from the position, so the card's identity stays
    /// with the hero when the list changes. Locked cards are inactive but are still given the
    /// select handler.
    /// </summary>
    HeroItemWidget BuildHero(HeroModel hero, bool locked) =>
        new(hero.Guid) { Key = Key.Of(hero.Guid), Active = !locked, OnSelect = () => world.OpenHeroGear(hero.Guid) };
}
