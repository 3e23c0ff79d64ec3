/*
 * Copies the save files around the start, the report and the confirmation of a purchase, then
 * starts the game from those copies and checks gems and purchase count. WatchedStore stands
 * between the game and the local store in both directions, and its callback adds each copy to the
 * shared list of disks. The test cancels once, buys once and then replays the list, which grows
 * while it is replayed. Dispose ends the game and checks that no errors were logged.
 */
using Game.Domain.Data;
using Game.Domain.Store;
using Game.UI.Flows.Hub;
using Velmora;
using Velmora.Numerics;
using Velmora.Purchasing;
using Velmora.UserData;

namespace Game.Tests.Robustness;

/// <summary>The power goes during a purchase. Nothing is on the disk then but what was written so far.</summary>
public sealed class KilledPurchaseTests : IDisposable
{
    const string Goods = "Gems_1";

    // Each start from a disk that holds a payment leaves more of them behind.
    const int MostDisks = 12;

    /// <summary>
    /// The callback given in the constructor goes on adding here during later starts. Files maps
    /// full paths to contents, so a disk can only be put back into the folder it was read from.
    /// </summary>
    readonly List<(bool IsPaid, Dictionary<string, byte[]> Files)> disks = [];
    readonly WholeGame game;

    public KilledPurchaseTests() => game = new(preset: "middle", sdks: host =>
    {
        var sdks = Sdks.Local(host);
        return sdks with { Billing = new WatchedStore(sdks.Billing, isPaid => disks.Add((isPaid, ReadDisk(host.Data.Path)))) };
    });

    // What the pack brought, and how often it was counted.
    (BigDouble, int) Outcome => (game.Balance("Gems"), game.Get<StoreCurrencyItemsModel>().Get(Goods).Data.PurchasedCount.Value);

    public void Dispose()
    {
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Whoever_has_paid_gets_their_goods_once_and_whoever_has_not_gets_nothing()
    {
        var (gems, _) = Outcome;
        foreach (var answer in (string[])["Cancel", "Purchase"])
        {
            game.World.InitiateFlow(new PurchaseIapStoreItemFlow(Goods));
            game.Tap(answer);
            TakeRewards();
        }
        Assert.Equal((gems + 200, 1), Outcome);

        // The cancelled purchase gives one look, at InitiatePurchase. The paid one gives four:
        // there, at OnPurchased, and before and after Confirm. This has to be compared before the
        // replay adds more.
        Assert.Equal([false, false, true, true, true], disks.Select(static disk => disk.IsPaid));
        // Count is read anew on each pass, so disks left by a replay are replayed as well, up to
        // MostDisks.
        for (var i = 0; i < disks.Count && i < MostDisks; i++)
        {
            game.Relaunch(data => WriteDisk(data.Path, disks[i].Files));
            game.Arrive();
            TakeRewards();
            Assert.Equal(disks[i].IsPaid ? (gems + 200, 1) : (gems, 0), Outcome);
        }
        // More than the five from above means that the store was called or reported a payment
        // again during the replay.
        Assert.True(disks.Count > 5);
    }

    /// <summary>
    /// The preferences are named whether they exist or not, so ReadDisk filters by File.Exists,
    /// while File.Delete ignores a missing file.
    /// </summary>
    static IEnumerable<string> FilesOf(string folder) =>
        Directory.EnumerateFiles(Path.Combine(folder, SaveFiles.FolderName)).Append(Path.Combine(folder, "preferences.json"));

    static Dictionary<string, byte[]> ReadDisk(string folder) => FilesOf(folder).Where(File.Exists).ToDictionary(static file => file, File.ReadAllBytes);

    /// <summary>
    /// Old files go first, so that none survives which the copy lacks. ToArray ends the listing
    /// before the first deletion changes the folder.
    /// </summary>
    static void WriteDisk(string folder, Dictionary<string, byte[]> files)
    {
        foreach (var file in FilesOf(folder).ToArray())
            File.Delete(file);
        foreach (var (file, bytes) in files)
            File.WriteAllBytes(file, bytes);
    }

    void TakeRewards() => game.RunUntil(() => App.ExecutingFlow == null && game.Get<GameData>().Drops.IsEmpty, beforeEachFrame: () => game.TapIfSeen("Continue"));

    /// <summary>Looks at the disk whenever the game and the store speak, and tells whether the player has paid by then.</summary>
    sealed class WatchedStore(IBillingSdk store, Action<bool> look) : IBillingSdk, IStoreListener
    {
        IStoreListener listener = null!;

        public IReadOnlyList<StoreProduct> Products => store.Products;

        public bool IsAsking => store.IsAsking;

        public (string Code, string? Message) LastError => store.LastError;

        public void Initialize(IReadOnlyList<PurchaseDef> products, IStoreListener listener)
        {
            // Kept before the store is initialized, because the store may answer within that call.
            this.listener = listener;
            store.Initialize(products, this);
        }

        public void InitiatePurchase(string id)
        {
            look(false);
            store.InitiatePurchase(id);
        }

        public void Confirm(string id)
        {
            look(true);
            store.Confirm(id);
            look(true);
        }

        public void Restore(Action<bool> done) => store.Restore(done);

        public bool IsSubscribed(string id) => store.IsSubscribed(id);

        public void OnInitialized() => listener.OnInitialized();

        public void OnInitializeFailed(StoreFailure reason, string message) => listener.OnInitializeFailed(reason, message);

        public void OnPurchased(StoreProduct product, string transactionId)
        {
            look(true);
            listener.OnPurchased(product, transactionId);
        }

        public void OnPurchaseFailed(StoreProduct product, PurchaseFailure reason) => listener.OnPurchaseFailed(product, reason);
    }
}
