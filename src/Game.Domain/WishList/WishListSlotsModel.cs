using Game.Domain.Heroes;
using Game.Domain.Summons;

namespace Game.Domain.WishList;

/// The heroes that summons favour.
public sealed class WishListSlotsModel : KeyedSingleInstanceModel<WishListSlotDef, WishListSlotData, WishListSlotModel>
{
    [Inject] readonly HeroesModel heroesModel;
    [Inject] readonly SummonsModel summonsModel;

    readonly Computed<bool> canFillEmptySlots;

    public WishListSlotsModel(Lifetime lifetime, LookupCollection<WishListSlotDef> defs, GameData gameData)
        : base(lifetime, defs, gameData.WishListSlots.Lookup) =>
        canFillEmptySlots = new(lifetime, () => FindFreeHeroes().Any() && Summon.WishSlots.Any(static slot => !slot.IsOccupied));

    /// Whether <see cref="FillEmptyWishListSlotsCommand"/> would place anyone.
    public bool CanFillEmptySlots => canFillEmptySlots.Value;

    /// The summon whose places show the list to the player.
    internal SummonModel Summon => summonsModel.Get(CoreConstants.Summons.SUMMON_SINGLE);

    /// The heroes of the player whom nobody wishes for.
    internal IEnumerable<HeroModel> FindFreeHeroes() =>
        heroesModel.UnlockedValues.Where(hero => !hero.IsWishlisted && !Summon.HeroIsInWishList(hero.Guid));
}
