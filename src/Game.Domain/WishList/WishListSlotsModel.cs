using Engine.Reactive;
using Game.Domain.Data;
using Game.Domain.Definitions;
using Game.Domain.Heroes;
using Game.Domain.Summons;
using Velmora;
using Velmora.Collections;

namespace Game.Domain.WishList;

/// The heroes that summons favour.
public sealed class WishListSlotsModel(Lifetime lifetime, LookupCollection<WishListSlotDef> defs, GameData gameData)
    : KeyedSingleInstanceModel<WishListSlotDef, WishListSlotData, WishListSlotModel>(lifetime, defs, gameData.WishListSlots.Lookup)
{
    [Inject] readonly HeroesModel heroesModel;
    [Inject] readonly SummonsModel summonsModel;

    public new IReadOnlyList<WishListSlotModel> Values => base.Values;

    /// Whether <see cref="FillEmptyWishListSlotsCommand"/> would place anyone.
    public bool CanFillEmptySlots => FindFreeHeroes().Any() && Summon.WishSlots.Any(static slot => !slot.IsOccupied);

    /// The summon whose places show the list to the player.
    internal SummonModel Summon => summonsModel.Get(CoreConstants.Summons.SUMMON_SINGLE);

    /// The heroes of the player whom nobody wishes for.
    internal IEnumerable<HeroModel> FindFreeHeroes() =>
        heroesModel.UnlockedValues.Where(hero => !hero.IsWishlisted && !Summon.HeroIsInWishList(hero.Guid));
}
