/*
 * Checks the rules of changing a saved game: saved fields are written only inside a transaction,
 * readers see a change at once, and listeners hear of it at the commit. The tests begin a
 * transaction on the root, by hand or as a scope that commits when disposed, change the game and
 * then look at listeners, computed values or a change set. They share no state, as xUnit makes a
 * new instance, and so a new game, for each case.
 */
using System.Buffers;
using Engine.Reactive;
using MessagePack;
using Velmora.Numerics;
using Velmora.UserData;

namespace Velmora.Foundation.Tests.UserData;

public class TransactionTests
{
    readonly UdRoot<SavedGame> root = SavedGame.Begun();

    SavedGame Game => root.Value;

    /// <summary>
    /// One entry for each way to change saved data. An entry must really alter the game made by
    /// Begun, because the test also compares the text before and after.
    /// </summary>
    public static TheoryData<string, Action<SavedGame>> Changes => new()
    {
        { "set a value", game => game.Location.Value = "mill" },
        { "set a list item", game => game.Quests[0] = "other" },
        { "add to a list", game => game.Quests.Add("third") },
        { "insert into a list", game => game.Quests.Insert(0, "third") },
        { "remove from a list", game => game.Quests.Remove("first") },
        { "remove a list item by place", game => game.Quests.RemoveAt(0) },
        { "clear a list", game => game.Quests.Clear() },
        { "set in a table", game => game.Heroes.Get("otto").Spent["gold"] = 1 },
        { "add to a table", game => game.Heroes.Get("otto").Spent.Add("gems", 1) },
        { "remove from a table", game => game.Heroes.Get("otto").Spent.Remove("gold") },
        { "clear a table", game => game.Heroes.Get("otto").Spent.Clear() },
        { "make a record", game => game.Heroes.Lookup.Create("ines") },
        { "remove a record", game => game.Heroes.Lookup.Remove("vera") },
    };

    [Theory]
    [MemberData(nameof(Changes))]
    public void Saved_data_changes_only_inside_a_transaction(string change, Action<SavedGame> apply)
    {
        var before = Game.ToString();
        var error = Assert.Throws<InvalidOperationException>(() => apply(Game));
        Assert.Equal("Cannot modify user data outside of transaction", error.Message);
        // The refused change must leave no trace, so the check has to come before the write and
        // not after it.
        Assert.Equal(before, Game.ToString());

        using (root.BeginTransactionScope(change))
            apply(Game);
        Assert.NotEqual(before, Game.ToString());
    }

    [Fact]
    public void One_transaction_is_open_at_most_and_each_has_its_number()
    {
        // Numbers are compared with the current one because Begun has already used a transaction.
        var last = root.TransactionVersion;
        Assert.Equal(last + 1, root.BeginTransaction("BuyHeroCommand"));
        Assert.Equal("Transaction already active: BuyHeroCommand", Assert.Throws<InvalidOperationException>(() => root.BeginTransaction("Other")).Message);
        Assert.True(root.TryGetActiveTransaction(out var open));
        Assert.Equal("BuyHeroCommand", open);

        root.CommitTransaction();
        Assert.False(root.TryGetActiveTransaction(out _));
        Assert.Equal("Transaction not active", Assert.Throws<InvalidOperationException>(() => root.CommitTransaction()).Message);
        // The refused second transaction used up no number.
        Assert.Equal(last + 1, root.TransactionVersion);
    }

    [Fact]
    public void Readers_see_a_change_before_the_commit()
    {
        var vera = Game.Heroes.Get("vera");
        var power = new Computed<BigDouble>(Lifetime.Eternal, () => vera.Health.Value * vera.Level.Value);
        var heroes = new Computed<int>(Lifetime.Eternal, () => Game.Heroes.Lookup.Count);
        // Reading both values first makes them compute and remember a result: 12.5 * 3 = 37.5. The
        // later reads then prove that a change makes them compute again, 12.5 * 4 = 50, while the
        // transaction is still open.
        Assert.Equal(37.5, power.Value);
        Assert.Equal(2, heroes.Value);

        root.BeginTransaction("LevelUp");
        vera.Level.Value++;
        Game.Heroes.Lookup.Create("ines");
        Assert.Equal(50, power.Value);
        Assert.Equal(3, heroes.Value);
        root.CommitTransaction();

        // Health needs no transaction, and the computed value follows it all the same: 1 * 4 = 4.
        vera.Health.Value = 1;
        Assert.Equal(4, power.Value);
    }

