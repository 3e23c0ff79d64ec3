/*
 * Checks how a drop is written to MessagePack and read back, how damaged or endlessly nested bytes
 * are refused, and how drops are combined, flattened and shown. Two shared drops, one with a big
 * number and one with an int, serve as contents for the boxes. The written form is compared as
 * JSON, and damaged input is made from JSON too.
 */
using System.Buffers;
using MessagePack;
using Velmora.DropSystem;

namespace Velmora.Foundation.Tests.DropSystem;

public sealed class DropTests
{
    /// <summary>
    /// 16777217 is 2^24 + 1, the first whole number a float cannot hold, so a detour through float
    /// would change it.
    /// </summary>
    static readonly Drop Gold = Drop.BigDouble("currency", "gold", 16777217);
    static readonly Drop Vera = Drop.Int("hero", "vera", 1);

    [Fact]
    public void A_reward_is_saved_with_everything_inside()
    {
        // Each drop becomes four elements: kind of amount, type, name and amount. The `default`
        // drop is written as an empty box named "none".
        var saved = MessagePackSerializer.Serialize(Drop.LootBox("gift", "welcome", Gold, Drop.LootBox("gift", "inner", Vera), default));
        Assert.Equal(
            """[3,"gift","welcome",[[2,"currency","gold",16777217],[3,"gift","inner",[[1,"hero","vera",1]]],[3,"none","none",[]]]]""",
            MessagePackSerializer.ConvertToJson(saved));

        var read = MessagePackSerializer.Deserialize<Drop>(saved);
        // Flattening goes into the inner box and leaves out the empty drop, though the box itself
        // still holds it at index 2.
        Assert.Equal([Gold, Vera], DropUtils.GetAllDrops(read));
        Assert.True(read.LootBoxDrops[2].IsNone());
    }

    /// <summary>
    /// The cases are an element too few, a kind that does not exist, and nil where the list should
    /// be; 192 is the MessagePack code for nil.
    /// </summary>
    [Theory]
    [InlineData("""[1,"hero","vera"]""", "invalid serialized drop")]
    [InlineData("""[7,"hero","vera",1]""", "unknown kind of amount")]
    [InlineData("""[3,"gift","welcome",null]""", "code 192")]
    public void A_damaged_reward_is_refused(string json, string error)
    {
        var fault = Assert.Throws<MessagePackSerializationException>(() => MessagePackSerializer.Deserialize<Drop>(MessagePackSerializer.ConvertFromJson(json)));
        // The serializer wraps what the reader throws, so the telling message is in the inner
        // exception.
        Assert.Contains(error, fault.InnerException!.Message);
    }

    [Fact]
    public void Boxes_in_boxes_without_end_are_refused()
    {
        var bytes = new ArrayBufferWriter<byte>();
        var writer = new MessagePackWriter(bytes);
        // Each turn opens a box whose only content is the next box. Reading must stop with an
        // exception, because a stack overflow cannot be caught in .NET and would end the test
        // process.
        for (var depth = 0; depth < 100_000; depth++)
        {
            writer.WriteArrayHeader(4);
            writer.Write(3);
            writer.Write("gift");
            writer.Write("matryoshka");
            writer.WriteArrayHeader(1);
        }
        writer.Flush();
        Assert.Throws<MessagePackSerializationException>(() => MessagePackSerializer.Deserialize<Drop>(bytes.WrittenMemory));
    }

    [Fact]
    public void A_single_reward_needs_no_box()
    {
        // One drop comes back unwrapped, two are put in a box, and none gives a drop that flattens
        // to nothing.
        Assert.Equal(Gold, DropUtils.Combine([Gold], "gift", "welcome"));
        Assert.Equal([Gold, Vera], DropUtils.Combine([Gold, Vera], "gift", "welcome").LootBoxDrops);
        Assert.Empty(DropUtils.GetAllDrops(DropUtils.Combine([], "gift", "welcome")));
    }

    [Fact]
    public void A_reward_has_only_its_own_amount()
    {
        // A box shows how many drops it holds, here 2, and the big number is shortened to 16.8M.
        Assert.Equal(["16.8M", "1", "2"], new[] { Gold, Vera, Drop.LootBox("gift", "welcome", Gold, Vera) }.Select(drop => drop.GetStringAmount()));
        Assert.Equal("Cannot get IntAmount for BigDouble drop", Assert.Throws<InvalidOperationException>(() => Gold.IntAmount).Message);
        Assert.Equal("Cannot get LootBoxDrops for Int drop", Assert.Throws<InvalidOperationException>(() => Vera.LootBoxDrops).Message);
    }
}
