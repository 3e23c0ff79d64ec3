/*
 * Checks how a saved game is written to MessagePack bytes and read back, also when the bytes come
 * from another version, fail the check or are plainly damaged. Write and Read wrap the two
 * directions, and Document builds input from JSON without a hash. Reading answers in two ways: a
 * root whose State tells how far it can be relied on, or an exception. The errors logged meanwhile
 * are collected in a list that the tests compare.
 */
using System.Buffers;
using Engine.Hosting;
using MessagePack;
using Velmora.UserData;

namespace Velmora.Foundation.Tests.UserData;

public sealed class SaveDocumentTests : IDisposable
{
    readonly List<string> errors = [];

    /// <summary>
    /// Log.Written is static and outlives the test, so Dispose has to take the handler off again;
    /// otherwise this instance would go on collecting the errors of later tests.
    /// </summary>
    public SaveDocumentTests() => Log.Written += Note;

    public void Dispose() => Log.Written -= Note;

    void Note(LogEntry entry)
    {
        if (entry.Level == LogLevel.Error)
            errors.Add(entry.Message);
    }

    [Fact]
    public void A_saved_game_comes_back_whole()
    {
        var written = SavedGame.Begun();
        var bytes = Write(written);
        // Pins the first 20 bytes, so that a change to how the format begins is noticed even if
        // Write and Read still agree with each other.
        Assert.Equal("85A776657273696F6ED200000002A473616C74D3", Convert.ToHexString(bytes.AsSpan(0, 20)));

        var read = Read(bytes);
        Assert.Equal(written.Value.ToString(), read.Value.ToString());
        // The comparison above would also pass if ToString left a field out on both sides; the
        // literal text rules that out.
        Assert.Equal(
            """{"current_location":"harbour","heroes":{"list":{"vera":{"level":3,"health":12.5,"spent":{}},"otto":{"level":0,"health":0,"spent":{"gold":70}}}},"coins":1250,"quests":["first","second"]}""",
            read.Value.ToString());
        Assert.Equal(UdDocumentState.Intact, read.State);
        Assert.Equal(0, read.TransactionVersion);
        Assert.Empty(errors);

        // An empty transaction right after reading must report nothing, which shows that filling
        // the fields from the file does not count as changing them.
        var changes = new UdDebugStringDataChangeSet();
        read.BeginTransaction("First");
        read.CommitTransaction(changes);
        Assert.Equal("", changes.Stringify());
    }

    [Fact]
    public void A_game_of_another_version_is_read_as_far_as_it_is_known()
    {
        // Unknown keys are skipped at the top, beside the list and inside a hero. A hero that is
        // null still becomes a record with level 0, a null list becomes empty, and a missing
        // location is null. The document carries no hash, so the values are read although the
        // check fails.
        var game = Read(Document("""{"future":[1,{"a":2}],"coins":7,"heroes":{"pets":{},"list":{"vera":null,"otto":{"level":2,"age":30}}},"quests":null}""")).Value;

        Assert.Equal(7, game.Coins.Value);
        Assert.Null(game.Location.Value);
        Assert.Equal(0, game.Heroes.Get("vera").Level.Value);
        Assert.Equal(2, game.Heroes.Get("otto").Level.Value);
        Assert.Empty(game.Quests);
    }

    /// <summary>
    /// Whether there is data decides between Empty and Damaged; the hash decides what is logged. A
    /// document that is null as a whole is Empty without an error. Damaged data is still used,
    /// hence the 7 coins.
    /// </summary>
    [Theory]
    [InlineData("null", UdDocumentState.Empty, null)]
    [InlineData("{}", UdDocumentState.Empty, "UdRoot - No hash in input stream")]
    [InlineData("""{"data":null,"hash":"00"}""", UdDocumentState.Empty, "UdRoot - Hash mismatch")]
    [InlineData("""{"extra":1,"data":{"coins":7}}""", UdDocumentState.Damaged, "UdRoot - No hash in input stream")]
    [InlineData("""{"salt":1,"data":{"coins":7},"hash":"00"}""", UdDocumentState.Damaged, "UdRoot - Hash mismatch")]
    public void A_document_that_fails_the_check_is_read_and_logged(string json, UdDocumentState state, string? error)
    {
        var root = Read(MessagePackSerializer.ConvertFromJson(json));
        Assert.Equal(state, root.State);
        Assert.Equal(state == UdDocumentState.Damaged ? 7 : 0, root.Value.Coins.Value);
        Assert.Equal(error == null ? [] : [error], errors);
    }

