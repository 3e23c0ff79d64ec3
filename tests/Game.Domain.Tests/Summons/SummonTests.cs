/*
 * Covers buying packs with boosters, opening them singly or together, and the wishes that go with
 * a summon. The rows make every draw certain: the first pack gives Gems, the second the hero, and
 * after that no row is available. The constructor runs the setup commands and links the number of
 * opened packs to OpenedSummonDrops, on which those conditions rest. Wishes live both in the
 * summon's places and in the shared wish list, and several tests compare the two.
 */
using Game.Domain.Currencies;
using Game.Domain.Heroes;
using Game.Domain.Summons;
using Game.Domain.WishList;
using Velmora;
using Velmora.DropSystem;
using Velmora.GameProperties;
using Velmora.Numerics;

namespace Game.Domain.Tests.Summons;

public sealed class SummonTests : IDisposable
{
    const string Call = CoreConstants.Summons.SUMMON_SINGLE;
    const string Girl = CoreConstants.Heroes.Wicked;
    const string Lolly = CoreConstants.Heroes.LollyQuin;

    /// <summary>
    /// With a weight of 0 Rare cannot win by chance and comes only through its guarantee at count
    /// 1. From count 2 on both rows are closed.
    /// </summary>
    readonly PlayedGame game = new(
        ("summon_items",
            """
            ---
            key: "Rare"
            is_rare: true
            weight: "0"
            displayed_percent: 1
            guaranteed_condition: "OpenedSummonDrops = 1"
            available_condition: "OpenedSummonDrops < 2"
            drop: {type: "hero", hero_key: "Hero_Girl_17"}
            ---
            key: "Common"
            is_rare: false
            weight: "1"
            displayed_percent: 99
            available_condition: "OpenedSummonDrops < 2"
            drop: {type: "currency", currency: "Gems", amount: 5}
            """),
        ("summons",
            """
            ---
            key: "Summon_Single"
            max_size_wish_slots: 3
            wish_slots: ["Wish_1", "Wish_2"]
            """));
    readonly SummonModel summon;

