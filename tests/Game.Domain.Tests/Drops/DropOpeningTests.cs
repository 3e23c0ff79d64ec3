/*
 * Checks what the player has after drops are opened. Queue puts a drop into the game's data, and
 * opening it, by guid or through OpenDrops, pays it out into balances, heroes and received items.
 * The tests read those results and the list of errors, where drops that cannot be paid leave their
 * message.
 */
using Game.Domain.Items;
using Velmora.DropSystem;

namespace Game.Domain.Tests.Drops;

public sealed class DropOpeningTests : IDisposable
{
    const string Girl = CoreConstants.Heroes.Wicked;

    readonly PlayedGame game = new PlayedGame().Begin();

    public DropOpeningTests() => game.Own((CoreConstants.Heroes.John, 5));

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_box_is_emptied_to_the_bottom_once()
    {
        var hero = Drop.Int("hero", Girl, 1);
        Queue(Drop.LootBox("lootbox", "chest", Drop.BigDouble("currency", "Boss_Ticket", 100), Drop.LootBox("lootbox", "inner", hero, hero, hero)));
        // The guid is read before the first opening, so that the second command names the very
        // same drop.
        var guid = game.Data.Drops.First.Guid;
        game.Execute(new OpenDropCommand(guid));
        game.Execute(new OpenDropCommand(guid));

        // Of the 100 tickets in the box only 5 are in the balance. The first of three equal heroes
        // unlocks her and the other two become 2 of her copy currency; a box paid out twice would
        // give more copies.
        Assert.Equal(5, game.Balance("Boss_Ticket"));
        Assert.True(game.Hero(Girl).IsUnlocked);
        Assert.Equal(2, game.Balance(game.Hero(Girl).CopyCurrencyKey));
        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// Amount 4 gives Epic, while 9 gives Common and still hands over the item.
    /// </summary>
    [Theory]
    [InlineData(4, "Epic")]
    [InlineData(9, "Common")]
    public void The_amount_of_an_item_is_its_rarity(int amount, string rarity)
    {
        Queue(Drop.Int("item", "any_head", amount));
        game.OpenDrops();
        var item = Assert.Single(game.Get<ReceivedItemsModel>().Values);
        Assert.Equal(("any_head", rarity), (item.Key, item.Data.Rarity.Value));
    }

    [Fact]
    public void Either_kind_of_number_can_say_how_much_it_is()
    {
        // The kinds are swapped against the other tests: here the currency carries an int and the
        // item a BigDouble.
        Queue(Drop.LootBox("lootbox", "old", Drop.Int("currency", "Gems", 7), Drop.BigDouble("item", "any_head", 4)));
        game.OpenDrops();
        Assert.Equal((7, "Epic"), (game.Balance("Gems"), Assert.Single(game.Get<ReceivedItemsModel>().Values).Data.Rarity.Value));
    }

    [Fact]
    public void What_the_game_no_longer_has_does_not_keep_the_rest_from_the_player()
    {
        // The three unknown drops stand before the Gems, so the Gems arrive only if opening goes
        // on after each error. The errors are expected in the order of the drops.
        Queue(Drop.LootBox("lootbox", "old", Drop.BigDouble("currency", "Shells", 1), Drop.Int("hero", "Nobody", 1), Drop.Int("hat", "Bowler", 1),
            Drop.BigDouble("currency", "Gems", 7)));
        game.OpenDrops();
        Assert.Equal(7, game.Balance("Gems"));
        Assert.Equal(["Invalid currency drop key 'Shells'", "Invalid hero drop key 'Nobody'", "No drop handler for 'hat' drop"], game.Errors);
    }

    void Queue(Drop drop) => game.Execute(new QueueDropCommand(drop, DropSourceType.InGame, "test", "test"));
}
