/*
 * Checks how text files are gathered into one keyed table. Tests put files into a dictionary,
 * mostly through AddTable, and read them through Files, either by the pattern in ReadWeapons or by
 * naming paths. Row faults end up in the static DirtyDataParser.Errors, which the constructor
 * empties so that leftovers of another test are not counted.
 */
using System.Text;
using Engine.Assets;
using Velmora.Collections;
using Velmora.DirtyDataEditor;
using Velmora.Foundation.Tests.DirtyDataEditor;

namespace Velmora.Foundation.Tests.Collections;

public class LookupCollectionTests
{
    readonly Dictionary<string, string> texts = [];

    public LookupCollectionTests() => DirtyDataParser.Errors.Clear();

    [Fact]
    public void A_table_may_lie_in_several_files_which_are_read_in_the_order_of_their_paths()
    {
        // The tables are added out of order to show that paths are sorted. A "$" suffix still
        // belongs to the table, and the pattern may begin deeper in a path, as under Extras. The
        // star accepts "main" and "event", but neither "main_old" nor the two folders of
        // "main/old".
        AddTable("Configs/main/weapons$2", "third");
        AddTable("Configs/main/weapons$1", "second");
        AddTable("Configs/event/weapons", "first");
        AddTable("Extras/Configs/main/weapons", "fourth");
        AddTable("Configs/main/weapons_old", "old");
        AddTable("Configs/main/old/weapons", "old");
        AddTable("Configs/main_old/weapons", "old");
        AddTable("Configs/main/weaponsmith", "old");

        var weapons = ReadWeapons();

        Assert.Equal(["first", "second", "third", "fourth"], weapons.Items.Select(weapon => weapon.key));
        Assert.Equal(["first", "second", "third", "fourth"], weapons.Select(pair => pair.Key));
        Assert.Same(weapons.Items[1], weapons.Get("second"));
    }

    [Fact]
    public void A_table_without_a_file_is_empty()
    {
        AddTable("Configs/main/bursts", "other");
        Assert.Empty(ReadWeapons());
    }

    [Fact]
    public void An_unknown_key_is_an_error_unless_one_only_tries()
    {
        AddTable("Configs/main/weapons", "rifle");
        var weapons = ReadWeapons();

        // Keys are compared with regard to case, so "Rifle" does not find "rifle".
        Assert.False(weapons.TryGet("Rifle", out _));
        var error = Assert.Throws<InvalidOperationException>(() => weapons.Get("Rifle"));
        Assert.Equal("No item with key 'Rifle' of type 'Weapon'", error.Message);
    }

    [Fact]
    public void A_second_row_with_the_same_key_is_reported_and_left_out()
    {
        AddTable("Configs/a/weapons", "rifle", "pistol");
        AddTable("Configs/b/weapons", "bow", "rifle");

        var weapons = ReadWeapons();

        Assert.Equal(["rifle", "pistol", "bow"], weapons.Items.Select(weapon => weapon.key));
        Assert.Equal("content/Configs/b/weapons.txt(4): Another 'Weapon' has the key 'rifle'", Assert.Single(DirtyDataParser.Errors).ToString());
    }

    [Fact]
    public void Whoever_names_the_files_gets_their_rows_in_that_order()
    {
        AddTable("Extras/new", "bow");
        AddTable("Extras/old", "rifle", "pistol");

        // Paths named in a list keep the order of that list; sorted by path, Extras/new would come
        // first.
        Assert.Equal(["rifle", "pistol", "bow"], Files.GetLookup<Weapon>(["Extras/old", "Extras/new"], weapon => weapon.key).Items.Select(weapon => weapon.key));
        Assert.Equal(["bow"], ((ICache<TextAsset>)Files).GetLookup<Weapon>("Extras/new", weapon => weapon.key).Items.Select(weapon => weapon.key));
    }

    [Fact]
    public void A_file_may_be_a_single_record()
    {
        texts.Add("Extras/stock", "# The usual one.\n{ weight: 0.5 }\n");
        texts.Add("Extras/broken", "{\nweight: heavy }");

        Assert.Equal(0.5, Files.GetSingle<Part>("Extras/stock").weight);
        // A single record has no other rows to go on with, so its fault is thrown as a
        // ContentException.
        Assert.StartsWith("content/Extras/broken.txt(2): Failed to parse 'weight(Double)'", Assert.Throws<ContentException>(() => Files.GetSingle<Part>("Extras/broken")).Message);
    }

    FuncEnumerableCache<TextAsset> Files => new(path => new TextAsset(Encoding.UTF8.GetBytes(texts[path])), () => texts.Keys);

    LookupCollection<Weapon> ReadWeapons() => Files.GetLookup<Weapon>("Configs/*/weapons", weapon => weapon.key);

    void AddTable(string path, params string[] keys) =>
        texts.Add(path, string.Concat(keys.Select(key => $"---\nkey: \"{key}\"\ndamage: 1\n")));
}
