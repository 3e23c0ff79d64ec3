/*
 * Checks that the value types a record may hold survive MessagePack in the shapes a saved game
 * uses, and that a type's starting value can be replaced. Save sends one value through Reload in
 * six forms and compares what comes back.
 */
using System.Numerics;
using MessagePack;
using Velmora.DropSystem;
using Velmora.Numerics;
using Velmora.UserData;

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
        // The time is given as UTC because MessagePack stores timestamps that way; a local time
        // would come back shifted wherever the zone is not UTC.
        Save(new DateTime(2026, 3, 1, 8, 5, 0, DateTimeKind.Utc));
        Save(new Vector2(1, 2));
        Save(new Vector3(1, 2, 3));
        Save(new Vector4(1, 2, 3, 4));
        // The type is named because 1250 alone would be inferred as an int, and BigDouble would go
        // untested.
        Save<BigDouble>(1250);
        Save((FixedDouble)1.5m);
        Save<ProtectedBigDouble>(1250f);
        Save<ProtectedInt>(7);
        Save(new GameTime(new DateTime(2026, 3, 1, 8, 5, 0, DateTimeKind.Utc)));
        Save(Drop.Int("hero", "vera", 1));
    }

    [Fact]
    public void A_type_can_say_what_its_values_begin_with()
    {
        // DefaultValue is static and shared by all values of this type in the process, so it is
        // put back before the first assertion, where a failure would leave the method. The ticket
        // keeps its values after that, since they were made when it was created, with one call for
        // each field.
        var ordinary = UdValue<Guid>.DefaultValue;
        UdValue<Guid>.DefaultValue = Guid.NewGuid;
        var ticket = UdRoot.Create(static place => new Ticket(place)).Value;
        UdValue<Guid>.DefaultValue = ordinary;
        Assert.NotEqual(Guid.Empty, ticket.First.Value);
        Assert.NotEqual(ticket.First.Value, ticket.Second.Value);
        Assert.Equal(Guid.Empty, UdRoot.Create(static place => new Ticket(place)).Value.First.Value);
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

    sealed class Ticket : UdObject
    {
        public Ticket(UdArgs args) : base(args)
        {
            First = Child("first");
            Second = Child("second");
        }

        public UdValue<Guid> First { get; }

        public UdValue<Guid> Second { get; }
    }
}
