using System.Text;
using Engine.Assets;
using Velmora.Collections;
using Velmora.DirtyDataEditor;
using Velmora.Foundation.Tests.DirtyDataEditor;
using Xunit;

namespace Velmora.Foundation.Tests.Collections;

public class LookupCollectionTests
{
    readonly Tables tables = new();

    public LookupCollectionTests() => DirtyDataParser.Errors.Clear();

    [Fact]
    public void A_table_may_lie_in_several_files_which_are_read_in_the_order_of_their_paths()
    {
        tables.Add("Configs/main/weapons$2", "third");
        tables.Add("Configs/main/weapons$1", "second");
        tables.Add("Configs/event/weapons", "first");
        tables.Add("Configs/main/weapons_old", "old");
        tables.Add("Configs/main/old/weapons", "old");
        tables.Add("Configs/main_old/weapons", "old");
        tables.Add("Configs/main/weaponsmith", "old");

        var weapons = tables.GetLookup<Weapon>("Configs/*/weapons", weapon => weapon.key);

        Assert.Equal(["first", "second", "third"], weapons.Items.Select(weapon => weapon.key));
        Assert.Equal(["first", "second", "third"], weapons.Select(pair => pair.Key));
        Assert.Same(weapons.Items[1], weapons.Get("second"));
        Assert.Empty(tables.GetLookup<Weapon>("Configs/*/bursts", weapon => weapon.key));
    }

    [Fact]
    public void An_unknown_key_is_an_error_unless_one_only_tries()
    {
        tables.Add("Configs/main/weapons", "rifle");
        var weapons = tables.GetLookup<Weapon>("Configs/*/weapons", weapon => weapon.key);

        Assert.False(weapons.TryGet("Rifle", out _));
        var error = Assert.Throws<InvalidOperationException>(() => weapons.Get("Rifle"));
        Assert.Equal("No item with key 'Rifle' of type 'Weapon'", error.Message);
    }

    [Fact]
    public void A_second_row_with_the_same_key_is_reported_and_left_out()
    {
        tables.Add("Configs/a/weapons", "rifle", "pistol");
        tables.Add("Configs/b/weapons", "bow", "rifle");

        var weapons = tables.GetLookup<Weapon>("Configs/*/weapons", weapon => weapon.key);

        Assert.Equal(["rifle", "pistol", "bow"], weapons.Items.Select(weapon => weapon.key));
        Assert.Equal("Configs/b/weapons(4): Another 'Weapon' has the key 'rifle'", Assert.Single(DirtyDataParser.Errors).ToString());
    }

    sealed class Tables : IEnumerableCache<TextAsset>
    {
        readonly Dictionary<string, TextAsset> files = [];

        public void Add(string path, params string[] keys) =>
            files.Add(path, new TextAsset(Encoding.UTF8.GetBytes(string.Concat(keys.Select(key => $"---\nkey: \"{key}\"\ndamage: 1\n")))));

        public TextAsset Get(string path) => files[path];

        public IEnumerable<string> EnumeratePaths() => files.Keys;
    }
}
