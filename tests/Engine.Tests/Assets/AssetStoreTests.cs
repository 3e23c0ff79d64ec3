/*
 * Checks how an asset store turns a folder of files into addresses, labels and loaded assets. Each
 * test fills a temporary folder with With, opens a store on it and asks that store. The test
 * framework makes a new instance of the class for each test, so no test sees files of another, and
 * Dispose deletes the folder afterwards.
 */
using Engine.Assets;

namespace Engine.Tests.Assets;

public sealed class AssetStoreTests : IDisposable
{
    readonly TemporaryContent content = new();

    public void Dispose() => content.Dispose();

    [Fact]
    public void An_address_is_the_path_without_its_last_ending()
    {
        // Only ".xml" goes and ".prefab" stays, since just the last ending is cut off.
        var store = content.With("prefabs/Misc/Aim Line.prefab.xml", "<Prefab/>").With("notes.txt", "").Open();

        Assert.True(store.Exists("prefabs/Misc/Aim Line.prefab"));
        Assert.True(store.Exists("notes"));
        Assert.False(store.Exists("prefabs/Misc/Aim Line.prefab.xml"));
    }

    [Fact]
    public void A_label_lists_its_folder_in_path_order_whatever_its_case()
    {
        var store = content.With("ui/Map.xml", "").With("ui/Heroes/Item.xml", "").With("ui/Bar.xml", "").With("sounds/Shot.txt", "").Open();

        Assert.Equal(["ui/Bar", "ui/Heroes/Item", "ui/Map"], store.Addresses("UI"));
        Assert.Empty(store.Addresses("Modules"));
    }

    [Fact]
    public void Two_files_with_one_address_are_named()
    {
        content.With("Configs/Heroes.csv", "").With("Configs/Heroes.json", "");

        // Open is handed over uncalled, so that its exception is thrown inside Assert.Throws. Both
        // files come down to the address "Configs/Heroes".
        var fault = Assert.Throws<ContentException>(content.Open);

        Assert.Contains("content/Configs/Heroes.csv and content/Configs/Heroes.json", fault.Message);
    }

    [Fact]
    public void An_unknown_address_is_answered_with_the_closest_one()
    {
        var store = content.With("scenes/Practice Yard.xml", "").With("scenes/Empty.xml", "").Open();

        var fault = Assert.Throws<ContentException>(() => store.Load<TextAsset>("scenes/Practise Yard"));

        Assert.Equal("'scenes/Practise Yard' is no asset (did you mean 'scenes/Practice Yard'?)", fault.Message);
    }

    [Fact]
    public void Rooms_teach_the_store_their_assets_and_each_is_made_once()
    {
        // The text begins with a byte order mark, which must not get into the recipe.
        var store = content.With("sounds/Shot.txt", "\ufeffbang").Open();
        store.Register(file => new Sound(new TextAsset(file.ReadBytes()).Text));

        var shot = store.Load<Sound>("sounds/Shot");

        Assert.Equal("bang", shot.Recipe);
        Assert.Same(shot, store.Load<Sound>("sounds/Shot"));
    }

    [Fact]
    public void What_is_read_ahead_is_made_once_and_a_fault_waits_for_whoever_asks()
    {
        var store = content.With("sounds/Shot.txt", "bang").With("sounds/Hum.txt", "").Open();
        var made = 0;
        store.Register(file =>
        {
            // Counted with Interlocked, so that the number holds even if sounds are made on
            // several threads at once.
            Interlocked.Increment(ref made);
            return new TextAsset(file.ReadBytes()).Text is { Length: > 0 } text ? new Sound(text) : throw new ContentException($"{file.Place} is silent");
        });

        store.ReadAhead<Sound>("sounds");

        Assert.Equal("bang", store.Load<Sound>("sounds/Shot").Recipe);
        Assert.Same(store.Load<Sound>("sounds/Shot"), store.Load<Sound>("sounds/Shot"));
        Assert.Equal("content/sounds/Hum.txt is silent", Assert.Throws<ContentException>(() => store.Load<Sound>("sounds/Hum")).Message);
        // One making for Shot and one for Hum. A third would mean that the fault was not kept and
        // Hum was tried again on Load.
        Assert.Equal(2, made);
    }

    sealed record Sound(string Recipe);
}
