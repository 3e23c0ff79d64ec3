/*
 * Sends numbers and times through MessagePack and back, as a save does, and checks that nothing is
 * lost. It also pins the format: protected numbers must give the same bytes as plain ones, and
 * forms found in older saves must still be read.
 */
using MessagePack;
using Velmora.Numerics;

namespace Velmora.Foundation.Tests.Numerics;

public class SavedNumberTests
{
    /// <summary>
    /// 16777217 is 2^24 + 1, the first whole number a float can't hold. 3.3E38 still fits a float,
    /// -5E40 doesn't, and the last fits no double. A form too small for the value would show here.
    /// </summary>
    [Theory]
    [InlineData("0")]
    [InlineData("-0.3")]
    [InlineData("16777217")]
    [InlineData("123456789012345")]
    [InlineData("3.3E38")]
    [InlineData("-5E40")]
    [InlineData("1.23456789012345E400")]
    public void An_amount_survives_any_number_of_saves(string text)
    {
        var value = BigDouble.Parse(text);
        // A tiny loss in one save would add up over a thousand. The text is compared because
        // equality overlooks small differences.
        for (var save = 0; save < 1000; save++)
            value = MessagePackSerializer.Deserialize<BigDouble>(MessagePackSerializer.Serialize(value));
        Assert.Equal(BigDouble.Parse(text).ToString(), value.ToString());
    }

    [Fact]
    public void Amounts_of_older_saves_are_read()
    {
        // Older saves may hold an amount as a float or as text.
        Assert.Equal(1.5, MessagePackSerializer.Deserialize<BigDouble>(MessagePackSerializer.Serialize(1.5f)));
        Assert.Equal(BigDouble.Parse("5E40"), MessagePackSerializer.Deserialize<BigDouble>(MessagePackSerializer.Serialize("5E+40")));
    }

    [Fact]
    public void Protected_values_are_saved_as_the_plain_ones_they_hold()
    {
        Assert.Equal(MessagePackSerializer.Serialize(300), MessagePackSerializer.Serialize<ProtectedInt>(300));
        // The two sides start from a double and a float. 1.5 is exact in both, so the bytes can be
        // equal.
        Assert.Equal(MessagePackSerializer.Serialize<BigDouble>(1.5), MessagePackSerializer.Serialize<ProtectedBigDouble>(1.5f));
        Assert.Equal<int>(300, MessagePackSerializer.Deserialize<ProtectedInt>(MessagePackSerializer.Serialize(300)));
        Assert.True(MessagePackSerializer.Deserialize<ProtectedBigDouble>(MessagePackSerializer.Serialize(1.5)) == 1.5);
    }

    [Fact]
    public void Lists_and_dictionaries_of_numbers_are_saved_too()
    {
        // The numbers sit two containers deep, so the serializer has to find the way to write them
        // by itself.
        var saved = MessagePackSerializer.Serialize(new Dictionary<string, List<ProtectedBigDouble>> { ["gold"] = [1.5f, 7] });
        Assert.Equal([1.5f, 7], MessagePackSerializer.Deserialize<Dictionary<string, List<ProtectedBigDouble>>>(saved)["gold"]);
    }

    [Fact]
    public void A_moment_in_local_time_is_read_back_in_universal_time()
    {
        var moment = new DateTime(2024, 3, 1, 8, 5, 0, DateTimeKind.Local);
        var read = MessagePackSerializer.Deserialize<GameTime>(MessagePackSerializer.Serialize(new GameTime(moment)));
        // The moment must stay the same while its kind changes from local to UTC. The default
        // value is checked apart, as it must come back as the default.
        Assert.Equal(new GameTime(moment.ToUniversalTime()), read);
        Assert.Equal(DateTimeKind.Utc, read.ToDateTime().Kind);
        Assert.Equal(default, MessagePackSerializer.Deserialize<GameTime>(MessagePackSerializer.Serialize(default(GameTime))));
    }
}