    [Fact]
    public void A_commit_tells_each_changed_node_once_in_the_order_of_the_saved_game()
    {
        var told = new List<string>();
        Game.Location.SelfChanged += () => told.Add("location");
        Game.Heroes.Lookup.SelfChanged += () => told.Add("heroes");
        foreach (var hero in Game.Heroes.Lookup)
            hero.Level.SelfChanged += () => told.Add(hero.MyKey);
        Game.Coins.SelfChanged += () => told.Add("coins");

        // The fields are written in reverse, but told in the order of the constructor in
        // SavedGame, with heroes in the order they were created. The two writes to vera's level
        // are told once. Setting the location to the value it already has still counts as a
        // change.
        using (root.BeginTransactionScope("Reverse"))
        {
            Game.Coins.Value = 1;
            Game.Heroes.Get("otto").Level.Value = 5;
            Game.Heroes.Get("vera").Level.Value = 5;
            Game.Heroes.Get("vera").Level.Value = 6;
            Game.Location.Value = Game.Location.Value;
            Assert.Empty(told);
        }
        Assert.Equal(["location", "vera", "otto", "coins"], told);

        told.Clear();
        using (root.BeginTransactionScope("Leave"))
        {
            var vera = Game.Heroes.Get("vera");
            Game.Heroes.Lookup.Remove("vera");
            // The record has left the game by now. Writing to it is still allowed, but nobody is
            // told, so only the list of heroes reports a change.
            vera.Level.Value = 7;
        }
        Assert.Equal(["heroes"], told);
    }

    [Fact]
    public void Whoever_is_told_of_a_change_cannot_write_but_can_run_a_command()
    {
        var told = 0;
        Game.Location.SelfChanged += () =>
        {
            // The transaction is already closed when listeners run, so a plain write throws, while
            // a new transaction can be opened. It must not change the location, or this listener
            // would call itself again without end.
            Assert.Throws<InvalidOperationException>(() => Game.Coins.Value = 0);
            using (root.BeginTransactionScope("Reward"))
                Game.Quests.Add("visit");
        };
        Game.Quests.SelfChanged += () => told++;
        Game.Coins.SelfChanged += () => told++;

        using (root.BeginTransactionScope("Travel"))
        {
            Game.Location.Value = "mill";
            Game.Coins.Value = 0;
        }
        // One call for the quests, changed by the inner transaction, and one for the coins, which
        // were still waiting behind the location when it ran. Neither is lost or told twice.
        Assert.Equal(2, told);
        Assert.Equal(3, Game.Quests.Count);
    }

    [Fact]
    public void What_a_failing_listener_held_up_is_told_by_the_next_commit()
    {
        var told = new List<string>();
        Game.Location.SelfChanged += () => told.Add("location");
        Game.Heroes.Get("vera").Level.SelfChanged += () =>
        {
            told.Add("vera");
            throw new InvalidDataException();
        };
        Game.Coins.SelfChanged += () => told.Add("coins");

        root.BeginTransaction("Fail");
        Game.Location.Value = "mill";
        Game.Heroes.Get("vera").Level.Value = 9;
        Game.Coins.Value = 5;
        // The exception passes through the commit, and the coins, which come after vera, are not
        // told. The transaction is closed nonetheless, or the next one could not begin.
        Assert.Throws<InvalidDataException>(() => root.CommitTransaction());
        Assert.Equal(["location", "vera"], told);

        root.BeginTransaction("Next");
        // This commit has no changes of its own. It tells what was left over and does not repeat
        // vera, whose listener would throw again.
        root.CommitTransaction();
        Assert.Equal(["location", "vera", "coins"], told);
    }

