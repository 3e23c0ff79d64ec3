/*
 * Checks which of three files, main, temporary or backup, a saved game is loaded from, and that a
 * save cut off at any step loses nothing that could be loaded before. Prepare fills a temporary
 * folder according to a three-letter pattern, Load and SaveWith run SaveFiles on it, and the
 * number of coins tells which copy was found. The subclasses at the end override waiting, writing
 * and moving to count waits, to release a lock or to fail after a given number of steps.
 */
using System.Buffers;
using Engine.Hosting;
using Velmora.UserData;

namespace Velmora.Foundation.Tests.UserData;

public sealed class SaveFilesTests : IDisposable
{
    /// <summary>
    /// Prepare pairs these names with the letters of a pattern by position, so the order has to
    /// stay main, temporary, backup.
    /// </summary>
    static readonly string[] Names = ["ud_data.dat", "ud_data.tmp", "ud_data.bak"];

    readonly string folder = Path.Combine(Path.GetTempPath(), Path.GetRandomFileName());
    /// <summary>
    /// Load appends to this list on each call, so a test that compares it must count in all its
    /// earlier loads.
    /// </summary>
    readonly List<string> failures = [];

    /// <summary>
    /// Prepare calls this as well, to start from an empty folder. A test may end without the folder
    /// ever having been made, hence the check.
    /// </summary>
    public void Dispose()
    {
        if (Directory.Exists(folder))
            Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_new_player_starts_without_files_and_finds_the_last_save_again()
    {
        var files = new SaveFiles(folder);
        Assert.Null(Load(files));
        var root = SavedGame.New();
        for (var coins = 1; coins <= 3; coins++)
            SaveWith(files, root, coins);

        Assert.Equal(["ud_data.bak", "ud_data.dat"], FileNames());
        Assert.Equal(3, Load(new SaveFiles(folder))!.Value.Coins.Value);
        Assert.Empty(failures);
    }

    // Each letter is a file: main, temporary, backup. "+" is intact and holds 1, 2 or 3 coins; "~" too, but fails the check; "x" can't be read; "-" is missing.
    [Theory]
    [InlineData("+++", 1, "")]
    [InlineData("-++", 2, "")]
    [InlineData("--+", 3, "")]
    [InlineData("x-+", 3, "Main")]
    [InlineData("xx+", 3, "Main Temp")]
    [InlineData("x+x", 2, "Main")]
    [InlineData("+xx", 1, "")]
    [InlineData("~-+", 3, "")]
    [InlineData("~-~", 1, "")]
    [InlineData("x~x", 2, "Main Backup")]
    [InlineData("xxx", null, "Main Temp Backup")]
    public void The_first_good_copy_is_loaded(string found, int? coins, string unreadable)
    {
        // An intact copy wins over one that fails the check, wherever it lies: "~-+" gives the 3
        // coins of the backup. Only when none is intact does the first that can still be read
        // count, as in "~-~" with 1. After an intact main file the others are not tried, so "+xx"
        // reports no failure.
        Prepare(found);
        Assert.Equal(coins, (int?)Load(new SaveFiles(folder))?.Value.Coins.Value.ToDoubleUnsafe());
        Assert.Equal(unreadable, string.Join(' ', failures));
    }

    [Fact]
    public void Damaged_files_are_kept_aside_and_the_good_one_is_not_touched_before_a_save_succeeded()
    {
        Prepare("xx+");
        var damaged = File.ReadAllBytes(PathOf("ud_data.dat"));
        var backup = File.ReadAllBytes(PathOf("ud_data.bak"));

        // Three steps let the save begin but not finish. The backup is the only good copy at that
        // moment, so it must still be byte for byte the same after the failure.
        var files = new FailingFiles(folder, new IOException("The disk is full")) { StepsLeft = 3 };
        var root = Load(files)!;
        Assert.Throws<IOException>(() => SaveWith(files, root, 9));
        Assert.Equal(backup, File.ReadAllBytes(PathOf("ud_data.bak")));

        // The same files and root are used for the second attempt, so a failed save must leave
        // both fit for another one.
        files.StepsLeft = int.MaxValue;
        SaveWith(files, root, 9);
        var names = FileNames();
        Assert.Equal(["ud_data.bak", "ud_data.dat"], names.Where(name => !name.Contains(".bad-")));
        // Single also demands that the damaged main file was set aside exactly once, although two
        // saves were tried.
        Assert.Equal(damaged, File.ReadAllBytes(PathOf(names.Single(name => name.StartsWith("ud_data.dat.bad-", StringComparison.Ordinal)))));
        Assert.Equal(9, Load(new SaveFiles(folder))!.Value.Coins.Value);
    }

    [Fact]
    public void A_file_that_stays_locked_ends_the_start_and_is_left_as_it_is()
    {
        Prepare("+-+");
        // A locked file may be perfectly good. Falling back to the backup would start the game
        // with 3 coins instead of 1, so the start has to fail instead.
        using (new FileStream(PathOf("ud_data.dat"), FileMode.Open, FileAccess.Read, FileShare.None))
            Assert.Throws<StartFailedException>(() => Load(new SaveFiles(folder)));

        Assert.Equal(["ud_data.bak", "ud_data.dat"], FileNames());
        Assert.Equal(1, Load(new SaveFiles(folder))!.Value.Coins.Value);
    }

    [Theory]
    [InlineData("+xx", SaveLoss.None)]
    [InlineData("x++", SaveLoss.None)]
    [InlineData("-x-", SaveLoss.None)]
    [InlineData("~-+", SaveLoss.LatestProgress)]
    [InlineData("--+", SaveLoss.LatestProgress)]
    [InlineData("x-~", SaveLoss.LatestProgress)]
    [InlineData("~x~", SaveLoss.Parts)]
    [InlineData("x-x", SaveLoss.Everything)]
    public void Only_what_costs_progress_is_a_loss(string found, SaveLoss loss)
    {
        // Loss is read after Load, which determines it. An intact main or temporary file costs
        // nothing, and neither does a lone temporary file that was cut short. Loading the backup
        // costs the latest progress, a main file that fails the check costs parts, and a broken
        // main file with nothing to replace it costs everything.
        Prepare(found);
        var files = new SaveFiles(folder);
        Load(files);
        Assert.Equal(loss, files.Loss);
    }

    [Fact]
    public void A_file_that_is_locked_for_a_moment_is_waited_for()
    {
        Prepare("+-+");
        using var scanner = new FileStream(PathOf("ud_data.dat"), FileMode.Open, FileAccess.Read, FileShare.None);

        Assert.Equal(1, Load(new FilesInUse(folder, scanner))!.Value.Coins.Value);
    }

    [Theory]
    [InlineData("ud_data.dat")]
    [InlineData("ud_data.bak")]
    public void A_file_that_was_waited_for_in_vain_is_tried_once_from_then_on(string name)
    {
        Directory.CreateDirectory(PathOf(name)); // which no file can replace
        // Waits counts over all saves. The first one waits four times; the total then stays at 4,
        // so the second and third save no longer wait for the same obstacle.
        var (files, root, waits) = (new HeldFiles(folder), SavedGame.New(), new List<int>());
        for (var save = 1; save <= 3; save++)
        {
            var failure = Record.Exception(() => SaveWith(files, root, save));
            // Only the main file is essential: if it can't be replaced the save fails with an
            // IOException, while an obstacle in place of the backup does not cause one.
            Assert.Equal(name == "ud_data.dat", failure is IOException);
            waits.Add(files.Waits);
        }
        Assert.Equal([4, 4, 4], waits);

        Directory.Delete(PathOf(name));
        SaveWith(files, root, 9);
        Assert.Equal(["ud_data.bak", "ud_data.dat"], FileNames());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Wherever_a_save_breaks_off_the_next_start_finds_what_was_there_or_what_was_saved(bool isDiskFull)
    {
        const string States = "+~x-";
        for (var situation = 0; situation < 64; situation++)
        {
            // Reads the number as three digits to the base of 4, lowest first, so that 0 to 63
            // covers every mix of states. For example, 27 is 3 + 2 * 4 + 1 * 16, which gives
            // "-x~".
            var found = string.Concat(States[situation & 3], States[situation >> 2 & 3], States[situation >> 4]);
            for (var step = 0; ; step++)
            {
                Prepare(found);
                // A full disk raises an IOException, which code that handles file errors may
                // catch. KilledException is not one, so such a handler does not stop it, much as
                // if the process had ended there.
                var files = new FailingFiles(folder, isDiskFull ? new IOException("The disk is full") : new KilledException()) { StepsLeft = step };
                // Loading stands outside the try, so an exception from it fails the test.
                var root = Load(files);
                var before = root?.Value.Coins.Value ?? 0;
                root ??= SavedGame.New();
                var completed = false;
                try
                {
                    SaveWith(files, root, 9);
                    completed = true;
                }
                catch (Exception exception) when (exception is IOException or KilledException)
                {
                }

                var after = Load(new SaveFiles(folder))?.Value.Coins.Value ?? 0;
                // A completed save must be found again. One that broke off may leave either the
                // new 9 coins or what was loaded before, where 0 stands for no game at all.
                Assert.True(after == 9 || !completed && after == before, $"{found}, cut at step {step}: {before} coins became {after}");
                // Steps left over mean that the failure never struck, so a later cut would change
                // nothing and the next situation can begin.
                if (files.StepsLeft > 0)
                    break;
            }
        }
    }

    static void SaveWith(SaveFiles files, UdRoot<SavedGame> root, int coins)
    {
        using (root.BeginTransactionScope("Earn"))
            root.Value.Coins.Value = coins;
        files.AllowBackup();
        files.Save(root);
    }

    UdRoot<SavedGame>? Load(SaveFiles files) => files.Load(place => new SavedGame(place), (source, _) => failures.Add(source));

    void Prepare(string found)
    {
        Dispose();
        Directory.CreateDirectory(folder);
        for (var i = 0; i < Names.Length; i++)
        {
            if (found[i] == '-')
                continue;
            // The main file gets 1 coin, the temporary one 2 and the backup 3, whatever their
            // state.
            var root = SavedGame.New();
            using (root.BeginTransactionScope("Earn"))
                root.Value.Coins.Value = i + 1;
            var output = new ArrayBufferWriter<byte>();
            UdRoot.Serialize(root, output);
            var bytes = output.WrittenSpan.ToArray();
            // Changing the last byte keeps the document readable but makes the check fail. Cutting
            // off 20 bytes, below, ends it too early to be read.
            if (found[i] == '~')
                bytes[^1]++;
            File.WriteAllBytes(PathOf(Names[i]), found[i] == 'x' ? bytes[..^20] : bytes);
        }
    }

    string PathOf(string name) => Path.Combine(folder, name);

    /// <summary>
    /// The order in which a directory lists its files is not guaranteed, so they are sorted before
    /// a test compares them. Directories are not included.
    /// </summary>
    string[] FileNames() => [.. Directory.GetFiles(folder).Select(path => Path.GetFileName(path)).Order(StringComparer.Ordinal)];

    sealed class KilledException : Exception;

    /// <summary>Files of which another program holds one until somebody waits for it a second time.</summary>
    sealed class FilesInUse(string folder, FileStream scanner) : SaveFiles(folder)
    {
        int waits;

        protected override void WaitForOthers()
        {
            // The lock goes at the second wait, so a loader that tries again only once would fail.
            if (++waits == 2)
                scanner.Dispose();
        }
    }

    sealed class HeldFiles(string folder) : SaveFiles(folder)
    {
        public int Waits { get; private set; }

        protected override void WaitForOthers() => Waits++;
    }

    /// <summary>Files on a disk that fails after a number of steps, in the middle of a file if need be.</summary>
    sealed class FailingFiles(string folder, Exception failure) : SaveFiles(folder)
    {
        public int StepsLeft { get; set; }

        /// <summary>
        /// Takes three steps: before the first byte, with half of the bytes written, and after the
        /// whole. With one step left, the first Step passes, half a file is written and the second
        /// Step throws, which leaves the torn file behind.
        /// </summary>
        protected override void Write(string name, ReadOnlySpan<byte> bytes)
        {
            Step();
            base.Write(name, bytes[..(bytes.Length / 2)]);
            Step();
            base.Write(name, bytes);
            Step();
        }

        protected override void Move(string name, string newName)
        {
            Step();
            base.Move(name, newName);
        }

        void Step()
        {
            // The count stays at 0, so all further steps fail as well until a test sets StepsLeft
            // again.
            if (StepsLeft == 0)
                throw failure;
            StepsLeft--;
        }
    }
}
