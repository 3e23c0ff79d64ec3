/*
 * Measures reading, committing, serializing and saving one tree of user data. Run fills the tree
 * once and all measurements work on it in turn, so later ones see the levels that earlier ones
 * raised. Item gives each record its shape, and the same factory is used to create the tree and to
 * read it back.
 */
using System.Buffers;
using Velmora.Numerics;
using Velmora.UserData;

namespace Benchmarks;

/// <summary>A saved game of 20,000 nodes: 2,500 records with seven fields each.</summary>
sealed class UserDataBenchmarks : IBenchmarks
{
    const int Records = 2500;

    public string Area => "UserData";

    public void Run(Report report)
    {
        var root = UdRoot.Create(place => new UdRepo<Item>(place, item => new Item(item)));
        // The whole filling happens within this one scope. Found, Uses and Spent are left
        // untouched in every record.
        using (root.BeginTransactionScope("Fill"))
            for (var i = 0; i < Records; i++)
            {
                var item = root.Value.Lookup.Create($"item_{i}");
                item.Name.Value = "weapon_shotgun";
                item.Level.Value = i;
                item.Power.Value = i * 1.37;
                item.Parts.Add("barrel");
            }

        // With 2,500 records this is item_2499, whose level begins at 2499.
        var last = root.Value.Get($"item_{Records - 1}");
        var sum = 0;
        report.Measure("read a saved value", "5 ns", 1000, () =>
        {
            for (var i = 0; i < 1000; i++)
                sum += last.Level.Value;
        });
        report.Measure("commit one changed value", "20 us", 100, () =>
        {
            for (var i = 0; i < 100; i++)
            {
                // Each change has a transaction of its own, so one call makes 100 commits.
                root.BeginTransaction("Change");
                last.Level.Value++;
                root.CommitTransaction();
            }
        });
        report.Measure("commit a change of every record", "2 ms", 1, () =>
        {
            root.BeginTransaction("Change");
            foreach (var item in root.Value.Lookup)
                item.Level.Value++;
            root.CommitTransaction();
        });

        var output = new ArrayBufferWriter<byte>();
        report.Measure("write the game to memory", "10 ms", 1, () =>
        {
            // Sets the count back but keeps the buffer; otherwise each call would append another
            // copy of the game.
            output.ResetWrittenCount();
            UdRoot.Serialize(root, output);
        });
        // Reads what the last call of the measurement above wrote, so it has to come after it.
        report.Measure("read the game from memory", "30 ms", 1, () => UdRoot.FromMemory(place => new UdRepo<Item>(place, item => new Item(item)), output.WrittenMemory));

        var folder = Directory.CreateTempSubdirectory();
        var files = new SaveFiles(folder.FullName);
        report.Measure("save the game to disk", "10 ms", 1, () => files.Save(root));
        folder.Delete(recursive: true);
    }

    sealed class Item : UdObject
    {
        public Item(UdArgs args) : base(args)
        {
            // These names are the keys of the seven children; with the record itself that makes
            // eight nodes, and 8 × 2500 = 20,000.
            Name = Child("name");
            Level = Child("level");
            Power = Child("power");
            Found = Child("found");
            Uses = Child("uses");
            Parts = Child("parts");
            Spent = Child("spent");
        }

        public UdValue<string> Name { get; }

        public UdValue<int> Level { get; }

        public UdValue<BigDouble> Power { get; }

        public UdValue<GameTime> Found { get; }

        public UdLocalValue<float> Uses { get; }

        public UdListValue<string> Parts { get; }

        public UdDictValue<BigDouble> Spent { get; }
    }
}