    [Fact]
    public void Damaged_bytes_never_hang_or_crash_the_game()
    {
        var bytes = Write(SavedGame.Begun());
        // The fixed seed repeats the same damage in each run, so a failing round can be found
        // again.
        var random = new Random(7);
        var unnoticed = 0;
        for (var round = 0; round < 50_000; round++)
        {
            var damaged = (byte[])bytes.Clone();
            // One to four bytes are overwritten, and in about a quarter of the rounds the end is
            // cut off too.
            for (var count = random.Next(1, 5); count > 0; count--)
                damaged[random.Next(damaged.Length)] = (byte)random.Next(256);
            if (random.Next(4) == 0)
                Array.Resize(ref damaged, random.Next(damaged.Length));

            var before = GC.GetAllocatedBytesForCurrentThread();
            try
            {
                var root = Read(damaged);
                // A random byte may equal the one it replaces, so Intact is a valid answer as long
                // as the content is still the same.
                if (root.State == UdDocumentState.Intact && root.Value.ToString() != SavedGame.Begun().Value.ToString())
                    unnoticed++;
            }
            catch (Exception exception) when (exception is not OutOfMemoryException)
            {
            }
            // Damage can turn a length into a huge one. The limit proves that no memory is set
            // aside on the strength of such a number; the counter covers this thread alone, so
            // parallel tests do not disturb it.
            Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 200_000);
            errors.Clear();
        }
        Assert.Equal(0, unnoticed);
    }

    [Fact]
    public void An_unknown_field_is_passed_over_however_deep_it_is()
    {
        var output = new ArrayBufferWriter<byte>();
        var writer = new MessagePackWriter(output);
        writer.WriteMapHeader(1);
        writer.Write("future");
        // A million arrays, each inside the one before. Skipping them with one nested call per
        // level would overflow the stack, which ends the process and cannot be caught.
        for (var i = 0; i < 1_000_000; i++)
            writer.WriteArrayHeader(1);
        writer.WriteNil();
        writer.Flush();
        Assert.Equal(UdDocumentState.Empty, Read(output.WrittenSpan.ToArray()).State);
    }

    [Theory]
    [InlineData("current_location", "DB7FFFFFFF")]
    [InlineData("heroes", "DF7FFFFFFF")]
    [InlineData("quests", "DD7FFFFFFF")]
    public void An_announced_length_is_not_believed(string key, string header)
    {
        var output = new ArrayBufferWriter<byte>();
        var writer = new MessagePackWriter(output);
        writer.WriteMapHeader(1);
        writer.Write("data");
        writer.WriteMapHeader(1);
        writer.Write(key);
        // Nothing follows the header, so the content it announces is missing and reading has to
        // throw, without first allocating for the announced length.
        writer.WriteRaw(Convert.FromHexString(header));
        writer.Flush();
        var before = GC.GetAllocatedBytesForCurrentThread();
        Assert.ThrowsAny<Exception>(() => Read(output.WrittenSpan.ToArray()));
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 200_000);
    }

    static byte[] Document(string data) => MessagePackSerializer.ConvertFromJson($$"""{"data":{{data}}}""");

    static byte[] Write(UdRoot root)
    {
        var output = new ArrayBufferWriter<byte>();
        UdRoot.Serialize(root, output);
        return output.WrittenSpan.ToArray();
    }

    static UdRoot<SavedGame> Read(byte[] bytes) => UdRoot.FromMemory(place => new SavedGame(place), bytes);
}
