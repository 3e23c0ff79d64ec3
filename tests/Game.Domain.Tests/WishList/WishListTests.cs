/*
 * Checks how heroes get into the wish list of a summon and out of it. Two slots come from the
 * table of slots, while the summon allows three places, so one place has no row behind it. Filling
 * works on whatever places are still empty, and CanFillEmptySlots tells beforehand whether it
 * would change anything.
 */
using Game.Domain.Summons;
using Game.Domain.WishList;

namespace Game.Domain.Tests.WishList;

public sealed class WishListTests : IDisposable
{
    readonly PlayedGame game = new PlayedGame(
        ("wish_list_slots",
            """
            ---
            key: "Wish_1"
            additional_drop_weight: 10
            ---
            key: "Wish_2"
            additional_drop_weight: 20
            """),
        ("summons",
            """
            ---
            key: "Summon_Single"
            max_size_wish_slots: 3
            wish_slots: ["Wish_1", "Wish_2"]
            """)).Begin();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Heroes_take_the_empty_places_in_turn_and_then_there_is_nothing_left_to_fill()
    {
        var (john, girl, lolly) = (game.Hero(CoreConstants.Heroes.John), game.Hero(CoreConstants.Heroes.Wicked), game.Hero(CoreConstants.Heroes.LollyQuin));
        game.Own((john.Key, 5), (girl.Key, 5));
        game.Execute(new SelectSummonWishListSlotHeroCommand(girl.Guid, "Summon_Single", 0));
        // Index 0 is the first key in wish_slots, so the hero gets the weight 10 of Wish_1.
        Assert.Equal((true, 10), (girl.IsWishlisted, girl.WishListSlot!.AdditionalDropWeight));

        var wishList = game.Get<WishListSlotsModel>();
        Assert.True(wishList.CanFillEmptySlots);
        game.Execute(new FillEmptyWishListSlotsCommand());
        // The hero chosen by hand keeps the first slot, and the other takes the second. Nobody is
        // placed twice, so the third place stays empty for want of a hero.
        Assert.Equal([girl.Guid, john.Guid], wishList.Values.Select(slot => slot.HeroGuid));
        Assert.False(wishList.CanFillEmptySlots);

        // The third place belongs to the summon alone: whoever stands there is not asked again.
        game.Own((john.Key, 5), (girl.Key, 5), (lolly.Key, 5));
        Assert.True(wishList.CanFillEmptySlots);
        game.Execute(new FillEmptyWishListSlotsCommand());
        Assert.Equal([girl, john, lolly], game.Get<SummonsModel>().Get("Summon_Single").Heroes);
        Assert.False(wishList.CanFillEmptySlots);
    }

    [Fact]
    public void A_hero_who_is_gone_leaves_their_place()
    {
        // No hero has this guid, so revalidation must empty the slot.
        game.Change(() => game.Data.WishListSlots.Get("Wish_1").HeroGuid.Value = "retired");
        game.Execute(new RevalidateSummonsCommand());
        Assert.DoesNotContain(game.Get<WishListSlotsModel>().Values, slot => slot.IsOccupied);
    }
}
