/*
 * Holds a whole number for view files and writes it as plain digits, in a given number format or,
 * under the exact format "time", as a duration in seconds.
 */
namespace Engine.ViewBinding;

/// <summary>A named whole number.</summary>
public sealed class ViewVariableInt : ViewVariable<int>
{
    /// <inheritdoc/>
    public override string TypeDisplayName => "Int";

    /// <inheritdoc/>
    public override bool IsNumber => true;

    /// <inheritdoc/>
    public override double AsNumber => Value;

    /// <inheritdoc/>
    public override void AppendValueTo(TextBuilder text) => text.Append(Value);

    /// <inheritdoc/>
    public override void AppendValueTo(TextBuilder text, ReadOnlySpan<char> format)
    {
        if (format is "time")
            AppendTimeTo(text);
        else
            text.Append(Value, format);
    }

    // 0:07, 12:34 or 23:59:59
    void AppendTimeTo(TextBuilder text)
    {
        // Negative values count as 0. 754 divides into 12 and 34.
        var (minutes, seconds) = Math.DivRem(Math.Max(0, Value), 60);
        if (minutes >= 60)
        {
            text.Append(minutes / 60);
            text.Append(":");
        }
        // Minutes are padded only behind hours: 3725 gives 62 and 5, so 1:02:05.
        text.Append(minutes % 60, minutes >= 60 ? "00" : "0");
        text.Append(":");
        text.Append(seconds, "00");
    }
}