    public SummonTests()
    {
        game.Execute(new InitialConfigureCurrenciesCommand());
        game.Execute(new InitialConfigureSummonItemsCommand());
        game.Execute(new InitialConfigureSummonsCommand());
        game.Execute(new CreateInitialHeroesCommand());
        game.Execute(new InitialConfigureWishListSlotsCommand());
        var summons = game.Get<SummonsModel>();
        summon = summons.Get(Call);
        // Without this link the conditions in the rows would not follow the packs that are opened.
        game.Get<GamePropertiesModel>().RegisterAutoSyncedProperty(
            summon.Lifetime, Domain.GameProperties.Ints.OpenedSummonDrops, () => summons.SummonsDropCount);
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Fractions of a booster buy nothing, and 25 boosters still allow only 10 packs.
    /// </summary>
    [Theory]
    [InlineData(0.6, 0)]
    [InlineData(2.6, 2)]
    [InlineData(25, 10)]
    public void Only_whole_boosters_buy_packs(double amount, int packs)
    {
        BigDouble boosters = amount;
        game.Execute(new AddCheatCurrencyCommand("Boosters", boosters));
        Assert.Equal(packs, summon.AvailableToPurchase);
        // Negative, zero and one too many. With 25 boosters the last is 11, which is refused
        // although there is enough to pay for it.
        int[] refused = [-5, 0, packs + 1];
        foreach (var count in refused)
            game.Execute(new PurchaseSummonCommand(Call, count));
        Assert.Equal((0, boosters), (summon.PurchasedCount, Boosters));

        if (packs > 0)
            game.Execute(new PurchaseSummonCommand(Call, packs));
        // Only whole boosters are taken: 2.6 less 2 packs leaves 0.6. With 0 packs this repeats
        // the check that nothing changed.
        Assert.Equal((packs, boosters - packs), (summon.PurchasedCount, Boosters));
    }

    [Fact]
    public void Packs_are_opened_together_into_one_reward_as_long_as_anything_can_be_drawn()
    {
        // Five packs are bought but only two can be drawn, so opening stops at the third and three
        // remain.
        game.Change(() => summon.Data.PurchasedCount.Value = 5);
        Assert.Equal(["Gems", Girl], OpenPacks());
        Assert.Equal(("summon", 3), (game.Data.Drops.First.SourceKey.Value, summon.PurchasedCount));
        Assert.Equal(["Gems", Girl], DropUtils.GetAllDrops(game.Data.Drops.First.Drop.Value).Select(drop => drop.ItemKey));

        Assert.Empty(OpenPacks());
        // Opening in vain adds no second reward and uses up no pack.
        Assert.Equal((1, 3), (game.Data.Drops.Dict.Count, summon.PurchasedCount));
        // One error comes from the third draw of the first call, the other from the second call.
        Assert.Equal(["No available summons!", "No available summons!"], game.Errors);
    }

    [Fact]
    public void Packs_are_drawn_by_their_chances_until_one_is_certain()
    {
        game.Execute(new AddCheatCurrencyCommand("Boosters", 2));
        game.Execute(new PurchaseSummonCommand(Call, 2));
        // The wish does not change the draws here; it only marks the second drop as wishlisted.
        Wish(Girl, 0);

        var first = Open();
        Assert.Equal(("Gems", false, false), (first.Drop.ItemKey, first.IsRare, first.IsWishlisted));
        var second = Open();
        Assert.Equal((Girl, true, true), (second.Drop.ItemKey, second.IsRare, second.IsWishlisted));
        // Both bought packs are gone, so the refusal is about the purchase and not about the rows,
        // and the error differs from that of an empty table.
        Assert.Equal(SummonDropInfo.None, Open());
        // The events are read only after a frame has run.
        game.Host.Frame();
        Assert.Equal(["summon_drop_1", "summon_drop_2"], game.Events);
        Assert.Equal(["No summons to open!"], game.Errors);
    }

    [Fact]
    public void A_wish_stands_in_the_summon_and_in_the_wish_list_and_nowhere_twice()
    {
        Wish(Girl, 0);
        // The same hero in another place is a move, so place 0 becomes empty again.
        Wish(Girl, 1);
        Wish(Lolly, 2);
        Assert.Equal([Girl, Lolly], summon.Heroes.Select(hero => hero.Key));
        Assert.False(summon.IsAllWishSlotsOccupied);
        // The wish list has two slots, Wish_1 and Wish_2, for the first two places. The third
        // place has none, so Lolly stands only in the summon.
        Assert.Equal([null, Guid(Girl)], game.Get<WishListSlotsModel>().Values.Select(slot => slot.HeroGuid));

        // Clears the summon's own copy alone. The hero still counts as wished because the shared
        // slot behind the place holds her.
        game.Change(() => summon.WishSlots[1].Data.HeroGuid.Value = null);
        Assert.True(summon.HeroIsInWishList(Guid(Girl)));
    }

    [Fact]
    public void A_new_number_of_places_and_lost_heroes_leave_the_other_wishes_alone()
    {
        Wish(Girl, 0);
        game.Change(() =>
        {
            summon.Data.WishSlots.Lookup.Remove($"{Call}_2");
            // No hero has this guid. Heroes leaves the place out at once, while the saved value
            // stays until the summon is revalidated.
            summon.WishSlots[1].Data.HeroGuid.Value = "retired";
        });
        Assert.Equal([Girl], summon.Heroes.Select(hero => hero.Key));

        game.Execute(new RevalidateSummonsCommand());
        // The removed third place is back and empty, the lost hero is cleared, and the wish in
        // place 0 is untouched.
        Assert.Equal([(0, Guid(Girl)), (1, null), (2, null)], summon.WishSlots.Select(slot => (slot.Order, slot.HeroGuid)));
    }

    BigDouble Boosters => game.Get<CurrenciesModel>().Get("Boosters").Amount.Value;

    SummonDropInfo Open() => game.Host.World.Execute(new OpenSummonCommand(Call), default(SummonDropInfo));

    /// <summary>
    /// The command runs as soon as this is called; only the picking of the keys waits until the
    /// result is read.
    /// </summary>
    IEnumerable<string> OpenPacks() =>
        game.Host.World.Execute(new OpenSummonPacksCommand(Call), default(IReadOnlyList<SummonDropInfo>)!).Select(info => info.Drop.ItemKey);

    void Wish(string hero, int order) => game.Execute(new SelectSummonWishListSlotHeroCommand(Guid(hero), Call, order));

    /// <summary>
    /// Commands and slots name a hero by guid, while the tests name them by key. An unknown key
    /// makes First throw.
    /// </summary>
    string Guid(string hero) => game.Get<HeroesModel>().Values.First(model => model.Key == hero).Guid;
}
