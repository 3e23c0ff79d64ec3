/*
 * Reads through the given delegate, and converts values of other types with the cast or else in
 * the invariant culture, so regional settings don't matter.
 */
using System.Globalization;

namespace Velmora.DirtyDataEditor;

delegate object ValueReader(ref DirtyDataStringBuffer cursor);

/// <summary>Reads texts, numbers and what is written as one of them.</summary>
sealed class ValueParser(Type type, ValueReader read, Func<object, object>? cast = null) : DirtyDataParserBase
{
    protected override object Parse(ref DirtyDataStringBuffer cursor) => read(ref cursor);

    public override object? CastValue(object? value)
    {
        if (value == null || type.IsInstanceOfType(value))
            return value;
        try
        {
            // ChangeType rounds halves to the even number: 2.5 becomes the int 2, and 3.5 becomes
            // 4.
            return cast != null ? cast(value) : Convert.ChangeType(value, type, CultureInfo.InvariantCulture);
        }
        catch (Exception exception) when (exception is InvalidCastException or FormatException or OverflowException)
        {
            // Callers get one exception type, also for an overflow such as 300 to a byte.
            throw new InvalidCastException($"Cannot cast from '{value.GetType().FullName}' to '{type.Name}'", exception);
        }
    }
}
