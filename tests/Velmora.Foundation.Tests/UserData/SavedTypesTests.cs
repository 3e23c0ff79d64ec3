using System.Numerics;
using MessagePack;
using Velmora.DropSystem;
using Velmora.Numerics;

namespace Velmora.Foundation.Tests.UserData;

public class SavedTypesTests
{
    [Fact]
    public void Whatever_a_record_holds_is_saved_alone_and_in_lists()
    {
        Save(true);
        Save(7);
        Save(1.5f);
        Save(2.5);
        Save(new DateTime(2026, 3, 1, 8, 5, 0, DateTimeKind.Utc));
        Save(new Vector2(1, 2));
        Save(new Vector3(1, 2, 3));
        Save(new Vector4(1, 2, 3, 4));
        Save<BigDouble>(1250);
        Save((FixedDouble)1.5m);
        Save<ProtectedBigDouble>(1250f);
        Save<ProtectedInt>(7);
        Save(new GameTime(new DateTime(2026, 3, 1, 8, 5, 0, DateTimeKind.Utc)));
        Save(Drop.Int("hero", "vera", 1));
    }

    static void Save<T>(T value) where T : struct
    {
        Assert.Equal(value, Reload(value));
        Assert.Equal(value, Reload<T?>(value));
        Assert.Null(Reload<T?>(null));
        Assert.Equal([value], Reload<T[]>([value]));
        Assert.Equal([value], Reload<List<T>>([value]));
        Assert.Equal(value, Reload(new Dictionary<string, T> { ["key"] = value })["key"]);
    }

    static T Reload<T>(T value) => MessagePackSerializer.Deserialize<T>(MessagePackSerializer.Serialize(value));
}
