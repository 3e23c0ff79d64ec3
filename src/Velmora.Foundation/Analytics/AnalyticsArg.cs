using System.Collections;

namespace Velmora.Analytics;

/// <summary>One named detail of an event: a text, a whole number, or a yes or no. It can hold further details.</summary>
public sealed class AnalyticsArg : IEnumerable<AnalyticsArg>
{
    readonly List<AnalyticsArg> innerArgs = [];

    /// <summary>A text. A missing one counts as empty.</summary>
    public AnalyticsArg(string key, string? value) : this(key, (object)(value ?? "")) { }

    /// <summary>A whole number.</summary>
    public AnalyticsArg(string key, long value) : this(key, (object)value) { }

    /// <summary>A yes or no.</summary>
    public AnalyticsArg(string key, bool value) : this(key, (object)value) { }

    AnalyticsArg(string key, object value)
    {
        ArgumentNullException.ThrowIfNull(key);
        Key = key;
        ObjectValue = value;
    }

    /// <summary>The name.</summary>
    public string Key { get; }

    /// <summary>The value as text.</summary>
    public string Value => ObjectValue is bool flag ? (flag ? "true" : "false") : ObjectValue.ToString()!;

    /// <summary>The value as a text, a long or a bool.</summary>
    public object ObjectValue { get; }

    /// <summary>The details that this one holds.</summary>
    public IReadOnlyList<AnalyticsArg> InnerArgs => innerArgs;

    /// <summary>Puts a further detail into this one.</summary>
    public void Add(AnalyticsArg arg)
    {
        if (arg.Key.Length == 0)
            throw new ArgumentException("arg.key is null or empty");
        innerArgs.Add(arg);
    }

    /// <inheritdoc/>
    public IEnumerator<AnalyticsArg> GetEnumerator() => innerArgs.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
