/*
 * Supplies HeroPlaces with what it needs to exchange heroes on a wish list's screen. It is the
 * counterpart of TeamPlaces, with its own mark on the heroes, so picks on one screen do not count
 * on the other.
 */
using System.Numerics;
using Game.Domain.Heroes;
using Game.Domain.Summons;
using Game.UI.Scripts;
using Game.UI.Widgets.Heroes;
using Game.UI.Widgets.Summons;

namespace Game.UI.Flows.Heroes;

sealed class WishPlaces(HeroesModel heroes, SummonModel summon) : HeroPlaces(heroes)
{
    /// <summary>
    /// Occupancy decides, not the guid: a free slot of order 2 gives (2, null) even if it still
    /// holds a guid.
    /// </summary>
    protected override IEnumerable<(int Order, string? HeroGuid)> Places =>
        summon.WishSlots.Select(static slot => (slot.Order, slot.IsOccupied ? slot.HeroGuid : null));

    protected override Dictionary<string, Vector2> Targets => SummonWishListMenuWidget.TargetsPosition;

    protected override IViewPositionRegistry? PanelPositions => HeroesWishListPanelWidget.GlobalKey.CurrentState?.HeroItemViewPositionRegistry;

    protected override IViewPositionRegistry? CollectionPositions => SummonWishListMenuWidget.GlobalKey.CurrentState?.HeroItemViewPositionRegistry;

    protected override bool IsPicked(HeroModel hero) => hero.IsWishListReplaceMarked;

    protected override void SetPicked(HeroModel hero, bool isPicked) => hero.IsWishListReplaceMarked = isPicked;

    protected override void Put(FlowContext context, HeroModel hero, int order) =>
        context.Execute(new SelectSummonWishListSlotHeroCommand(hero.Guid, summon.Key, order));
}
