using Game.Domain.Heroes;
using Game.Domain.Summons;

namespace Game.Domain.WishList;

/// <summary>The heroes that summons favour.</summary>
public sealed class WishListSlotsModel : KeyedSingleInstanceModel<WishListSlotDef, WishListSlotData, WishListSlotModel>
{
    [Inject] readonly HeroesModel heroesModel;
    [Inject] readonly SummonsModel summonsModel;

    readonly Computed<bool> canFillEmptySlots;

    public WishListSlotsModel(Lifetime lifetime, LookupCollection<WishListSlotDef> defs, GameData gameData)
        : base(lifetime, defs, gameData.WishListSlots.Lookup) =>
        canFillEmptySlots = new(lifetime, () => FindFreeHeroes().Any() && Summon.WishSlots.Any(static slot => !slot.IsOccupied));

    /// <summary>Whether <see cref="FillEmptyWishListSlotsCommand"/> would place anyone.</summary>
    public bool CanFillEmptySlots => canFillEmptySlots.Value;

    /// <summary>The summon whose places show the list to the player.</summary>
    internal SummonModel Summon => summonsModel.Get(CoreConstants.Summons.SUMMON_SINGLE);

    /// <summary>The player's heroes who are not on the wish list.</summary>
    internal IEnumerable<HeroModel> FindFreeHeroes() =>
        heroesModel.UnlockedValues.Where(hero => !hero.IsWishlisted && !Summon.HeroIsInWishList(hero.Guid));
}