    [Fact]
    public void A_change_set_lists_what_a_transaction_did()
    {
        var changes = new UdDebugStringDataChangeSet();
        root.BeginTransaction("Everything");
        var heroes = Game.Heroes.Lookup;
        // Creating and removing the guest leaves a bare removal, while removing and creating otto
        // leaves an addition with the whole new record. The level of otto is listed again on its
        // own.
        heroes.Create("guest");
        heroes.Remove("guest");
        heroes.Remove("otto");
        heroes.Create("otto").Level.Value = 1;
        heroes.Get("vera").Level.Value = 4;
        // A local value, so the change set below does not mention it.
        heroes.Get("vera").Health.Value = 1;
        Game.Location.Value = "mill";
        Game.Quests.RemoveAt(0);
        Game.Quests.Add("third");
        // Removing something that isn't there only returns false.
        Assert.False(Game.Quests.Remove("unknown"));
        root.CommitTransaction(changes);

        // The quests appear once with their final content, not as two steps. The empty line before
        // the closing quotes stands for the line break that ends the last entry.
        Assert.Equal(
            """
             + current_location/ = "mill"
             - heroes/list/guest/
             + heroes/list/otto/ = {"level":1,"health":0,"spent":{}}
             + heroes/list/vera/level/ = 4
             + heroes/list/otto/level/ = 1
             + quests/ = ["second","third"]

            """,
            changes.Stringify());

        changes.Clear();
        root.BeginTransaction("Unheard");
        Game.Quests.Clear();
        // Changes committed to None are gone: the next commit must not hand them to its own change
        // set.
        root.CommitTransaction(UdDataChangeSet.None);
        root.BeginTransaction("Nothing");
        root.CommitTransaction(changes);
        Assert.Equal("", changes.Stringify());
    }

    [Fact]
    public void A_change_set_for_programs_holds_the_new_values()
    {
        // Gets the options of the saved game, so that the values are written with the same
        // formatters.
        var changes = new UdMessagePackDataChangeSet(UdRoot.Options);
        root.BeginTransaction("Leave");
        Game.Heroes.Lookup.Remove("otto");
        Game.Coins.Value = 5;
        root.CommitTransaction(changes);

        var output = new ArrayBufferWriter<byte>();
        changes.WriteTo(output);
        // An entry is the operation, then the keys of the path, then the new value, which is null
        // for a removal.
        Assert.Equal("""[["del","heroes","list","otto",null],["add","coins",5]]""", MessagePackSerializer.ConvertToJson(output.WrittenMemory));
    }

    [Fact]
    public void Records_are_found_by_key_and_made_once()
    {
        var heroes = Game.Heroes.Lookup;
        // Creating and removing records needs an open transaction. This is a real variable despite
        // its name, so the scope lasts to the end of the method.
        using var _ = root.BeginTransactionScope("Heroes");

        var ines = heroes.GetOrCreate("ines", out var created);
        Assert.True(created);
        Assert.Same(ines, heroes.GetOrCreate("ines", out created));
        Assert.False(created);
        Assert.Equal("item with same key already exist", Assert.Throws<ArgumentException>(() => heroes.Create("ines")).Message);

        Assert.True(heroes.Remove(ines));
        Assert.False(heroes.Remove("ines"));
        Assert.Contains("'ines'", Assert.Throws<KeyNotFoundException>(() => heroes.Get("ines")).Message);
        // A removed key is free again, and the new record goes to the end of the list.
        heroes.Create("ines");
        Assert.Equal(["vera", "otto", "ines"], heroes.Select(hero => hero.MyKey));
    }

    [Fact]
    public void Two_fields_of_a_record_cannot_share_a_key()
    {
        // The second call of Child with the same key throws while the object is being built, so
        // such a class is noticed the first time it is created and not when a game is saved.
        var error = Assert.Throws<UdDuplicatedPropertyKeyException>(() => UdRoot.Create(place => new Twins(place)));
        Assert.Equal($"Duplicated key 'name' in {typeof(Twins).FullName}", error.Message);
    }

    sealed class Twins : UdObject
    {
        public Twins(UdArgs args) : base(args)
        {
            First = Child("name");
            Second = Child("name");
        }

        public UdValue<int> First { get; }

        public UdValue<int> Second { get; }
    }
}
