/*
 * Passes the wish list tables and the lookup that WishListSlotsModel reads to the base handler,
 * which does the work.
 */
namespace Game.Domain.WishList;

public readonly record struct InitialConfigureWishListSlotsCommand : ICommand;

sealed class InitialConfigureWishListSlotsCommandHandler(LookupCollection<WishListSlotDef> defs, GameData gameData)
    : InitialConfigureCommandHandler<InitialConfigureWishListSlotsCommand, WishListSlotDef, WishListSlotData>(defs, gameData.WishListSlots.Lookup);
