using MessagePack;

namespace Velmora.UserData;

/// <summary>A saved value. It is read at any time and changed only inside a transaction.</summary>
public sealed class UdValue<T>(UdArgs args, T initialValue) : UdObjectBase(args)
{
    T value = initialValue;

    /// <summary>Makes a value that begins as all of its type do.</summary>
    public UdValue(UdArgs args) : this(args, DefaultValue()) { }

    /// <summary>What values of this type begin with. It is asked anew for each of them.</summary>
    public static Func<T> DefaultValue { get; set; } = static () => default!;

    /// <summary>How values of this type show themselves, if not as JSON.</summary>
    public static Func<UdValue<T>, string>? CustomToString { get; set; }

    /// <summary>The value. Setting an equal one is a change too.</summary>
    public T Value
    {
        get
        {
            Track();
            return value;
        }
        set
        {
            AssertTransactionActive();
            this.value = value;
            MarkModified();
        }
    }

    /// <summary>Lets a record declare a field as Child(key).</summary>
    public static implicit operator UdValue<T>(UdArgs args) => new(args);

    /// <summary>Tells that something inside the value changed.</summary>
    public void Dirty() => MarkModified();

    /// <inheritdoc/>
    public override void Serialize(ref MessagePackWriter writer, MessagePackSerializerOptions options) =>
        options.Resolver.GetFormatterWithVerify<T>().Serialize(ref writer, value, options);

    /// <inheritdoc/>
    public override void Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options) =>
        value = options.Resolver.GetFormatterWithVerify<T>().Deserialize(ref reader, options);

    /// <inheritdoc/>
    public override string ToString() => CustomToString?.Invoke(this) ?? base.ToString();
}
