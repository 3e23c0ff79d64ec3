/*
 * Defines the saved game that the tests here write, read and change: a root object with a
 * repository of heroes below it. The constructors bind each property to its key through Child, and
 * the order of those calls is the order in which the fields are written and commits tell of
 * changes. New gives an empty game, Begun one with known content.
 */
using Velmora.Numerics;
using Velmora.UserData;

namespace Velmora.Foundation.Tests.UserData;

/// <summary>A small saved game with one field of every kind.</summary>
public sealed class SavedGame : UdObject
{
    public SavedGame(UdArgs args) : base(args)
    {
        Location = Child("current_location");
        Heroes = new UdRepo<SavedHero>(Child("heroes"), place => new SavedHero(place));
        Coins = Child("coins");
        Quests = Child("quests");
    }

    public UdValue<string> Location { get; }

    public UdRepo<SavedHero> Heroes { get; }

    public UdValue<BigDouble> Coins { get; }

    public UdListValue<string> Quests { get; }

    public static UdRoot<SavedGame> New() => UdRoot.Create(place => new SavedGame(place));

    /// <summary>A game a few steps in: two heroes, one of them hurt.</summary>
    public static UdRoot<SavedGame> Begun()
    {
        var root = New();
        using (root.BeginTransactionScope("Begin"))
        {
            root.Value.Location.Value = "harbour";
            root.Value.Coins.Value = 1250;
            root.Value.Quests.AddRange(["first", "second"]);
            root.Value.Heroes.Lookup.Create("vera").Level.Value = 3;
            root.Value.Heroes.Lookup.Create("otto").Spent["gold"] = 70;
        }
        // Health is an UdLocalValue and may be set outside a transaction, yet it is saved like the
        // rest. The fields above would throw here.
        root.Value.Heroes.Get("vera").Health.Value = 12.5;
        return root;
    }
}

/// <summary>
/// A hero as the repository creates it for a key. Level and Spent change only inside a transaction,
/// Health at any time.
/// </summary>
public sealed class SavedHero : UdObject
{
    public SavedHero(UdArgs args) : base(args)
    {
        Level = Child("level");
        Health = Child("health");
        Spent = Child("spent");
    }

    public UdValue<int> Level { get; }

    public UdLocalValue<BigDouble> Health { get; }

    public UdDictValue<BigDouble> Spent { get; }
}
