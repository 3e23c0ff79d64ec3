using MessagePack;

namespace Velmora.UserData;

/// <summary>A value that is saved with the game but changes at any time, without a transaction and unseen by commits.</summary>
public sealed class UdLocalValue<T>(UdArgs args, T initialValue) : UdObjectBase(args)
{
    T value = initialValue;

    /// <summary>The value. Setting an equal one does nothing.</summary>
    public T Value
    {
        get
        {
            Track();
            return value;
        }
        set
        {
            if (EqualityComparer<T>.Default.Equals(this.value, value))
                return;
            this.value = value;
            Invalidate();
        }
    }

    /// <summary>Lets a record declare a field as Child(key).</summary>
    public static implicit operator UdLocalValue<T>(UdArgs args) => new(args, default!);

    /// <inheritdoc/>
    public override void Serialize(ref MessagePackWriter writer, MessagePackSerializerOptions options) =>
        options.Resolver.GetFormatterWithVerify<T>().Serialize(ref writer, value, options);

    /// <inheritdoc/>
    public override void Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options) =>
        value = options.Resolver.GetFormatterWithVerify<T>().Deserialize(ref reader, options);
}
